namespace Zyrel;

/// <summary>Tells on an old slide projector how something small came to matter elsewhere.</summary>
public sealed partial class EffectSlideUI : Component
{
    /// <summary>Whether the slides run by themselves to the last one, or the player leafs through them.</summary>
    public enum OpenMode { Auto, Manual }

    /// <summary>Off, the same is told in cards.</summary>
    public static bool EnableEffectSlideUI { get; set; } = true;

    private const int LargestNumber = 5;

    private readonly AssetReceipt addrs = new();
    private StageEffectSlideChain refChain;
    private OpenMode openMode;
    private int currentIndex;
    private bool hasReadAll;
    private TextRectFitter textFitter;
    private float textWidth;
    private Sprite? blank;
    private Layer layer;

    public CanvasGroup btnGroup;
    public Button btnPrev;
    public Button btnClose;
    public Button btnNext;

    public Image imgScreenshot;
    public Text txtDialogue;

    /// <summary>Strokes in pencil, one to five, and those above five beside them.</summary>
    public Image imgNumber;
    public Image imgNumber2;
    public List<Sprite> numberSprites = [];
    public Image imgMark;
    public Sprite sprMarkWrong;
    public Sprite sprMarkCorrect;

    /// <summary>Called when they are put away, or go with the screen that they lie on.</summary>
    [Runtime] public ZyrelVoidDelegate? dismissDelegate { get; set; }

    private bool HasNext => currentIndex < refChain.sequence.Length - 1;
    private bool HasPrevious => currentIndex > 0;
    private bool CanClose => openMode == OpenMode.Manual || hasReadAll;

    public void InitWithChain(StageEffectSlideChain chain, OpenMode openMode)
    {
        (refChain, this.openMode, hasReadAll) = (chain, openMode, false);
        LoadIndex(0);
    }

    [Callable]
    public void Dismiss()
    {
        if (IsInteractable) AnimatePopup(popup: false, Object.Destroy);
    }

    [Callable]
    public void OnClickPrev() => Turn(-1);

    [Callable]
    public void OnClickNext() => Turn(1);

    /// <summary>By the main key, or a click beside the buttons.</summary>
    [Callable]
    public void GoOn()
    {
        if (HasNext) OnClickNext();
        else Dismiss();
    }

    protected override void OnCreate()
    {
        layer = Get<Layer>()!;
        soundActor = Object.Add<ZyrelSoundActor>();
        (textFitter, textWidth) = (new(txtDialogue, TextRectFitter.TextRectExpandDimension.Height), txtDialogue.Rect.Size.X);
        blank = imgScreenshot.Sprite;
        PrepareUI();
        WhileEnabled(() => ZyrelUI.OnInputMethodChange += OnInputMethodChange, () => ZyrelUI.OnInputMethodChange -= OnInputMethodChange);
        OnInputMethodChange();
    }

    protected override void OnUpdate()
    {
        if (!IsInteractable) return;
        if (layer.Takes(ZyrelInput.switchL)) OnClickPrev();
        else if (layer.Takes(ZyrelInput.switchR)) OnClickNext();
        else if (layer.Takes(ZyrelInput.confirm)) GoOn();
        else if (CanClose && layer.Takes(ZyrelInput.cancel)) Dismiss();
    }

    protected override void OnDestroy()
    {
        addrs.ReleaseAll();
        ZyrelSoundManager.SetBGMLowpass(lowpass: false, 1);
        // The news that belong to them take over a stage that is out of focus, unless others are to be told first.
        dismissDelegate?.Invoke();
        Foreground.Leave(this);
    }

    /// <summary>Whoever plays with keys sees them explained at the edge instead.</summary>
    private void OnInputMethodChange() => btnGroup.Object.Active = !ZyrelUI.IsController;

    private void Turn(int step)
    {
        if (IsInteractable) NavigateSlide(currentIndex + step);
    }

    private void LoadIndex(int index)
    {
        currentIndex = index;
        hasReadAll |= !HasNext;
        (btnPrev.Interactable, btnNext.Interactable, btnClose.Interactable) = (HasPrevious, HasNext, CanClose);
        if (refChain.sequence.ElementAtOrDefault(index) is not { } slide) return;
        addrs.LoadSpriteRef(slide.screenshot, blank, imgScreenshot);
        SetInfoText(slide.dialogue);
        SetNumber(slide.signedNumber);
    }

    private void SetInfoText(string text)
    {
        var words = L10N.Localize(text, inScene: false);
        txtDialogue.Rect.Size = new(Math.Min(textFitter.GetPreferredWidth(words), textWidth) + 1, textFitter.GetPreferredHeight(words) + 1);
        txtDialogue.Words = text;
    }

    /// <summary>So many times it went right; below zero, wrong. Once is no number worth a mark.</summary>
    private void SetNumber(int number)
    {
        var count = Math.Abs(number);
        Count(imgNumber, count);
        Count(imgNumber2, count - LargestNumber);
        imgMark.Sprite = number < 0 ? sprMarkWrong : sprMarkCorrect;
        imgMark.UseNativeSize();
        imgMark.Object.Active = number is not (0 or 1);
    }

    private void Count(Image strokes, int count)
    {
        strokes.Object.Active = count > 0;
        if (count > 0) strokes.Sprite = numberSprites[Math.Min(count, LargestNumber) - 1];
    }

    private void RefreshInputTips() => layer.Navi.SetInputTips(isInAniPopup ? "" :
        (HasNext ? InputTipPresets.EffectChainSlide_R : "Confirm:$<Btip-GoOn>/") + (HasPrevious ? InputTipPresets.EffectChainSlide_L : "") + (CanClose ? InputTipPresets.EffectChainSlide_B : ""));
}
