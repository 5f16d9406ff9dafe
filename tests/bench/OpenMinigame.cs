namespace Zyrel.Benchmarks;

/// <summary>The fullest minigame over its stage: two matches burn, and nobody plays.</summary>
internal static class OpenMinigame
{
    /// <summary>Until both questions are asked.</summary>
    private const float Countdown = 4;

    public static Action Prepare()
    {
        ZyrelDataManager.Instance.LoadSceneByName("stage-2-2");
        do Run();
        while (Scenes.IsLoading);
        return OverStage(Run);
    }

    /// <summary>Two frames, since the stage behind it is painted in every second one.</summary>
    public static Action PrepareDrawn()
    {
        var frame = OverStage(DrawnFrame.Prepare("stage-2-2", 1280, 720));
        return () =>
        {
            frame();
            frame();
        };
    }

    private static Action OverStage(Action frame)
    {
        ZData.Config.minigameConfig.GetMinigameVar("battle")!.AttachToStageUIAsync(rewrite: false, static (_, _) => { });
        for (var time = 0.0; time < Countdown; time += Clock.FixedStep!.Value) frame();
        return frame;
    }

    private static void Run() => Frame.Run(Clock.FixedStep!.Value, InputFrame.Empty);
}
