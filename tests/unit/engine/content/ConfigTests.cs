namespace Zyrel.Tests;

[ConfigSet("islands")]
public sealed class Island
{
    public string Name;
    public Island? Neighbour;
    public List<Slot> Piers = [];
}

[Config("map")]
public sealed class Map
{
    public Island[] Islands = [];
    public Legend Legend;
}

[Config("legend")]
public sealed class Legend
{
    public string Title = "Untitled";
}

public class ConfigTests
{
    /// <summary>Config is read once in a game, so one test tells the whole story.</summary>
    [Fact]
    public void RecordsAreOneObjectWhereverTheyAreNamed()
    {
        using var papers = new Papers()
            .Write("config/islands.json", """
                { "north": { "name": "North", "neighbour": "south", "piers": [[1, 2], { "row": 3 }] },
                  "south": { "name": "South", "neighbour": "north" } }
                """)
            .Write("config/islands/far.json", """{ "neighbour": "atlantis" }""")
            .Write("config/map.json", """{ "islands": ["south", "north"] }""")
            .Write("config/legend.json", """{ "title": "Here be gulls" }""");
        using var game = new TestGame();
        var map = Config.Get<Map>();
        var north = Config.Get<Island>("north")!;
        Assert.Empty(game.Errors);
        Assert.Same(map.Islands[1], north);
        Assert.Same(north, north.Neighbour!.Neighbour);
        Assert.Equal([new(1, 2), new(3, 0)], north.Piers);
        Assert.Same(Config.Get<Legend>(), map.Legend);
        Assert.Equal("Here be gulls", map.Legend.Title);
        Assert.Null(Config.Get<Island>("atlantis"));

        Assert.Equal([north, map.Islands[0], Config.Get<Island>("far")!], Config.All<Island>());
        Assert.Equal("", Config.Get<Island>("far")!.Name);
        Assert.Contains("atlantis", Assert.Single(game.Errors));
    }

    [Fact]
    public void ALetterInAnotherEncodingIsReportedWithItsPlace()
    {
        using var papers = new Papers().Write("templates/latin.json", "");
        File.WriteAllBytes(ContentFolder.PathOf("templates/latin.json"), [.. "{\n  \"name\": \"Caf"u8, 0xE9, .. "\" }"u8]);
        using var game = new TestGame();
        Assert.False(Assets.Get<Template>("latin").IsReadable);
        Assert.StartsWith("templates/latin.json(2): ", Assert.Single(game.Errors));
    }
}
