/*
 * Each Prepare method opens an empty scene, fills it with many objects and returns the work of one
 * frame, which the benchmark then repeats. Open has to come first, since it loads the scene that
 * the objects are made in and gives it a camera.
 */
namespace Zyrel.Benchmarks;

/// <summary>An empty stage that is filled with more of one thing than any real one has.</summary>
internal static class BareStage
{
    /// <summary>
    /// Gulls below this index stand 0.15 apart, from x = -3 to 2.85. The others begin at x = 90 and
    /// go on to 349, far from the camera.
    /// </summary>
    private const int Seen = 40;

    /// <summary>300 gulls, each with movements of its own.</summary>
    public static Action PrepareCrowd()
    {
        Open();
        for (var i = 0; i < 300; i++)
            Scenes.Active.Make("gull").Add<Figure>(gull =>
            {
                gull.Art = Assets.Get<FigureArt>("gull");
                gull.Transform.Position = new(i < Seen ? i * 0.15f - 3 : 50 + i, 0, 0);
            });
        Scenes.Active.Make("Filter").Add<SkeletonAnimatorUpdateFilter>(static filter => filter.framesPerCycle = 20);
        return Step;
    }

    /// <summary>200 things, and somebody who passes all of them again and again.</summary>
    public static Action PrepareThings()
    {
        Open();
        var korrin = Scenes.Active.Make("korrin").Add<Character>(static korrin => korrin.IsPlayer = true);
        var bridge = Scenes.Active.Make("Bridge");
        bridge.Add<FrameworkEventHandler>();
        bridge.Add<ZyrelInteractionSystem>();
        for (var i = 0; i < 200; i++)
        {
            var thing = Scenes.Active.Make("thing");
            // Ten rows of twenty: thing 25 is the sixth of the second row, at x = -2 and z = 0.2.
            // The division is one of integers, so z only changes every twenty things.
            thing.Transform.Position = new(i % 20 * 0.4f - 4, 0, i / 20 * 0.2f);
            thing.Add<BoxCollider>();
            thing.Add<Hotspot>(static hotspot => hotspot.Uses = [new()]);
        }
        var frame = 0;
        return () =>
        {
            // The sine takes korrin from x = -4 to 4 and back in about 251 frames, over the whole
            // width of the rows.
            korrin.Transform.Position = new(4 * MathF.Sin(frame++ / 40f), 0, 1);
            Step();
        };
    }

    private static void Open()
    {
        var files = Scenes.Source;
        // Stays in place until loading has ended, so that the scene name needs no file. Afterwards
        // the real source is put back for the benchmarks that follow.
        Scenes.Source = new Nothing();
        Scenes.Load("bare stage");
        do Step();
        while (Scenes.IsLoading);
        Scenes.Source = files;
        Scenes.Active.Make("Camera").Add<Camera>(static camera => camera.Transform.Position = HomeView.Eye);
    }

    /// <summary>
    /// Clock.FixedStep has to be set before, as Value throws on null.
    /// </summary>
    private static void Step() => Frame.Run(Clock.FixedStep!.Value, InputFrame.Empty);

    private sealed class Nothing : ISceneSource
    {
        public IPending? Prepare(string name) => null;
        public void Build(Scene scene) { }
    }
}
