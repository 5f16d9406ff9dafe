using System.Reflection;

namespace Zyrel.Tests;

public class ContentCheck
{
    /// <summary>Reads every file of the game's content; what is wrong with it stands in the message.</summary>
    [Fact]
    public void AllContentIsSound()
    {
        using var game = new TestGame();
        foreach (var name in NamesIn("scenes")) SceneFiles.Read(name);
        foreach (var name in NamesIn("templates")) _ = new Template(name).Pattern;
        foreach (var name in NamesIn("art/figures"))
            if (File.Exists(ContentFolder.PathOf($"art/figures/{name}.svg"))) Load<FigureArt>(name);
        foreach (var name in NamesIn("art/animators")) Load<StateMachine>(name);
        var places = new List<string>();
        foreach (var type in TypeNames.With<ConfigAttribute>().Where(type => type.Assembly != GetType().Assembly))
        {
            new ConfigSet(type).FindAll();
            places.Add(type.GetCustomAttribute<ConfigAttribute>()!.Place);
        }
        Assert.Empty(game.Errors);
        Assert.DoesNotContain(NamesIn("config"), name => !places.Exists(place => name == place || name.StartsWith($"{place}/")));
        Assert.DoesNotContain(NotYet.All, ContentFolder.Has);
    }

    private static void Load<T>(string name) where T : Asset
    {
        var asset = Assets.Get<T>(name);
        asset.Take();
        asset.Finish();
        asset.Release();
    }

    private static IEnumerable<string> NamesIn(string folder)
    {
        var path = ContentFolder.PathOf(folder);
        if (!Directory.Exists(path)) return [];
        return Directory.EnumerateFiles(path, "*.json", SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(path, file), null).Replace('\\', '/'));
    }
}
