using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Zyrel.Engine;

/// <summary>What the game asks of the system around it.</summary>
public static unsafe class Desktop
{
    private static string clipboard = "";

    /// <summary>The text that was last copied, here or in another program. Without a desktop the game keeps its own.</summary>
    public static string Clipboard
    {
        get => Window.IsOnScreen ? SDL_GetClipboardText() ?? "" : clipboard;
        set
        {
            clipboard = value;
            if (Window.IsOnScreen) SDL_SetClipboardText(value);
        }
    }

    /// <summary>The language that the player prefers, such as "zh-CN" or "en".</summary>
    public static string Language
    {
        get
        {
            using var locales = SDL_GetPreferredLocales();
            if (locales is not { Count: > 0 }) return "en";
            var (language, country) = (Text(locales[0].language), Text(locales[0].country));
            return country is null ? language! : $"{language}-{country}";
        }
    }

    /// <summary>What is printed on the key that has this name on an English keyboard: on a French one "A" for "Q". "Esc" is the same everywhere.</summary>
    public static string KeyCap(string name) =>
        name.Length == 1 && SDL_GetKeyName(SDL_GetKeyFromScancode(SDL_GetScancodeFromName(name), SDL_Keymod.SDL_KMOD_NONE, true)) is { Length: > 0 } cap ? cap : name;

    /// <summary>Keeps the screen from going dark while nobody presses anything.</summary>
    public static bool StaysAwake
    {
        set => _ = value ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
    }

    /// <summary>Opens a web page in the player's browser. Anything but a page is refused: no text may start a program.</summary>
    public static void OpenPage(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("https" or "http"))
            Log.Warning($"Desktop: \"{address}\" is no web page");
        // Looking for a browser may take the system seconds, and the game goes on meanwhile.
        else Background.Run(() => Window.IsOnScreen && SDL_OpenURL(page.AbsoluteUri), isOpen =>
        {
            if (!isOpen) Log.Warning($"Desktop: {page.AbsoluteUri} cannot be opened here");
        });
    }

    private static string? Text(byte* text) => Marshal.PtrToStringUTF8((nint)text);
}
