using System.Collections;

namespace Zyrel;

/// <summary>A question that has to be answered with yes or no before anything else happens.</summary>
public partial class ConfirmMaskLayer : Component
{
    /// <summary>What an answer does to the question: it goes for good, can be asked again, or stays.</summary>
    public enum DismissMode { Destroy, Hide, None }

    private Layer? layer;
    private bool isOptionalCancelButtonDisabled;
    private UnhurriedAnswer? costlyAnswer;

    /// <summary>When a press asked this, if one did.</summary>
    private double pressedAt;

    public DismissMode dismissMode;

    /// <summary>Takes over the sheet and the dark behind it, and lifts both. The next question may be as dark, and no light shall flash up between the two.</summary>
    public Template? dusk;
    public Text? optionalText;
    public Button? optionalCancelButton;

    /// <summary>The answers, which say "Confirm" and "Cancel" unless the question brings its own.</summary>
    public Text? confirmLabel;
    public Text? cancelLabel;
    public TextFitResizeBox? optionalResizeBox;

    /// <summary>The buttons that keys and pads choose from. Without any, the confirm button means yes.</summary>
    public List<Button> naviButtons = [];
    public bool selectFirstNaviOnActivate;

    [Runtime] public Action? confirmDelegate { get; set; }
    [Runtime] public Action? cancelDelegate { get; set; }

    public ZyrelUINaviGroup NaviMask => Layer.Navi;

    /// <summary>Without a way to say no there is nothing to choose.</summary>
    public bool IsNaviMode => naviButtons.Count > 0 && !isOptionalCancelButtonDisabled;

    protected Layer Layer => layer ??= MakeLayer();
    private static bool IsPressed => ZyrelInput.confirm || ZyrelInput.enter;
    private CanvasGroup canvasGroup => Object.GetOrAdd<CanvasGroup>();

    /// <summary>Prepares a question that a screen keeps, before it is asked.</summary>
    public virtual void Initialize()
    {
        confirmDelegate = null;
        if (IsActive) FocusNavi();
    }

    /// <summary>Asks a question that was hidden.</summary>
    public void SetActiveAndFocusNavi()
    {
        Object.Active = true;
        FocusNavi();
    }

    public void SetConfirmDelegate(Action? callback) => confirmDelegate = callback;
    public void SetCancelDelegate(Action? callback) => cancelDelegate = callback;
    public void SetInteractable(bool interactable) => canvasGroup.Interactable = interactable;

    public void SetOptionalText(string text)
    {
        optionalText ??= Object.GetBelow<Text>(withInactive: true);
        if (optionalText is null) return;
        optionalText.Words = text;
        SetAnswersOf(text);
        optionalResizeBox?.Fit(optionalText);
    }

    /// <summary>The answers stand beside their question in the tables: "UI-Pause-Exit-Yes" and "UI-Pause-Exit-No" belong to "UI-Pause-Exit".</summary>
    public void SetAnswersOf(string question)
    {
        if (L10N.GetL10NKey(question) is not { } key) return;
        Say(confirmLabel, $"{key}-Yes");
        Say(cancelLabel, $"{key}-No");

        static void Say(Text? label, string answer)
        {
            if (L10N.FromKey(answer, inScene: true) is not null) label?.Words = $"$<{answer}>";
        }
    }

    /// <summary>For what only tells something: whoever goes back has read it, too.</summary>
    public void CloseByAnyKey()
    {
        Layer.IsBackLocked = false;
        Layer.onBack.Add(Confirm);
    }

    /// <summary>Puts away what only tells something. A question waits for its answer.</summary>
    [Callable]
    public void ClickBeside()
    {
        if (isOptionalCancelButtonDisabled) Layer.GoBack();
    }

    /// <summary>For what costs something: whoever only goes on pressing keeps everything as it is, and only a press that was meant for it agrees.</summary>
    public void BeginAtCancel()
    {
        costlyAnswer ??= naviButtons.Find(button => button != optionalCancelButton)?.Object.Add<UnhurriedAnswer>();
        if (IsPressed) pressedAt = Clock.RealTime;
        NaviMask.designatedFirstSelectable = optionalCancelButton;
        NaviMask.Select(ZyrelUI.IsController ? optionalCancelButton : null);
    }

    /// <summary>Without this button there is no way out but yes.</summary>
    public void SetCancelButtonActive(bool active)
    {
        if (optionalCancelButton is null) return;
        optionalCancelButton.Object.Active = active;
        Layer.IsBackLocked = isOptionalCancelButtonDisabled = !active;
        if (IsActive) FocusNavi();
    }

    [Callable]
    public virtual void Confirm()
    {
        if (IsActive && costlyAnswer is not { IsInsistedOn: false }) Answer("confirmed", "typewriter_space", confirmDelegate);
    }

    [Callable]
    public virtual void Cancel()
    {
        // Whoever pressed twice to be asked has not read the question.
        if (IsPressed && Clock.RealTime - pressedAt < Pointer.DoubleClickTime) return;
        if (IsActive && !isOptionalCancelButtonDisabled) Answer("canceled", "typewriter_select", cancelDelegate);
    }

    /// <param name="delay">In seconds, for a question that fades away.</param>
    public void Dismiss(float delay)
    {
        if (dismissMode == DismissMode.Hide) Object.Active = false;
        if (dismissMode != DismissMode.Destroy) return;
        SetInteractable(false);
        if (delay != 0)
        {
            Start(FadeOut(delay));
            return;
        }
        if (dusk?.Make<Dusk>() is { } left)
        {
            // As dark as it is behind the question, which may still have been coming.
            left.Object.Get<CanvasGroup>()!.Alpha = Object.GetBelow<Dusk>()?.Get<CanvasGroup>()!.Alpha ?? 1;
            popupTransform?.Object.SetParent(left.Object);
            left.Lift(left.Object.Destroy);
        }
        Object.Destroy();
    }

    protected override void OnCreate() => Layer.onBack.Add(Cancel);

    protected override void OnEnable()
    {
        // It may come in the midst of a talk.
        Foreground.ShowCursor(this, true);
        FocusNavi();
        if (popupTransform is not null) Start(ZyrelCommonPopupTweener.TweenPopupRoutine(popupTransform, isPopup: true, onEnd: null));
    }

    protected override void OnDisable() => Foreground.ShowCursor(this, false);

    protected override void OnUpdate()
    {
        if (!IsNaviMode && Layer.Takes(IsPressed)) Confirm();
    }

    /// <summary>Nobody behind the question may take the same press for something else, also when a button was clicked.</summary>
    private void Answer(string word, string sound, Action? callback)
    {
        Log.Info($"ConfirmMaskLayer {word}");
        ZyrelInput.MarkConsumed();
        ZyrelSoundManager.TriggerSound(sound);
        Dismiss(0);
        callback?.Invoke();
    }

    /// <summary>A question comes before the screen that asks it, however far in front that one is.</summary>
    private Layer MakeLayer()
    {
        if (Get<ZyrelUINaviGroup>() is null)
            Object.Add<ZyrelUINaviGroup>(static group => (group.key, group.priority, group.inputTips) = ("ConfirmMask", ZyrelUINaviGroup.Priority_Prompt, "Confirm:$<Btip-Confirm>"));
        return Object.GetOrAdd<Layer>();
    }

    private void FocusNavi()
    {
        NaviMask.SetActive(true);
        NaviMask.SetCandidates(IsNaviMode ? naviButtons : null);
        NaviMask.SetInputTips(IsNaviMode ? "Confirm:$<Btip-Confirm>/Move:$<Btip-Select>" : "Confirm:$<Btip-Confirm>");
        NaviMask.Select(IsNaviMode && selectFirstNaviOnActivate && ZyrelUI.IsController ? naviButtons[0] : null);
    }

    private IEnumerator FadeOut(float time)
    {
        yield return ZyrelTweenHelper.DelegateTweenRoutine(time, part => canvasGroup.Alpha = 1 - part);
        Object.Destroy();
    }
}
