namespace Zyrel.Tests;

public class TemplateTests
{
    private const string Wall = """
        { "name": "Wall", "Lamp": { "hook": "#Hook", "spare": "#Bracket", "deeds": [ { "GiveThing": { "thing": 1 } } ], "blown": "#Bracket.Light" },
          "children": [ { "name": "Hook" }, { "name": "Bracket", "Lamp": { "oil": 5, "shade": { "width": 9 } } } ] }
        """;

    [Fact]
    public void ACopyIsItsOwnAndPointsToItself()
    {
        using var papers = new Papers().Write("templates/wall.json", Wall);
        using var game = new TestGame();
        var template = Assets.Get<Template>("wall");
        Assert.Equal(1, Assert.IsType<GiveThing>(template.Get<Lamp>()!.Deeds[0]).Thing);

        var first = template.Make<Lamp>();
        var outside = game.Make("outside");
        var heard = 0;
        (first.Uses, first.Label, first.Spare!.Hook) = (3, "changed", outside);
        first.Fill(2);
        first.Blown.Add(() => heard++);
        var second = first.Object.Copy().Get<Lamp>()!;

        Assert.Equal((0, 0, "changed", 2f), (second.Uses, second.Refills, second.Label, second.Oil));
        Assert.Same(second.Object.Find("Hook"), second.Hook);
        Assert.Same(second.Object.Find("Bracket"), second.Spare!.Object);
        Assert.Same(outside, second.Spare.Hook);
        Assert.NotSame(first.Deeds, second.Deeds);
        Assert.NotSame(first.Deeds[0], second.Deeds[0]);
        Assert.Equal(9, second.Spare.Shade.Width);
        second.Blown.Invoke();
        Assert.Equal((true, false, 0), (second.Spare.Lit, first.Spare.Lit, heard));
        Assert.True(second.Object.ActiveInTree);
        Assert.Equal("", template.Get<Lamp>()!.Label);
    }

    [Fact]
    public void ATemplateIsUsedWithChanges()
    {
        using var papers = new Papers().Write("templates/changed-wall.json", Wall).Write("templates/room.json", """
            { "name": "Room", "children": [
              { "template": "changed-wall" },
              { "template": "changed-wall", "name": "North", "Lamp": { "label": "mine", "spare": "#Room/Wall/Bracket" }, "Keeper": { "lamp": "#Bracket" },
                "children": [ { "name": "Bracket", "tag": "low", "Lamp": { "shade": { "color": "#000000" } } }, { "name": "Bell" } ] } ] }
            """);
        using var game = new TestGame();
        var room = Assets.Get<Template>("room").Make();
        Assert.Empty(game.Errors);
        var (wall, north) = (room.Children[0], room.Children[1]);
        var bracket = north.Find("Bracket")!;
        Assert.Equal(("Wall", "North", 3), (wall.Name, north.Name, north.Children.Count));
        Assert.Equal(("low", 5f, 9f, Color.Black), (bracket.Tag, bracket.Get<Lamp>()!.Oil, bracket.Get<Lamp>()!.Shade.Width, bracket.Get<Lamp>()!.Shade.Color));
        Assert.Same(bracket, north.Get<Keeper>()!.Lamp.Object);
        Assert.Same(wall.Find("Bracket"), north.Get<Lamp>()!.Spare!.Object);
        Assert.Same(north.Find("Hook"), north.Get<Lamp>()!.Hook);
    }

    [Fact]
    public void ACopyOfTheLookDoesNothing()
    {
        using var papers = new Papers().Write("templates/knob.json", """
            { "name": "Knob", "Button": {}, "Image": { "color": "#FF0000", "material": { "shader": "glow", "values": { "width": [2, 0, 0, 0] } } },
              "children": [ { "name": "Sound", "Lamp": {} }, { "name": "Word", "Text": { "words": "Push" } }, { "name": "View", "RawImage": {} } ] }
            """);
        using var game = new TestGame();
        var knob = Assets.Get<Template>("knob").Make();
        knob.Find("Word")!.Get<Text>()!.Words = "Pushed";
        using var texture = new Texture(1, 1);
        knob.Find("View")!.Get<RawImage>()!.Picture = texture;
        var look = knob.CopyLook();
        knob.Get<Image>()!.Material!.Set("width", 3);
        Assert.Equal(["Image", "Text", "RawImage"], look.GetAllBelow<Component>().Select(component => component.GetType().Name));
        Assert.Equal(("Pushed", new Color(1, 0, 0)), (look.GetBelow<Text>()!.Words, look.Get<Image>()!.Color));
        Assert.Same(texture, look.GetBelow<RawImage>()!.Picture);
        Assert.Equal(2, look.Get<Image>()!.Material!.Values["width"].X);
    }

    [Fact]
    public void TemplatesThatContainEachOtherAreReported()
    {
        using var papers = new Papers()
            .Write("templates/hen.json", """{ "name": "Hen", "children": [ { "template": "egg" } ] }""")
            .Write("templates/egg.json", """{ "name": "Egg", "children": [ { "template": "hen", "name": "Chick" } ] }""");
        using var game = new TestGame();
        var hen = Assets.Get<Template>("hen").Make();
        Assert.NotNull(hen.Find("Egg/Chick"));
        Assert.StartsWith("templates/egg.json(1): ", Assert.Single(game.Errors));
    }
}
