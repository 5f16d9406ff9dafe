using SDL;
using static SDL.SDL3;

namespace Zyrel.Engine;

/// <summary>The game's one window, or, without a screen, the picture that would be in it.</summary>
public static unsafe class Window
{
    /// <summary>How high one may be, in the desktop's units. How high it is nobody knows before the window is shown.</summary>
    private const int TitleBar = 40;

    private static SDL_Window* window;
    private static SDL_GLContextState* context;
    private static bool waitsForScreen = true;
    private static ulong lastMoment;

    public static bool IsOpen => window != null;

    /// <summary>False when nobody can see the window, as in tests on a machine without a screen.</summary>
    public static bool IsOnScreen { get; private set; }

    /// <summary>Raised when the player or the system has changed the size, or full screen was switched.</summary>
    public static event Action? Changed;

    /// <summary>Opens the window, still hidden; fails with a message in plain words when there is no screen to open it on.</summary>
    public static void Open(string title, int width = 1280, int height = 720, bool onScreen = true)
    {
        LargeBlocks.GiveBackAtOnce();
        // Without a graphics card the driver wakes a thread for each core many times a frame; more than four only cost. The player's own choice stands.
        SDL_setenv_unsafe("LP_NUM_THREADS"u8, Math.Min(4, Environment.ProcessorCount).ToString(), 0);
        DriverCache.Choose();
        if (!onScreen) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        // A finger is a finger and a mouse a mouse: neither pretends to be the other. A pen is a mouse, and would else be both at once.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0"u8);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new NoScreenException($"There is no screen to show the game on ({SDL_GetError()}).");
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD))
            Log.Warning($"Window: game pads do not work here ({SDL_GetError()})");

        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        // Drivers without a graphics card fill such a window, and only such a window, a whole row at a time.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_ALPHA_SIZE, 8);
        window = SDL_CreateWindow(title, width, height, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN
            | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (window != null) context = SDL_GL_CreateContext(window);
        if (context == null)
            throw new NoScreenException($"The graphics driver cannot draw the game; it needs OpenGL 3.3 ({SDL_GetError()}).");
        DriverCache.Secure();
        IsOnScreen = onScreen;
        SDL_SetWindowMinimumSize(window, 640, 360);
        WaitsForScreen = waitsForScreen;
        Gpu.Start(name => SDL_GL_GetProcAddress(name));
        Gpu.LookForCard();
        TakeSize();
    }

    /// <summary>Until now the open window was hidden. Where the desktop has no room for it, it fills the desktop.</summary>
    public static void Appear()
    {
        SDL_Rect desktop;
        var (width, height) = Size;
        if (IsOnScreen && !IsFullScreen && SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &desktop)
            && (width >= desktop.w || height > desktop.h - TitleBar)) SDL_MaximizeWindow(window);
        // GNOME's title bar takes in its own news first. Else SDL can miss the desktop's answer on a busy computer, and the window comes seconds late and smaller.
        SDL_PumpEvents();
        SDL_ShowWindow(window);
    }

    /// <summary>What the desktop shows for the window, by a picture's name.</summary>
    public static void ShowIcon(string picture)
    {
        const int size = 128;
        using var pixels = Drawing.Paint(picture, size, size);
        Pixels.Flip(pixels.All, size * 4);
        fixed (byte* data = pixels.All)
        {
            var icon = SDL_CreateSurfaceFrom(size, size, SDL_PIXELFORMAT_RGBA32, (nint)data, size * 4);
            SDL_SetWindowIcon(window, icon);
            SDL_DestroySurface(icon);
        }
    }

    /// <summary>Says why the game ends, with a window or without. On Windows there may be no terminal that does.</summary>
    public static void Explain(string text)
    {
        if (OperatingSystem.IsWindows()) SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, "Zyrel"u8, text, window);
    }

    public static void Close()
    {
        if (!IsOpen) return;
        if (context != null)
        {
            Gpu.Stop();
            SDL_GL_DestroyContext(context);
        }
        SDL_DestroyWindow(window);
        window = null;
        context = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO | SDL_InitFlags.SDL_INIT_GAMEPAD);
    }

    /// <summary>Width and height as the desktop counts them: what to open the window with next time.</summary>
    public static (int Width, int Height) Size
    {
        get
        {
            int width = 0, height = 0;
            if (IsOpen) SDL_GetWindowSize(window, &width, &height);
            return (width, height);
        }
        set
        {
            if (!IsOpen || value == Size) return;
            SDL_SetWindowSize(window, value.Width, value.Height);
            // It grows to the right and down, and might do so out of the screen.
            SDL_SetWindowPosition(window, (int)SDL_WINDOWPOS_CENTERED, (int)SDL_WINDOWPOS_CENTERED);
            SDL_SyncWindow(window);
            TakeSize();
        }
    }

    /// <summary>The sizes that the screen can take as a whole, largest first.</summary>
    public static IEnumerable<(int Width, int Height)> FullScreenSizes
    {
        get
        {
            var sizes = new List<(int, int)>();
            if (!IsOpen) return sizes;
            using var modes = SDL_GetFullscreenDisplayModes(SDL_GetDisplayForWindow(window));
            for (var i = 0; i < (modes?.Count ?? 0); i++) sizes.Add((modes![i].w, modes[i].h));
            return sizes;
        }
    }

    public static bool IsFullScreen
    {
        get => IsOpen && (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        set
        {
            if (!IsOpen || value == IsFullScreen) return;
            SDL_SetWindowFullscreen(window, value);
            SDL_SyncWindow(window);
            if (value != IsFullScreen) Log.Warning("Window: this desktop does not switch full screen");
            TakeSize();
        }
    }

    /// <summary>Shows each picture in step with the screen, so that none is torn.</summary>
    public static bool WaitsForScreen
    {
        get => waitsForScreen;
        set
        {
            waitsForScreen = value;
            if (IsOpen) SDL_GL_SetSwapInterval(value && IsOnScreen ? 1 : 0);
        }
    }

    /// <summary>
    /// For how many beats of the screen each picture stands: shown once, it would come a beat early or late every few seconds.
    /// Without a graphics card showing takes too long for that.
    /// </summary>
    internal static int Beats { get; private set; } = 1;

    /// <summary>False once it is time for the next picture. The driver may follow another, slower screen, and takes its time with a window that nobody sees.</summary>
    internal static bool HasTimeForBeat => SDL_GetTicksNS() < lastMoment;

    /// <summary>Comes as close to this many pictures a second as the screen's beat allows. Returns how many the clock may let through.</summary>
    internal static double FollowScreen(int frameRate)
    {
        Beats = 1;
        if (frameRate <= 0 || !waitsForScreen || !IsOnScreen || !Gpu.HasCard) return frameRate;
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        if (mode == null || mode->refresh_rate <= 0) return frameRate;
        Beats = Math.Max(1, (int)Math.Round(mode->refresh_rate / frameRate));
        lastMoment = SDL_GetTicksNS() + (ulong)((Beats - 0.5) / mode->refresh_rate * 1e9);
        // The screen sets the pace, but not every driver waits for it.
        return 1.1 * mode->refresh_rate / Beats;
    }

    /// <summary>Where the mouse is at this very moment, if it is over the window. All else goes by what the frame was told when it began.</summary>
    public static Vector2? MousePlace
    {
        get
        {
            float x, y;
            SDL_PumpEvents();
            if (SDL_GetMouseFocus() != window) return null;
            SDL_GetMouseState(&x, &y);
            return Mouse.Read(new(x, y));
        }
    }

    /// <summary>The system's own mouse pointer; off while the game draws one.</summary>
    public static bool ShowsPointer
    {
        get => SDL_CursorVisible();
        set => _ = value ? SDL_ShowCursor() : SDL_HideCursor();
    }

    /// <summary>How much larger than usual the player's desktop shows things, where its own units do not see to that.</summary>
    public static float Scale => IsOpen ? SDL_GetWindowDisplayScale(window) / Density : 1;

    /// <summary>Pixels for one of the desktop's units, more than 1 on fine screens.</summary>
    internal static float Density => IsOpen ? SDL_GetWindowPixelDensity(window) : 1;

    internal static SDL_Window* Handle => window;

    /// <summary>Brings the finished picture into the window.</summary>
    internal static void Show() => SDL_GL_SwapWindow(window);

    internal static void Take(in SDL_Event news)
    {
        if (news.Type == SDL_EventType.SDL_EVENT_QUIT) GameLoop.CloseWindow();
        if (news.Type == SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED) TakeSize();
        if (news.Type is SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN or SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN)
            Changed?.Invoke();
    }

    private static void TakeSize()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        if ((width, height) == (Screen.Width, Screen.Height) || width <= 0 || height <= 0) return;
        (Screen.Width, Screen.Height) = (width, height);
        Changed?.Invoke();
    }
}

/// <summary>There is nothing to show the game on. The message is for the player.</summary>
public sealed class NoScreenException(string message) : Exception(message);
