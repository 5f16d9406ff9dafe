namespace Zyrel;

/// <summary>How fast the game runs: slow in some moments, and six times as fast when the player may skip ahead and wants to.</summary>
public static class ZyrelTimeCenter
{
    private const float ffTimescale = 6;
    private static bool isFastForward;
    private static bool isFastForward_RuntimeForce;
    private static bool allowsRuntimeFF;
    private static float multiplier = 1;

    public static float baseTimescale { get; set; } = 1;

    public static bool IsRuntimeFFAvailable() => allowsRuntimeFF;
    public static bool IsFastForward() => isFastForward;

    /// <summary>Whether talk may skip by itself while the game runs fast.</summary>
    public static bool IsRuntimeFFAutoSkipDialogAvailable() => isFastForward_RuntimeForce || allowsRuntimeFF;

    public static void SetTimescale(float timescale)
    {
        if (MathF.Abs(timescale - multiplier) < 1e-5f) return;
        multiplier = timescale;
        ApplyTimescale();
    }

    public static void ResetTimescale()
    {
        multiplier = 1;
        ApplyTimescale();
    }

    /// <summary>The player wants to skip ahead.</summary>
    public static void SetFastForward(bool ff) => Set(ref isFastForward, ff);

    /// <summary>Skips ahead wherever the player is.</summary>
    public static void SetFastForward_RuntimeForce(bool ff) => Set(ref isFastForward_RuntimeForce, ff);

    /// <summary>Whether there is nothing new to miss.</summary>
    public static void SetRuntimeFFAvailable(bool available, bool refreshIndicator)
    {
        allowsRuntimeFF = available;
        ApplyTimescale();
        if (refreshIndicator) StageUI.Current?.RefreshFastForwardIndicator();
    }

    private static void Set(ref bool wish, bool value)
    {
        if (wish == value) return;
        wish = value;
        ApplyTimescale();
    }

    private static void ApplyTimescale()
    {
        var factor = isFastForward && IsRuntimeFFAutoSkipDialogAvailable() ? ffTimescale : 1;
        Clock.Scale = factor * baseTimescale * multiplier;
    }
}
