namespace Zyrel;

/// <summary>A sheet of paper that turns in place of a page, with a picture of that page on it. Its back is a sheet of its own.</summary>
/// <remarks>The animator beside it never plays by itself: it is held at any point between lying right, 0, and lying left, 1.</remarks>
public sealed class PageFlipDummy : Component
{
    public enum PageAniState { Ready, InProgress, Finished }

    /// <summary>What is seen of the sheet; its rectangle is the page.</summary>
    public RawImage? picture;

    /// <summary>Shown as long as there is no picture.</summary>
    public Image? emptyPage;
    public Text? pageNumberText_DecDigit0;
    public Text? pageNumberText_DecDigit1;
    public Template? backfaceTemplate;
    public float aniTimeScale = 1;

    private Animator animator;
    private Vector2 initAnchoredPosition;
    private string defaultState = "";
    private float aniTimeNormalized;
    private float aniSpeed;
    private bool isUsingTempTexture;
    private PageAniState state;

    /// <summary>The page that it stands for; -1 when it stands for none.</summary>
    [Runtime]
    public int PageIndex
    {
        get;
        set
        {
            field = value;
            backfaceDummy?.PageIndex = value;
            if (pageNumberText_DecDigit0 is not { } ones || pageNumberText_DecDigit1 is not { } tens) return;
            (tens.Words, ones.Words) = value > 0 ? ($"{(value + 1) / 10}", $"{(value + 1) % 10}") : ("", "");
        }
    } = -1;

    [Runtime] public PageFlipDummy? backfaceDummy { get; private set; }

    [Runtime]
    public PageAniState PageAnimationState
    {
        get => state;
        private set
        {
            state = value;
            if (value == PageAniState.Finished) pageAnimationFinishCallback?.Invoke(this);
        }
    }

    public bool isPageAnimationInProgress => state == PageAniState.InProgress;

    /// <summary>Told whenever the sheet has come to lie on either side.</summary>
    [Runtime] public Action<PageFlipDummy>? pageAnimationFinishCallback { get; set; }

    public void InstantiateBackface(SceneObject parent) => backfaceDummy = backfaceTemplate?.Make<PageFlipDummy>(parent);

    public void SetAnchoredPositionOffsetX(float x, float xOfBackface)
    {
        Object.Rect!.Anchored = initAnchoredPosition + new Vector2(x, 0);
        backfaceDummy?.SetAnchoredPositionOffsetX(xOfBackface, 0);
    }

    public void SetPageIndexVisible(bool visible)
    {
        pageNumberText_DecDigit0?.Enabled = visible;
        pageNumberText_DecDigit1?.Enabled = visible;
    }

    /// <param name="releaseOnClear">The sheet is the only one that needs the picture.</param>
    public void SetPageTextureInImageSize(Texture texture, bool releaseOnClear)
    {
        ClearPageTexture();
        picture!.Picture = texture;
        (picture.Enabled, emptyPage!.Enabled, isUsingTempTexture) = (true, false, releaseOnClear);
        SetPageIndexVisible(false);
    }

    public void ClearPageTexture()
    {
        if (picture is null) return;
        if (isUsingTempTexture) picture.Picture?.Dispose();
        picture.Picture = null;
        (picture.Enabled, emptyPage!.Enabled, isUsingTempTexture) = (false, true, false);
    }

    public void SetActive(bool active)
    {
        Object.Active = active;
        if (active) ForceUpdateAnimation();
        backfaceDummy?.SetActive(active);
    }

    public void Flip() => Begin(fromTurned: false, aniTimeScale);
    public void FlipBack() => Begin(fromTurned: true, -aniTimeScale);
    public void SetInstantUnflipped(bool isFinished) => Lay(0, isFinished);
    public void SetInstantFlipped(bool isFinished) => Lay(1, isFinished);

    public void ForceUpdateAnimation()
    {
        if (!Object.ActiveInTree) return;
        if (defaultState == "") defaultState = animator.State;
        animator.Play(defaultState, aniTimeNormalized);
        if (backfaceDummy is not { } back) return;
        back.aniTimeNormalized = aniTimeNormalized;
        back.ForceUpdateAnimation();
    }

    protected override void OnCreate()
    {
        animator = Get<Animator>()!;
        animator.Speed = 0;
        initAnchoredPosition = Object.Rect!.Anchored;
        ClearPageTexture();
    }

    protected override void OnUpdate()
    {
        if (!isPageAnimationInProgress) return;
        var end = aniSpeed > 0 ? 1 : 0;
        // A clip that takes no time is over at once.
        aniTimeNormalized = animator.Length > 0 ? Math.Clamp(aniTimeNormalized + Clock.Delta * aniSpeed / animator.Length, 0, 1) : end;
        ForceUpdateAnimation();
        if (aniTimeNormalized == end) PageAnimationState = PageAniState.Finished;
    }

    protected override void OnDestroy() => ClearPageTexture();

    private void Begin(bool fromTurned, float speed)
    {
        if (state == PageAniState.Ready) Lay(fromTurned ? 1 : 0, isFinished: false);
        PageAnimationState = PageAniState.InProgress;
        aniSpeed = speed;
    }

    private void Lay(float time, bool isFinished)
    {
        (aniSpeed, aniTimeNormalized) = (0, time);
        ForceUpdateAnimation();
        PageAnimationState = isFinished ? PageAniState.Finished : PageAniState.Ready;
    }
}
