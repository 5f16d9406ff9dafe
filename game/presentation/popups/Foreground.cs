namespace Zyrel;

/// <summary>What a popup needs from the rest of the picture: a blurred stage, a pointer in sight. Both last until nobody needs them any more.</summary>
public static class Foreground
{
    private static readonly HashSet<Component> blurring = [];
    private static readonly HashSet<Component> pointing = [];

    public static bool IsBlurred => blurring.Count > 0;

    public static void SetBlur(Component who, bool blur)
    {
        if (!Set(blurring, who, blur)) return;
        CameraCache.SetBlur(IsBlurred);
        // The narrator's emblem would lie over it.
        if (FrameworkEventHandler.Instance is { StageUI: { } hud, DialogueUIZyrel: { } dialogue })
            dialogue.ToggleNarratorRoleIcon(!IsBlurred && hud.IsStageHUDShown, isTriggeredByStageHUD: true, animate: true);
    }

    public static void ShowCursor(Component who, bool show)
    {
        if (Set(pointing, who, show)) FrameworkEventHandler.SetFrameworkForceShowCursor(pointing.Count > 0);
    }

    /// <summary>For whoever ends, at whatever moment that may be.</summary>
    public static void Leave(Component who)
    {
        SetBlur(who, false);
        ShowCursor(who, false);
    }

    /// <summary>Whoever went without a word does not count.</summary>
    private static bool Set(HashSet<Component> all, Component who, bool isNeeded) =>
        all.RemoveWhere(static old => old.IsGone) > 0 | (isNeeded ? all.Add(who) : all.Remove(who));
}
