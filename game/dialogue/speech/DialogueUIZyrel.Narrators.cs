namespace Zyrel;

public sealed partial class DialogueUIZyrel
{
    private const float NarratorSlideTime = 0.2f;

    /// <summary>The emblem comes first, then what is told.</summary>
    private const float NarratorLead = 0.1f;

    /// <summary>Nobody can press it, so it must not look like a button while nothing is told.</summary>
    private const float RestingAlpha = 0.45f;

    private static readonly Vector2 resting = new(0, -26);

    /// <summary>Below the edge of the screen.</summary>
    private static readonly Vector2 away = new(0, -200);

    private DialogueTextBubble? narrationBubbleInstanceL;
    private DialogueTextBubble? narrationBubbleInstanceR;
    private ZyrelCanvasGroupTweener? narratorRoleIconTweener;
    private EmblemPlace emblemPlace = EmblemPlace.Telling;
    private bool isStageHUDHidden;

    /// <summary>In a stage somebody is always about to write something down.</summary>
    private bool showRoleIconWhenIdle;

    private enum EmblemPlace { Away, Resting, Telling }

    public Template narrationBubbleTemplateL;
    public Template narrationBubbleTemplateR;

    /// <summary>Where the strips of the two narrators lie.</summary>
    public Rectangle narrationBoxL;
    public Rectangle narrationBoxR;

    /// <summary>The emblem of the left one, which the strip opens from.</summary>
    public Rectangle? narrationBoxLRoleIcon;

    /// <summary>Shows the narrator's emblem, or hides it. While something is told it stays.</summary>
    /// <param name="isTriggeredByStageHUD">The HUD comes or goes, and takes the emblem along.</param>
    public void ToggleNarratorRoleIcon(bool show, bool isTriggeredByStageHUD, bool animate)
    {
        if (isTriggeredByStageHUD) isStageHUDHidden = !show;
        var place = IsTelling ? EmblemPlace.Telling : show && showRoleIconWhenIdle ? EmblemPlace.Resting : EmblemPlace.Away;
        if (place == emblemPlace) return;
        emblemPlace = place;
        if (narrationBoxLRoleIcon is null) return;
        var tweener = narratorRoleIconTweener ??= new(narrationBoxLRoleIcon, this);
        var curves = ZyrelAnimationCurves.Presets;
        tweener.AniCurve = place == EmblemPlace.Away ? curves.ExpoEaseIn : curves.ExpoEaseOut;
        var time = animate ? NarratorSlideTime : 0;
        if (place == EmblemPlace.Away) tweener.AnimateRTAndDeactivate(time, 1, away);
        else
        {
            tweener.AnimateRT(time, 1, place == EmblemPlace.Resting ? resting : Vector2.Zero);
            tweener.AnimateAlphaFadeTo(time, place == EmblemPlace.Resting ? RestingAlpha : 1);
        }
    }

    /// <summary>Decides anew whether the emblem is to be seen.</summary>
    public void RefreshToggleNarratorRoleIcon() => ToggleNarratorRoleIcon(!isStageHUDHidden, isTriggeredByStageHUD: false, animate: true);

    private bool IsTelling => narrationBubbleInstanceL is { IsClosing: false, Object.Active: true };
}
