using System.Collections;

namespace Zyrel;

/// <summary>What a screen over the stage needs from the rest of the picture: nothing that hangs over it, a blur behind it, a pointer in sight. All last until nobody needs them any more.</summary>
public static class Foreground
{
    private static readonly HashSet<Component> covering = [];
    private static readonly HashSet<Component> blurring = [];
    private static readonly HashSet<Component> pointing = [];

    /// <summary>What hangs over the stage stays away, and so does what is overheard there.</summary>
    public static bool IsCovered => IsAnybodyIn(covering);

    /// <summary>Somebody's screen lies before a picture that is out of focus.</summary>
    public static bool IsBlurred => IsAnybodyIn(blurring);

    public static void Cover(Component who, bool cover)
    {
        if (Set(covering, who, cover) && FrameworkEventHandler.Instance is { StageUI: { } hud, DialogueUIZyrel: { } dialogue })
            dialogue.ToggleNarratorRoleIcon(!IsCovered && hud.IsStageHUDShown, isTriggeredByStageHUD: true, animate: true);
    }

    public static void SetBlur(Component who, bool blur)
    {
        if (Set(blurring, who, blur)) CameraCache.SetBlur(IsBlurred);
        Cover(who, blur);
    }

    public static void ShowCursor(Component who, bool show)
    {
        if (Set(pointing, who, show)) FrameworkEventHandler.SetFrameworkForceShowCursor(IsAnybodyIn(pointing));
    }

    /// <summary>For what lies on the picture itself. While a guide or a question lies over it, nobody reads it.</summary>
    public static IEnumerator GiveTimeToRead(float seconds)
    {
        for (var read = 0.0; read < seconds; read += UINavigator.GetUIGuideLayerInstance() is { IsGuiding: true } || DialogueUIZyrel.IsBehindQuestion ? 0 : Clock.Delta)
            yield return null;
    }

    /// <summary>For whoever ends, at whatever moment that may be.</summary>
    public static void Leave(Component who)
    {
        SetBlur(who, false);
        ShowCursor(who, false);
    }

    /// <summary>Whoever went without a word does not count: a whole scene may go at once.</summary>
    private static bool IsAnybodyIn(HashSet<Component> all)
    {
        foreach (var who in all)
            if (!who.IsGone) return true;
        return false;
    }

    private static bool Set(HashSet<Component> all, Component who, bool isNeeded) =>
        all.RemoveWhere(static old => old.IsGone) > 0 | (isNeeded ? all.Add(who) : all.Remove(who));
}
