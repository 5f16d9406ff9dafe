namespace Zyrel;

/// <summary>Opens the window as the player left it, and remembers how it is left this time.</summary>
internal static class GameWindow
{
    private static bool hasChanged;

    /// <summary>Nobody sees the window yet, for the settings may still be on their way.</summary>
    public static void Open(Options options)
    {
        var (width, height) = options.Size ?? (1280, 720);
        Window.Open("Zyrel", width, height, onScreen: !options.IsHidden);
        Window.ShowIcon("roles/lamp");
    }

    public static void Restore(Options options)
    {
        var settings = ZData.Common;
        if (options.Size is null)
        {
            var size = settings.resolution;
            // Nobody has chosen this size: on a fine screen it may be a third of what was meant.
            var scale = size.Equals(ZyrelCommonSave.FirstWindow) ? Window.Scale : 1;
            Window.Size = ((int)MathF.Round(size.Width * scale), (int)MathF.Round(size.Height * scale));
            Window.IsFullScreen = settings.fullscreen;
        }
        Window.WaitsForScreen = settings.vsync;
        Window.Appear();
        Window.Changed += Remember;
        GameLoop.Ending += Save;
    }

    /// <summary>Full screen keeps in mind how large the window was before.</summary>
    private static void Remember()
    {
        var settings = ZData.Common;
        var before = (settings.fullscreen, settings.resolution);
        settings.fullscreen = Window.IsFullScreen;
        if (!settings.fullscreen) settings.resolution = new(Window.Size.Width, Window.Size.Height);
        hasChanged |= !before.Equals((settings.fullscreen, settings.resolution));
    }

    private static void Save()
    {
        if (hasChanged) ZData.Common.SaveSettings();
    }
}
