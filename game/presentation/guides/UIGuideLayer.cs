namespace Zyrel;

/// <summary>Explains a screen step by step: darkens it, lifts one thing out, and says something about it.</summary>
public sealed partial class UIGuideLayer : ZyrelHighlightLayer, IPointerClick
{
    private const float FadeTime = 0.3f;

    private UIGuideGroup? currentGroup;
    private int currentStepIndex;
    private BookmarkNavigator2? explainedBookmarks;
    private ZyrelUINaviGroup? knownNavi;
    private SceneObject? afterglow;

    public delegate void GuideGroupDelegate(UIGuideGroup group);

    /// <summary>Not told of a guide that another one has replaced.</summary>
    public event GuideGroupDelegate? OnGuideFinished;

    /// <summary>Whether a guide is shown now. One whose steps are all meant for other devices never is.</summary>
    public bool IsGuiding => currentGroup is not null;

    /// <summary>Stays where it lies among its siblings, and does not come to the front.</summary>
    public bool KeepTransformSibling { get; set; }

    private ZyrelUINaviGroup navi => knownNavi ??= Object.Add<ZyrelUINaviGroup>(static group =>
        (group.key, group.priority, group.alwaysSelects, group.inputTips) = ("UIGuideLayer", ZyrelUINaviGroup.Priority_UIGuide, true, "Confirm:$<Btip-GoOn>"));

    /// <summary>Starts a guide where a layer for it is open; false when there is none, or the player has seen it.</summary>
    public static bool TriggerGuide(int groupId, bool triggerOnlyOnce)
    {
        var save = ZData.Save.uiGuideSave;
        if (ZData.Config.uiGuideConfig.GetGuideGroup(groupId) is not { steps.Count: > 0 } group
            || triggerOnlyOnce && save.IsGuideGroupTriggered(groupId)
            || Scenes.Find<UIGuideLayer>() is not { } layer) return false;
        save.SetGuideGroupTriggered(groupId);
        layer.InitWithGuideGroup(group);
        return true;
    }

    /// <summary>Explains something to players who have not been told before.</summary>
    [Callable]
    public void Explain(int groupId) => TriggerGuide(groupId, triggerOnlyOnce: true);

    /// <summary>Begins a guide in place of the one that runs; null only ends that one.</summary>
    public void InitWithGuideGroup(UIGuideGroup? group)
    {
        Reset();
        if (!KeepTransformSibling) Object.MoveToFront();
        if (group is null) return;
        Log.Info("UIGuide: set guide group.");
        navi.SetActive(true);
        Foreground.ShowCursor(this, true);
        AnimateMaskFade(FadeTime, fadeIn: true);
        currentGroup = group;
        SetGuideStep(group.steps[0]);
    }

    public override void SetUIBlock(bool block)
    {
        if (KeepTransformSibling) uiBlockLayerImage?.Enabled = block;
        else base.SetUIBlock(block);
    }

    protected override void OnDestroy()
    {
        L10N.OnLocaleChanged -= MarkStale;
        ZyrelInput.OnButtonTypeChange -= FollowDevice;
        ZyrelUI.OnInputMethodChange -= FollowDevice;
        Foreground.ShowCursor(this, false);
        base.OnDestroy();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        L10N.OnLocaleChanged += MarkStale;
        ZyrelInput.OnButtonTypeChange += FollowDevice;
        ZyrelUI.OnInputMethodChange += FollowDevice;
    }

    private UIGuideStep? CurrentStep => currentGroup?.steps[currentStepIndex];

    private void SetGuideStep(UIGuideStep step)
    {
        if (!step.IsApplicable())
        {
            NextStep();
            return;
        }
        (navi.priority, navi.ignoreBlock) = (ZyrelUINaviGroup.Priority_UIGuideInteractive, true);
        if (!step.keepLastTargetUI) LiftTarget(step);
        ShowInfoBox(step);
        ShowIndicator(step);
        if (refHighlightTarget?.Get<ZyrelHighlightLayerTarget>() is not { } hook) return;
        hook.SetRef(this, refHighlightTarget, clonedHighlightInstance);
        hook.NotifyAfterHighlightCloneAttached();
    }

    /// <summary>Of neighbouring steps that say the same for different devices only one is shown: that for what the player has in hand now.</summary>
    private void FollowDevice()
    {
        if (CurrentStep is { } step && !step.IsApplicable())
        {
            var steps = currentGroup!.steps;
            var first = steps.FindLastIndex(currentStepIndex, other => !SaysTheSame(other)) + 1;
            var fitting = steps.FindIndex(first, other => !SaysTheSame(other) || other.IsApplicable());
            if (fitting >= 0 && SaysTheSame(steps[fitting])) currentStepIndex = fitting;

            bool SaysTheSame(UIGuideStep other) => other.variation != UIGuideStepVariation.Common && other.highlightUIName == step.highlightUIName;
        }
        SayAgain();
    }

    private void LiftTarget(UIGuideStep step)
    {
        refHighlightTarget.Alive()?.Get<ZyrelHighlightLayerTarget>()?.Reset();
        // The old copy goes first: it bears the name of its original.
        SetHighlightTarget(null);
        afterglow.Alive()?.Destroy();
        CallBookmarks(null);
        if (step.highlightUIName == "") return;
        if (Scenes.FindAnywhere(step.highlightUIName) is not { } target)
        {
            Log.Warning($"UIGuide: there is no \"{step.highlightUIName}\" to be lifted", this);
            return;
        }
        CallBookmarks(target.GetAbove<BookmarkNavigator2>());
        if (target.Get<ZyrelHighlightLayerTarget>() is { } hook)
        {
            hook.SetRef(this, target, null);
            hook.NotifyBeforeHighlightClone();
        }
        SetHighlightTarget(target);
    }

    /// <summary>They hide at the edge of the journal as long as nobody wants them.</summary>
    private void CallBookmarks(BookmarkNavigator2? bookmarks)
    {
        explainedBookmarks.Alive()?.IsExplained = false;
        explainedBookmarks = bookmarks;
        bookmarks?.IsExplained = true;
    }

    private void NextStep()
    {
        if (++currentStepIndex < currentGroup!.steps.Count)
        {
            Log.Info("UIGuide: goto next step.");
            SetGuideStep(currentGroup.steps[currentStepIndex]);
            return;
        }
        Log.Info("UIGuide: finish guide.");
        var finished = currentGroup;
        Reset();
        ZyrelDataManager.Instance.SaveWhatWasRead();
        OnGuideFinished?.Invoke(finished);
    }

    private void Reset()
    {
        Foreground.ShowCursor(this, false);
        refHighlightTarget.Alive()?.Get<ZyrelHighlightLayerTarget>()?.Reset();
        // A button has more to show than that it was lifted.
        var lit = currentGroup is not null && clonedHighlightButton is null ? refHighlightTarget.Alive() : null;
        SetHighlightTarget(null);
        if (lit is not null) KeepLit(lit);
        CallBookmarks(null);
        HideBoxes();
        if (currentGroup is not null) AnimateMaskFade(FadeTime, fadeIn: false);
        (currentGroup, currentStepIndex) = (null, 0);
        navi.SetActive(false);
        (navi.priority, navi.ignoreBlock) = (ZyrelUINaviGroup.Priority_UIGuide, false);
    }

    /// <summary>The thing itself still lies in the dark until that has gone.</summary>
    private void KeepLit(SceneObject thing)
    {
        var copy = afterglow = AddCloneInstance(thing);
        new ZyrelCanvasGroupTweener(copy, this).AnimateAlphaFade(FadeTime, fadeIn: false, copy.Destroy);
        copy.Get<CanvasGroup>()!.BlocksPointer = false;
    }
}
