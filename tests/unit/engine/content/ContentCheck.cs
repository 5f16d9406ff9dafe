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

    private static IEnumerable<string> NamesIn(string folder)
    {
        var path = ContentFolder.PathOf(folder);
        if (!Directory.Exists(path)) return [];
        return Directory.EnumerateFiles(path, "*.json", SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(path, file), null).Replace('\\', '/'));
    }
}
