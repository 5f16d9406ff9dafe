namespace Zyrel.Benchmarks;

/// <summary>A frame as the player gets it, with all its drawing, in a window that nobody sees.</summary>
internal static class DrawnFrame
{
    public static Action Prepare(string scene, int width, int height)
    {
        // A window that nobody sees can shrink, but not grow.
        if (!Window.IsOpen) Window.Open("Zyrel", 1920, 1080, onScreen: false);
        Window.Size = (width, height);
        ZyrelDataManager.Instance.LoadSceneByName(scene);
        do Run();
        while (Scenes.IsLoading);
        return Run;
    }

    private static void Run()
    {
        Frame.Run(Clock.FixedStep!.Value, InputFrame.Empty);
        // The card may still be painting what it was told to.
        Gpu.GL.Finish();
    }
}
