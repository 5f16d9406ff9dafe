namespace Zyrel.Tests;

public class SceneFileTests
{
    private static Scene Open(TestGame game, string name)
    {
        Scenes.Source = new SceneFiles();
        game.OpenScene(name);
        return game.Scene;
    }

    [Fact]
    public void EveryKindOfMemberIsReadAndReferencesFindTheirObjects()
    {
        using var papers = new Papers().Write("art/ui/spark.svg", "").Write("scenes/loft.json", """
            [ // The loft, with both lamps.
              { "name": "Loft", "tag": "room", "place": { "position": [1, 2, 3], "angles": [0, 0, 90] },
                "children": [
                  { "name": "Hook", "active": false },
                  { "name": "Lamp",
                    "Lamp": {
                      "oil": 0.5, "number": 7, "lit": true, "wick": "longAndCurly", "label": "a \"good\" lamp",
                      "flame": [0, 0.5, 0], "slot": { "row": 2 }, "shade": { "color": "#FF000080" },
                      "deeds": [ { "GiveThing": { "thing": 3 } }, { "SayThing": { "line": "Sorry.", "listener": "#Lamp.Lamp 2" } } ],
                      "prices": { "oil": 2, "wick": 1 }, "picture": "ui/spark", "frames": ["ui/spark"],
                      "hook": "#Hook", "blown": "#Spare.Light", "filled": ["#Lamp 2.Fill", "#Spare.Fill(0.25)"], },
                    "Lamp 2": { "oil": 9 } },
                  { "name": "Spare", "Lamp": { "slot": [4, 5], "spare": "#Loft/Lamp" } },
                ] },
            ]
            """.Replace("#Lamp 2.Fill", "#.Fill"));
        using var game = new TestGame();
        var room = Open(game, "loft").Find("Loft")!;
        Assert.Empty(game.Errors);
        Assert.Equal(("room", new Vector3(1, 2, 3), 90f), (room.Tag, room.Transform.LocalPosition, room.Transform.Angle));

        var lamp = room.Find("Lamp")!.Get<Lamp>()!;
        Assert.Equal((0.5f, 7, true, Wick.LongAndCurly, "a \"good\" lamp"), (lamp.Oil, lamp.Number, lamp.Lit, lamp.Wick, lamp.Label));
        Assert.Equal((new Vector3(0, 0.5f, 0), new Slot(2, 0), 3f, 128 / 255f), (lamp.Flame, lamp.Slot, lamp.Shade.Width, lamp.Shade.Color.A));
        Assert.Equal(3, Assert.IsType<GiveThing>(lamp.Deeds[0]).Thing);
        Assert.Equal(9, Assert.IsType<SayThing>(lamp.Deeds[1]).Listener!.Oil);
        Assert.Equal((2, "ui/spark", "ui/spark"), (lamp.Prices["oil"], lamp.Picture!.Key, lamp.Frames[0].Key));
        Assert.Same(room.Find("Hook"), lamp.Hook);

        var spare = room.Find("Spare")!.Get<Lamp>()!;
        Assert.Equal((new Slot(4, 5), lamp), (spare.Slot, spare.Spare));
        lamp.Blown.Invoke();
        lamp.Filled.Invoke(0.75f);
        Assert.Equal((true, 0.25f, 0.75f), (spare.Lit, spare.Oil, lamp.Oil));
    }

    [Fact]
    public void OfTwoWithOneNameTheOneThatLiesLessDeepIsMeant()
    {
        using var papers = new Papers().Write("scenes/hall.json", """
            [ { "name": "Board", "children": [ { "name": "Key", "children": [ { "name": "Letter", "Lamp": {} } ] } ] },
              { "name": "Table", "children": [ { "name": "Letter", "Lamp": { "oil": 3 } } ] },
              { "name": "Reader", "Lamp": { "spare": "#Letter" } } ]
            """);
        using var game = new TestGame();
        Assert.Equal(3, Open(game, "hall").Find("Reader")!.Get<Lamp>()!.Spare!.Oil);
    }

    [Fact]
    public void EveryMistakeIsNamedWithItsLineAndTheRestStillLoads()
    {
        using var papers = new Papers().Write("scenes/mess.json", """
            [
              { "name": "A", "Lamp": { "oil": "much", "number": 1.5, "lit": 1,
                "wick": 3,
                "brightness": 4,
                "picture": "ui/nowhere",
                "spare": "#Nobody", "slot": [1, 2, 3],
                "deeds": [ { "Lamp": {} }, null, { "GiveThing": { "thing": 8 } } ],
                "blown": ["#A.Smash", "#A.Fill", "#A.Light"] } },
              { "name": "D", "place": {}, "Image": {} },
              { "name": "B", "File": {}, "Keeper": {}, "Lamp": { "label": "fine" } },
              { "template": "unheard-of", "name": "C" },
              { "tag": "nameless", "tag": "again" }
            ]
            """);
        using var game = new TestGame();
        var scene = Open(game, "mess");
        (int Line, string Expected)[] mistakes =
        [
            (2, "a number"), (2, "a whole number"), (2, "true or false"), (3, "short, longAndCurly"), (4, "Lamp has no \"brightness\""),
            (5, "art/ui/nowhere"), (6, "Nobody"), (6, "row, column"), (7, "a kind of Deed"), (7, "an entry"), (8, "\"Smash\""), (8, "Fill(Single)"),
            (9, "a \"rect\""), (10, "no component \"File\""), (10, "Keeper lacks \"lamp\""), (11, "templates/unheard-of"), (12, "\"name\""), (12, "\"tag\" is written twice"),
        ];
        foreach (var (line, expected) in mistakes)
            Assert.Contains(game.Errors, text => text.StartsWith($"scenes/mess.json({line}): ") && text.Contains(expected));
        var lamp = scene.Find("A")!.Get<Lamp>()!;
        Assert.Equal((1f, 8), (lamp.Oil, Assert.IsType<GiveThing>(Assert.Single(lamp.Deeds)).Thing));
        lamp.Blown.Invoke();
        Assert.True(lamp.Lit);
        Assert.Equal("fine", scene.Find("B")!.Get<Lamp>()!.Label);
        Assert.NotNull(scene.Find("C"));
    }

    [Theory]
    [InlineData("scenes/broken.json", "[\n{ \"name\": \"A\",\n  \"Lamp\" } ]", "broken.json(3): ")]
    [InlineData("scenes/broken.json", "{ \"name\": \"A\" }", "broken.json(1): ")]
    [InlineData("scenes/other.json", "[]", "scenes/broken.json: ")]
    public void AnUnreadableSceneIsEmptyAndTheGameGoesOn(string file, string text, string expected)
    {
        using var papers = new Papers().Write(file, text);
        using var game = new TestGame();
        Assert.Equal(0, Open(game, "broken").Roots.Count);
        Assert.Contains(expected, Assert.Single(game.Errors));
    }

    [Fact]
    public void AHundredVisitsLeaveNoAssetInUse()
    {
        using var papers = new Papers().Write("art/ui/visited.svg", "<svg xmlns='http://www.w3.org/2000/svg' width='8' height='8'/>")
            .Write("templates/visited-sign.json", """{ "name": "Sign", "Lamp": { "picture": "ui/visited" } }""")
            .Write("scenes/visited.json", """
                [ { "name": "Lamp", "Lamp": { "frames": ["ui/visited", "ui/visited"] } },
                  { "name": "Asleep", "active": false, "children": [ { "template": "visited-sign" } ] } ]
                """);
        using var game = new TestGame();
        var picture = Assets.Get<Sprite>("ui/visited");
        var (users, textures) = (0, 0);
        for (var visit = 0; visit < 100; visit++)
        {
            Open(game, "visited");
            Assets.Get<Template>("visited-sign").Make();
            Assert.True(picture.IsReady);
            if (visit == 0) (users, textures) = (picture.Users, Texture.LiveCount);
        }
        Assert.Equal((users, textures), (picture.Users, Texture.LiveCount));
        Scenes.CloseEverything();
        Assert.Equal((0, false), (picture.Users, picture.IsReady));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void WhatWasLoadedAheadIsThereOnceAndGoesWithWhoeverGoesElsewhere()
    {
        using var papers = new Papers().Write("art/ui/expected.svg", "<svg xmlns='http://www.w3.org/2000/svg' width='8' height='8'/>")
            .Write("scenes/soon.json", """[ { "name": "Lamp", "Lamp": { "picture": "ui/expected" } } ]""").Write("scenes/elsewhere.json", "[]");
        using var game = new TestGame();
        Scenes.Source = new SceneFiles();
        var picture = Assets.Get<Sprite>("ui/expected");
        game.OpenScene("soon");
        var users = picture.Users;
        game.OpenScene("elsewhere");
        Scenes.LoadAhead("soon");
        game.Run();
        Assert.True(picture.IsReady);
        game.OpenScene("soon");
        Assert.Equal((1, users), (game.Scene.Roots.Count, picture.Users));

        Scenes.LoadAhead("soon");
        game.OpenScene("elsewhere");
        game.Run();
        Assert.Equal((0, false), (picture.Users, picture.IsReady));
    }
}
