using System.Reflection;
using System.Xml.Linq;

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
            new ConfigSet(type).All<object>();
            places.Add(type.GetCustomAttribute<ConfigAttribute>()!.Place);
        }
        Assert.Empty(game.Errors);
        // A control that is its own face does not light up, and slips away from under the pointer.
        Assert.All(NamesIn("templates"), static name => Assert.DoesNotContain(new Template(name).Pattern.GetAllBelow<StateLooks>(withInactive: true), static looks => looks.Face.Object == looks.Object));
        Assert.DoesNotContain(NamesIn("config"), name => !places.Exists(place => name == place || name.StartsWith($"{place}/")));
    }

    /// <summary>A shape with the name of a group is drawn in its place, or not at all.</summary>
    [Fact]
    public void NoShapeTakesTheNameOfAGroup() => Assert.All(Directory.EnumerateFiles(ContentFolder.PathOf("art"), "*.svg", SearchOption.AllDirectories), file =>
    {
        var named = XDocument.Load(file).Descendants().Where(element => element.Attribute("id") is not null).ToLookup(element => element.Attribute("id")!.Value);
        Assert.Empty(named.Where(shared => shared.Count() > 1 && shared.Any(element => element.Attribute("data-box") is not null)).Select(shared => shared.Key));
    });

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
