using System.Collections;

namespace Zyrel;

/// <summary>A sheet of paper that something is said on, letter by letter.</summary>
public abstract partial class SpeechPaper : Component
{
    public Image bubbleImage;
    public UITextEx speechText;

    /// <summary>Leads from the paper to the speaker.</summary>
    public Image? decorationImage;

    private TextPaper paper;
    private CanvasGroup canvasGroup;
    private Color initColor;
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
        initPivot = rtransform.Pivot;
        paper = Object.Add<TextPaper>(paper => (paper.text, paper.balancesLines) = (speechText, true));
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
    /// <param name="waitBeforePopup">Seconds in which nothing of it can be seen yet.</param>
    public void AnimatePopup(bool isPopup, ZyrelVoidDelegate? onEnd = null, float waitBeforePopup = 0)
    {
        const float time = 0.14f, small = 0.92f;
        Stop(popping);
        IsClosing = !isPopup;
        var curves = ZyrelAnimationCurves.Presets;
        popping = Start(Pop());

        IEnumerator Pop()
        {
            if (waitBeforePopup > 0)
            {
                canvasGroup.Alpha = 0;
                yield return RoutineYields.WaitForSeconds(waitBeforePopup);
            }
            yield return ZyrelTweenHelper.Tween(time, isPopup ? curves.QuartEaseOut : curves.QuartEaseIn, part =>
            {
                canvasGroup.Alpha = isPopup ? part : 1 - part;
                var scale = float.Lerp(small, 1, canvasGroup.Alpha);
                rtransform.LocalScale = new(scale, scale, 1);
            }, onEnd);
        }
    }

    protected virtual void OnInitialize() => StopIndicator();

    /// <summary>Makes the paper as large as its text needs, before the first letter comes.</summary>
    protected void FitText()
    {
        paper.Fit();
        RefreshPosition();
    }
}
