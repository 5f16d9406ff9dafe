namespace Zyrel;

/// <summary>A small box with a text, as large as the text needs. Its paper has to fill it.</summary>
public class TooltipBox : Component
{
    /// <summary>To the left and right edge of the screen, in canvas units.</summary>
    private const float Margin = 16;

    /// <summary>Long texts make the box higher, not wider.</summary>
    public bool expandHeight;

    private readonly RoutineStub popping = new();
    private Image image;
    private Text text;
    private TextPaper paper;
    private ZyrelUITweener imageTweener;
    private ZyrelUITweener textTweener;
    private bool isInitialized;
    private bool animatedPopupFlag;
    private bool hasTriggeredPopOff;
    private ZyrelVoidDelegate? whenPopped;

    private Rectangle Rect => Object.Rect!;

    public virtual void Initialize()
    {
        if (isInitialized) return;
        isInitialized = true;
        image = Object.GetBelow<Image>(withInactive: true)!;
        text = Object.GetBelow<Text>(withInactive: true)!;
        paper = Object.Add<TextPaper>(paper => (paper.text, paper.expands) =
            (text, expandHeight ? TextRectFitter.TextRectExpandDimension.Height : TextRectFitter.TextRectExpandDimension.Width));
        (imageTweener, textTweener) = (MakeSlider(image.Rect), MakeSlider(text.Rect));
    }

    /// <summary>The text may be a key, and carry the markup of talks, of which only the words are shown.</summary>
    public void SetText(string tip, bool animatePopup)
    {
        text.Words = DialogueLineInstructionSequence.WordsFor(text, tip);
        paper.Fit();
        if (animatePopup) Pop(isPopup: true);
    }

    public void SetActive(bool active) => Object.Active = active;
    public void SetAnchoredPosition(Vector2 position) => Rect.Anchored = position;

    /// <summary>Comes or goes, and stays where it is in the tree.</summary>
    public void AnimatedPopup(bool isPopup)
    {
        if (animatedPopupFlag == isPopup) return;
        animatedPopupFlag = isPopup;
        SetVisible(isPopup, alpha: 1);
        Pop(isPopup, () => SetVisible(isPopup, isPopup ? 1 : 0));
    }

    public void AnimatedDeactivate(ZyrelVoidDelegate? onEnd = null)
    {
        if (hasTriggeredPopOff) return;
        Pop(isPopup: false, () =>
        {
            Object.Active = false;
            onEnd?.Invoke();
        });
    }

    public virtual void Dismiss(float delay)
    {
        if (delay == 0) Pop(isPopup: false, Object.Destroy);
        else Start(ZyrelTweenHelper.WaitBeforeRoutine(delay, () => Dismiss(0)));
    }

    /// <summary>Slides what the box shows back onto the screen when it hangs over a side. The box itself stays where it points.</summary>
    public void AnimateRestrictBoxPosition(Vector2 targetPosition, float transitionTime)
    {
        var before = Rect.Anchored;
        Rect.Anchored = targetPosition;
        // Measured beside the box, which may just be growing.
        var (sheet, middle) = (Object.Parent!.Rect!, Rect.LocalPosition.X);
        var (left, right) = (sheet.FromScreen(Vector2.Zero).X - middle, sheet.FromScreen(Screen.Size).X - middle);
        Rect.Anchored = before;
        var half = image.Rect.Width / 2 + Margin;
        var slide = new Vector2(Math.Min(Math.Max(0, left + half), right - half), 0);
        imageTweener.AnimateRT(transitionTime, 1, slide);
        textTweener.AnimateRT(transitionTime, 1, slide);
    }

    /// <summary>What was just going is gone when its screen comes back.</summary>
    protected override void OnDisable() => EndPop();

    private void Pop(bool isPopup, ZyrelVoidDelegate? onEnd = null)
    {
        hasTriggeredPopOff = !isPopup;
        whenPopped = onEnd;
        if (Object.ActiveInTree)
        {
            popping.Start(ZyrelCommonPopupTweener.TweenPopupRoutine(Rect, isPopup, EndPop), this);
            return;
        }
        // On a screen that is switched off nobody sees it come or go.
        Rect.LocalScale = Vector3.One;
        EndPop();
    }

    private void EndPop()
    {
        var told = whenPopped;
        whenPopped = null;
        told?.Invoke();
    }

    private void SetVisible(bool isUsed, float alpha)
    {
        if (Get<CanvasGroup>() is not { } group) return;
        group.Alpha = alpha;
        group.Interactable = group.BlocksPointer = isUsed;
    }

    private ZyrelUITweener MakeSlider(Rectangle rect) =>
        new(rect, this) { ApplyTweenScale = false, AniCurve = ZyrelAnimationCurves.Presets.QuartEaseOut };
}
