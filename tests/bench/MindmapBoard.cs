namespace Zyrel.Benchmarks;

/// <summary>A mind map of sixty cards, all of them on the mat.</summary>
internal static class MindmapBoard
{
    private const int Groups = 20;

    public static Action PrepareOpening()
    {
        var (screen, map) = (Make(), MakeMap());
        var save = ZData.Save.mindmapSave.Get(map.id, autoCreate: false)!;
        return () =>
        {
            save.Follow();
            screen.shelf.InitWithMap(map, save);
            screen.grid.InitWithMap(map, save);
            // What lay there before is only gone after a frame.
            Step();
        };
    }

    /// <summary>One step of a drag: what is held moves on, and the board looks whether it fits and what lies out of sight.</summary>
    public static Action PrepareDragging()
    {
        var (screen, map) = (Make(), MakeMap());
        screen.Open(map, static () => { });
        var grid = screen.grid;
        grid.Take(grid.GetPiece(1)!, Vector2.Zero);
        var step = 0;
        return () => grid.Carry(new(step++ % 60, step % 40));
    }

    private static ZyrelMindmapUI Make()
    {
        ZyrelDataManager.Instance.LoadSceneByName("gallery");
        do Step();
        while (Scenes.IsLoading);
        var canvas = Scenes.Active.Make("Canvas");
        canvas.UseRect();
        canvas.Add<Canvas>();
        return new Template("mindmap/board").Make<ZyrelMindmapUI>(canvas);
    }

    private static void Step() => Frame.Run(Clock.FixedStep!.Value, InputFrame.Empty);

    /// <summary>Events with a question on one side and an answer on the other. One of them begins the map.</summary>
    private static ZyrelMindMap MakeMap()
    {
        var map = new ZyrelMindMap { id = 60, refStage = new(1, 1) };
        for (var i = 1; i <= Groups; i++)
        {
            map.nodes.Add(new() { id = i, type = i == 1 ? ZyrelMindNodeType.Start : ZyrelMindNodeType.Event, linkCode = $"A{i + 100}/D{i + 200}" });
            map.nodes.Add(new() { id = i + 100, type = ZyrelMindNodeType.Key, linkCode = "S300" });
            map.nodes.Add(new() { id = i + 200, type = ZyrelMindNodeType.Lock, linkCode = "S300" });
        }
        ZData.Config.mindmapConfig.maps.RemoveAll(static old => old.id == 60);
        ZData.Config.mindmapConfig.maps.Add(map);
        ZData.Save.mindmapSave.maps.RemoveAll(static old => old.id == 60);
        var board = ZData.Save.mindmapSave.Get(60, autoCreate: true)!;
        for (var i = 1; i <= Groups; i++) board.Place(i, new(i % 5 * 4 - 10, i / 5 - 2));
        return map;
    }
}
