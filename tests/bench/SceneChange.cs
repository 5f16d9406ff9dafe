namespace Zyrel.Benchmarks;

/// <summary>From the wish to play a stage to its first frame, with nothing of it in memory.</summary>
internal static class SceneChange
{
    public static Action Prepare() => () =>
    {
        Open("gallery");
        Open("stage-1-1");
    };

    private static void Open(string scene)
    {
        ZyrelDataManager.Instance.LoadSceneByName(scene);
        do Frame.Run(Clock.FixedStep!.Value, InputFrame.Empty);
        while (Scenes.IsLoading);
    }
}
