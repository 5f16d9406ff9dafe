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
}
