namespace Zyrel.Tests;

public class ContentMistakeTests
{
    private sealed class Rack : Component
    {
        public List<Peg> Pegs = [];
        public List<Rope> Ropes = [];
    }

    private sealed class Peg
    {
        [Id] public int Number { get; set; }
    }

    private sealed class Rope
    {
        [Id] public string Name = "";
    }

    [Fact]
    public void ARowThatWasCopiedWithItsNumberIsReported()
    {
        using var papers = new Papers().Write("templates/rack.json", """
            { "name": "rack", "Rack": { "pegs": [
              { "number": 1 }, { "number": 2 }, {}, {},
              { "number": 1 } ],
              "ropes": [ { "name": "wet" }, {}, {}, { "name": "dry" },
              { "name": "wet" } ] } }
            """);
        using var game = new TestGame();
        Assert.Equal(5, new Template("rack").Pattern.Get<Rack>()!.Pegs.Count);
        Assert.Equal(["templates/rack.json(3): Number 1 was given before", "templates/rack.json(5): Name wet was given before"], game.Errors);
    }

    [Fact]
    public void ALetterInAnotherEncodingIsReportedWithItsLine()
    {
        using var papers = new Papers().Write("templates/cafe.json", "{}");
        File.WriteAllBytes(ContentFolder.PathOf("templates/cafe.json"), [.. "{ \"name\":\n \"caf"u8, 0xE9, .. "\" }"u8]);
        using var game = new TestGame();
        Assert.NotNull(new Template("cafe").Pattern);
        Assert.Equal(["templates/cafe.json(2): a letter is not written in UTF-8"], game.Errors);
    }
}
