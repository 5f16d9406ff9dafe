namespace Zyrel;

/// <summary>Darkens a screen, and lifts one thing of it out of the dark. The picture beside it is the dark.</summary>
public class ZyrelHighlightLayer : Component
{
    /// <summary>Where what is lifted lies; on the layer itself when not given.</summary>
    public Rectangle? optionalHighlightParent;

    /// <summary>Keeps the pointer from everything below while it is switched on.</summary>
    public Image? uiBlockLayerImage;
    public bool autoDisableMaskImageOnFadedOut = true;

    private readonly RoutineStub fading = new();
    private Image? backgroundImage;
    private float fullAlpha;

    /// <summary>For fades; even when not set.</summary>
    public Curve? AlphaAniCurve { get; set; }

    public bool IsUIBlocked => uiBlockLayerImage is { Enabled: true };

    /// <summary>The thing that is lifted now, and what the player sees of it.</summary>
    protected SceneObject? refHighlightTarget { get; private set; }
    protected SceneObject? clonedHighlightInstance { get; private set; }
    protected Button? clonedHighlightButton { get; private set; }

    protected SceneObject HighlightParent => optionalHighlightParent?.Object ?? Object;

    /// <param name="maxAlpha">How dark it gets; as dark as it was painted when not given.</param>
    public void AnimateMaskFade(float transitionTime, bool fadeIn, float? maxAlpha = null, ZyrelVoidDelegate? onEnd = null)
    {
        fading.Stop(this);
        if (!Object.ActiveInTree) return;
        Prepare();
        var (from, to) = fadeIn ? (0f, maxAlpha ?? fullAlpha) : (backgroundImage!.Color.A, 0f);
        backgroundImage!.Enabled = true;
        // While the dark goes away, the screen can be used again.
        backgroundImage.CatchesPointer = fadeIn;
        fading.Start(ZyrelTweenHelper.Tween(transitionTime, AlphaAniCurve ?? ZyrelAnimationCurves.Linear, part => SetMaskAlpha(float.Lerp(from, to, part)), () =>
        {
            if (!fadeIn && autoDisableMaskImageOnFadedOut) backgroundImage.Enabled = false;
            onEnd?.Invoke();
        }), this);
    }

    public void SetMaskAlpha(float alpha) => ZyrelTweenHelper.SetImageAlpha(Get<Image>()!, alpha);

    /// <summary>Lifts a thing instead of the one before, and returns its copy; null only puts that one back.</summary>
    public SceneObject? SetDisplayHighlightTarget(SceneObject? target)
    {
        clonedHighlightInstance?.Get<LiftedCopy>()?.UnveilOriginal();
        clonedHighlightInstance?.Destroy();
        (clonedHighlightInstance, clonedHighlightButton) = (null, null);
        refHighlightTarget = target.Alive();
        if (refHighlightTarget is null) return null;
        clonedHighlightInstance = AddCloneInstance(refHighlightTarget);
        clonedHighlightButton = FindButton(clonedHighlightInstance);
        clonedHighlightInstance.Get<LiftedCopy>()!.VeilOriginal();
        return clonedHighlightInstance;
    }

    /// <summary>Another copy, which the caller has to take away again.</summary>
    public SceneObject AddCloneInstance(SceneObject target) => LiftedCopy.Make(target, HighlightParent);

    public virtual void SetUIBlock(bool block)
    {
        Object.MoveToFront();
        uiBlockLayerImage?.Enabled = block;
    }

    /// <summary>Keeps the copy from doing what the real button does.</summary>
    public virtual void CheckAndRerouteTargetCloneButtonClick() => clonedHighlightButton?.OnClick = new();

    /// <summary>The button that counts now, where a thing has several.</summary>
    protected static Button? FindButton(SceneObject thing) => thing.GetAllBelow<Button>().Find(static button => button.IsActive);

    protected override void OnCreate() => Prepare();

    /// <summary>Somebody who wakes earlier may already want something.</summary>
    private void Prepare()
    {
        if (backgroundImage is not null) return;
        backgroundImage = Get<Image>()!;
        fullAlpha = backgroundImage.Color.A;
        backgroundImage.Enabled = false;
        uiBlockLayerImage?.Enabled = false;
    }
}
