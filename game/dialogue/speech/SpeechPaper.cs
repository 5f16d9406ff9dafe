namespace Zyrel;

/// <summary>A sheet of paper that something is said on, letter by letter.</summary>
public abstract partial class SpeechPaper : Component
{
    public Image bubbleImage;
    public UITextEx speechText;

    /// <summary>Leads from the paper to the speaker.</summary>
    public Image? decorationImage;

    private TextRectFitter textRectFitter;
    private CanvasGroup canvasGroup;
    private Color initColor;
    private Vector2 sizeOffset;
    private bool isInitialized;
    private Routine? popping;

    /// <summary>About to be put away.</summary>
    public bool IsClosing { get; private set; }

    /// <summary>Goes on by itself.</summary>
    [Runtime] public bool isAutoplay { get; set; }

    protected Rectangle rtransform => Object.Rect!;

    /// <summary>Has to be called before anything is said; once is enough.</summary>
    public void Initialize()
    {
        if (isInitialized) return;
        isInitialized = true;
        typewriterFx = speechText.Object.GetOrAdd<UITextTypewriterEffect>();
        canvasGroup = Object.GetOrAdd<CanvasGroup>();
        initColor = bubbleImage.Color;
        sizeOffset = rtransform.Area.Size - speechText.Rect.Area.Size;
        initPivot = rtransform.Pivot;
        textRectFitter = new(speechText, TextRectFitter.TextRectExpandDimension.Width);
        OnInitialize();
    }

    public virtual void ResetBubble()
    {
        StopTyping();
        StopIndicator();
        SetFollowObject(null);
        isAutoplay = false;
        speechText.Words = "";
    }

    /// <summary>Who speaks now lies before the others, and in full light.</summary>
    public virtual void SetHighlight(bool isOn)
    {
        bubbleImage.Color = isOn ? initColor : Color.Mix(initColor, Color.Black, 0.3f);
        if (decorationImage is not null) decorationImage.Color = bubbleImage.Color;
        if (isOn) Object.MoveToFront();
        else StopIndicator();
    }

    /// <summary>Opens from the tip of its tail, or closes the same way.</summary>
    public void AnimatePopup(bool isPopup, ZyrelVoidDelegate? onEnd = null)
    {
        const float time = 0.14f, small = 0.92f;
        Stop(popping);
        IsClosing = !isPopup;
        var curves = ZyrelAnimationCurves.Presets;
        popping = Start(ZyrelTweenHelper.Tween(time, isPopup ? curves.QuartEaseOut : curves.QuartEaseIn, part =>
        {
            canvasGroup.Alpha = isPopup ? part : 1 - part;
            var scale = float.Lerp(small, 1, canvasGroup.Alpha);
            rtransform.LocalScale = new(scale, scale, 1);
        }, onEnd));
    }

    protected virtual void OnInitialize() => StopIndicator();

    /// <summary>Makes the paper as large as its text needs, before the first letter comes.</summary>
    protected void FitText(string text)
    {
        speechText.Rect.Size = BalanceLines(text, textRectFitter.GetPreferredSize(text));
        rtransform.Size = textRectFitter.FitTextLayoutLineWidth() + sizeOffset;
        RefreshPosition();
    }

    /// <summary>Narrows a text as long as it needs no further line, so that no word is left alone in the last one.</summary>
    private Vector2 BalanceLines(string text, Vector2 size)
    {
        var height = HeightAt(size.X);
        for (var step = size.X / 4; step > 5; step /= 2)
            if (HeightAt(size.X - step) <= height) size.X -= step;
        return size;

        float HeightAt(float width) => TextLayout.MeasureHeight(text, speechText.SettingsFor(size with { X = width }));
    }
}
