namespace Zyrel;

/// <remarks>The button, the strips above and below, and the slips on what has been changed.</remarks>
public sealed partial class RewriteUI
{
    private const float ExpandTime = 0.1f;

    /// <summary>How far the slip with the words looks out from behind the button.</summary>
    private const float ShortSlip = 210;
    private const float LongSlip = 240;

    private readonly List<Rectangle> rewritedTagInstances = [];
    private readonly RoutineStub rewriteBGMFadeRoutine = new();
    private ZyrelUITweener toggleButtonExpansion;
    private ZyrelCanvasGroupTweener background;
    private ZyrelCanvasGroupTweener blackMask;
    private ZyrelCanvasGroupTweener rewritedTags;
    private SlidingPart toggleButtonSlide;
    private SlidingPart taskBarSlide;
    private SlidingPart tipSlide;
    private SlidingPart statusBoxSlide;
    private bool isInEffectArea;
    private bool hasPutIn;
    private bool isToggleButtonHover;

    public Button toggleButton;
    public Rectangle toggleButtonOffsetRoot;
    public Rectangle toggleButtonOffsetY;
    public Text toggleButtonText;

    /// <summary>Shines while time stands still.</summary>
    public Rectangle toggleIconSuper;
    public string label_StartRewrite = "";
    public string label_EndRewrite = "";

    /// <summary>Said when a conclusion has led here.</summary>
    public string label_EffectArea = "";

    /// <summary>Leads home, where the way back into the hour is closed.</summary>
    public Button wayHome;
    public Rectangle taskBar;
    public Rectangle tipRoot;
    public Text tipText;

    /// <summary>Said in place of the tip once something fits.</summary>
    public string textOfLeaving = "";

    /// <summary>The tip that tells how it is done, in words for the device in hand.</summary>
    public int tipTutorialGroup = 2;
    public int tipTutorialNote = 1;

    /// <summary>Hangs on every thing that nothing more can be put into.</summary>
    public CanvasGroup rewritedTagsRoot;
    public Template rewritedTagTemplate;
    public AudioSource rewriteBGMLoop;

    private static bool IsNew => !ZData.Save.uiGuideSave.IsGuideGroupTriggered(ZData.Config.uiGuideConfig.rewriteSuccessGuideGroup);

    public void RefreshUI()
    {
        wayHome.Object.Active = IsUIExpanded && isRewriteGuideMode;
        RefreshTaskBar();
        RefreshRewritedTags();
        RefreshToggleButtonStyle();
    }

    /// <summary>Says that there is room for something near by.</summary>
    public void SetEffectAreaIndicator(bool show)
    {
        isInEffectArea = show;
        if (show) ZyrelSoundManager.TriggerSound("event_fadein");
        RefreshToggleButtonStyle();
        AnimateToggleButtonExpand(isToggleButtonHover);
    }

    public void AnimateToggleButtonSlide(bool show, bool animate = true)
    {
        toggleButtonSlide.Show(show, animate);
        if (!show) return;
        RefreshToggleButtonStyle();
        AnimateToggleButtonExpand(isToggleButtonHover);
    }

    [Callable]
    public void AnimateToggleButtonExpand(bool hoverIn)
    {
        if (hoverIn && !isToggleButtonHover) ZyrelSoundManager.TriggerSound("event_focus");
        isToggleButtonHover = hoverIn;
        // A finger points at nothing beforehand, so the way out always says what it is. So does the way in, until it has led somewhere.
        var width = isInEffectArea && hoverIn && !IsUIExpanded ? LongSlip : IsUIExpanded || isInEffectArea || hoverIn || IsNew ? ShortSlip : 0;
        if (hoverIn) RefreshToggleButtonStyle();
        toggleButtonExpansion.AniCurve = hoverIn ? ZyrelAnimationCurves.Presets.QuartEaseOut : ZyrelAnimationCurves.Presets.QuartEaseIn;
        toggleButtonExpansion.AnimateRT(ExpandTime, 1, new(width, 0), RefreshToggleButtonStyle);
    }

    private void PrepareParts()
    {
        toggleButtonExpansion = new(toggleButtonOffsetRoot, this) { AutoActivateSceneObject = false };
        (background, blackMask, rewritedTags) = (new(backgroundGroup, this), new(blackMaskGroup, this), new(rewritedTagsRoot, this));
        wayHome.OnClick.Add(AskToLeave);
        toggleButtonSlide = new(toggleButtonOffsetY, new(0, -160), this);
        taskBarSlide = new(taskBar, new(0, -160), this);
        tipSlide = new(tipRoot, new(0, 160), this);
        statusBoxSlide = new(statusBox.Object.Rect!, new(-400, 0), this);
        statusBoxSlide.Show(false, animate: false);
    }

    /// <summary>How something is put in, or what to do once it is.</summary>
    private void SayHow() => tipText.Words = L10N.Localize(
        hasPutIn ? textOfLeaving : ZData.Config.tutorialConfig.GetGroup(tipTutorialGroup)?.GetNote(tipTutorialNote)?.GetCurrentInfoVariation() ?? "", inScene: false);

    /// <summary>The slip with the words comes out from behind the button under the pointer, and stays while the pointer is on the words.</summary>
    private void FollowPointer()
    {
        if ((IsPointedAt(toggleButton.Object) || IsPointedAt(toggleButtonOffsetRoot.Object)) != isToggleButtonHover) AnimateToggleButtonExpand(!isToggleButtonHover);

        static bool IsPointedAt(SceneObject button) => button.Get<Button>() is { State: ControlState.Highlighted or ControlState.Pressed };
    }

    /// <summary>The words go with it: whoever reads them presses them.</summary>
    private void ShowToggleButton(bool isShown) => toggleButton.Object.Active = toggleButtonOffsetRoot.Object.Active = isShown;

    /// <summary>A button on its way out stays as it is. What it says next, it says when it comes back.</summary>
    private void RefreshToggleButtonStyle()
    {
        if (toggleButtonSlide.IsAway) return;
        toggleButtonText.Words = IsUIExpanded ? label_EndRewrite : isInEffectArea && !isToggleButtonHover ? label_EffectArea : label_StartRewrite;
        toggleIconSuper.Object.Active = IsUIExpanded;
    }

    private void ShowBars(bool show, bool animate)
    {
        taskBarSlide.Show(show, animate);
        tipSlide.Show(show, animate);
    }

    private void AnimateRewritedTagsFade(bool fadeIn) => rewritedTags.AnimateAlphaFadeTo(FadeTime, fadeIn ? 1 : 0);

    private void RefreshRewritedTags()
    {
        if (!IsUIExpanded) return;
        foreach (var tag in rewritedTagInstances) tag.Object.Active = false;
        foreach (var target in nearbyRewriteTargets)
            if (target.Alive()?.Get<Hotspot>() is { } hotspot && target.HasRewritedAllAvailableTargets()
                && SignPlace.Over(hotspot, 0).On(taskInfoText.Canvas!) is { } place) GetRewritedTagInstance().Anchored = place;
    }

    private Rectangle GetRewritedTagInstance()
    {
        var tag = rewritedTagInstances.Find(static tag => !tag.Object.Active);
        if (tag is null) rewritedTagInstances.Add(tag = rewritedTagTemplate.Make(rewritedTagsRoot.Object).Rect!);
        tag.Object.Active = true;
        return tag;
    }

    /// <summary>The music of the hour gives way to one that runs backwards.</summary>
    private void SetRewriteBGMFade(bool on)
    {
        ZyrelSoundManager.SetBGMVolume(on ? 0 : 1, 1);
        ZyrelSoundManager.TriggerSound(on ? "ratchet_turn1" : "ratchet_turn2");
        var from = rewriteBGMLoop.IsPlaying ? rewriteBGMLoop.Volume : 0;
        if (on && !rewriteBGMLoop.IsPlaying) rewriteBGMLoop.Play();
        rewriteBGMFadeRoutine.Start(ZyrelTweenHelper.DelegateTweenRoutine(1, part => rewriteBGMLoop.Volume = float.Lerp(from, on ? 1 : 0, part), () =>
        {
            if (!on) rewriteBGMLoop.Stop();
        }), this);
    }
}
