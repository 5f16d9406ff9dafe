namespace Zyrel.Tests;

/// <summary>Another size of the window, for as long as it is used.</summary>
internal sealed class WindowSize : IDisposable
{
    private readonly (int, int) old = (Screen.Width, Screen.Height);

    public WindowSize(int width, int height) => (Screen.Width, Screen.Height) = (width, height);
    public void Dispose() => (Screen.Width, Screen.Height) = old;
}
