namespace Zyrel.Benchmarks;

/// <summary>A stage with somebody standing in it, under as much UI as a HUD could ever hold.</summary>
internal static class StageFrame
{
    public static Action Prepare()
    {
        ZyrelDataManager.Instance.LoadSceneByName("stage-1-1");
        Scenes.Add("gallery");
        while (Scenes.IsLoading) Run();
        return Run;
    }

    private static void Run() => Frame.Run(Clock.FixedStep!.Value, InputFrame.Empty);
}
