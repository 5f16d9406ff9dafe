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
    private bool isOpen;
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
        chosenPivotX = null;
        SetFollowObject(null);
        isOpen = isAutoplay = false;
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

    /// <summary>Opens from the tip of its tail, or closes the same way. One that is open already only stirs, since somebody goes on speaking.</summary>
    /// <param name="waitBeforePopup">Seconds in which nothing of it can be seen yet.</param>
    public void AnimatePopup(bool isPopup, ZyrelVoidDelegate? onEnd = null, float waitBeforePopup = 0)
    {
        Stop(popping);
        var isOpenAlready = isOpen && isPopup;
        // Whoever goes on in another talk keeps the paper that was just about to go.
        var left = isPopup && IsClosing && waitBeforePopup == 0 ? canvasGroup.Alpha : 0;
        (isOpen, IsClosing) = (isPopup, !isPopup);
        if (IsClosing) StopIndicator();
        var curves = ZyrelAnimationCurves.Presets;
        popping = Start(Pop());

        IEnumerator Pop()
        {
            if (waitBeforePopup > 0)
            {
                canvasGroup.Alpha = 0;
                yield return RoutineYields.WaitForSeconds(waitBeforePopup);
            }
            yield return ZyrelTweenHelper.Tween(ZyrelCommonPopupTweener.PopTime, isPopup ? curves.ExpoEaseOut : curves.ExpoEaseIn, part =>
            {
                var opening = isPopup ? part : 1 - part;
                canvasGroup.Alpha = isOpenAlready ? 1 : MathF.Max(left, opening);
                var scale = float.Lerp(ZyrelCommonPopupTweener.SmallScale, 1, opening);
                rtransform.LocalScale = new(scale, scale, 1);
            }, onEnd);
        }
    }

    protected virtual void OnInitialize() => StopIndicator();

    /// <summary>Makes the paper as large as its text needs, before the first letter comes.</summary>
    protected void FitText()
    {
        paper.Fit();
        MakeRoom();
        RefreshPosition();
    }
}
