namespace Zyrel;

/// <summary>Opens the window as the player left it, and remembers how it is left this time.</summary>
internal static class GameWindow
{
    private static bool hasChanged;

    public static void Open(Options options)
    {
        var settings = ZData.Common;
        var (width, height) = options.Size ?? (settings.resolution.Width, settings.resolution.Height);
        Window.Open("Zyrel", width, height, onScreen: !options.IsHidden);
        if (options.Size is null) Window.IsFullScreen = settings.fullscreen;
        Window.Changed += Remember;
        GameLoop.Ending += Save;
    }

    /// <summary>Full screen keeps in mind how large the window was before.</summary>
    private static void Remember()
    {
        var settings = ZData.Common;
        settings.fullscreen = Window.IsFullScreen;
        if (!settings.fullscreen) settings.resolution = new(Window.Size.Width, Window.Size.Height);
        hasChanged = true;
    }

    private static void Save()
    {
        if (hasChanged) ZData.Common.SaveSettings();
    }
}
