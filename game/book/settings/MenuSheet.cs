namespace Zyrel;

/// <summary>A sheet of the menu. It fades in, has the keys and pads while it is there, and whoever opened it hears when the player puts it away.</summary>
public class MenuSheet : Component
{
    private const float FadeTime = 0.2f;

    private ZyrelCanvasGroupTweener? fader;
    private ZyrelVoidDelegate? onClickClose;

    /// <summary>The way back for mouse and finger.</summary>
    public Button? backButton;

    /// <summary>What Enter clicks on a sheet of settings, and a button of pads, where no other button is lit.</summary>
    public Button? enterButton;

    protected Layer Layer => Get<Layer>()!;

    public void SetOnCloseDelegate(ZyrelVoidDelegate? callback) => onClickClose = callback;

    public void Show(bool show, ZyrelVoidDelegate? onEnd = null)
    {
        Object.Active = true;
        var group = Object.GetOrAdd<CanvasGroup>();
        group.Interactable = group.BlocksPointer = Layer.Enabled = show;
        fader ??= new(group, this);
        fader.AnimateAlphaFade(FadeTime, show, () =>
        {
            Object.Active = show;
            onEnd?.Invoke();
        });
    }

    /// <summary>Without anybody who wants to hear of it, the sheet goes by itself.</summary>
    [Callable]
    public virtual void Close()
    {
        ZyrelSoundManager.TriggerSound("paper_cut2");
        if (onClickClose is null) Show(false, Object.Destroy);
        else onClickClose();
    }

    protected override void OnCreate() => WhileEnabled(() => ZyrelUI.OnInputMethodChange += OnInputMethodChange, () => ZyrelUI.OnInputMethodChange -= OnInputMethodChange);

    /// <summary>The board was away while a sheet was open, and the player may have taken up the mouse there.</summary>
    protected override void OnEnable() => OnInputMethodChange();

    protected override void OnUpdate()
    {
        if (enterButton is not null && Layer.Takes(ZyrelInput.enter)) (Layer.Navi.LocalSelected as Button ?? enterButton).Click();
    }

    private void OnInputMethodChange() => backButton?.Object.Active = !ZyrelUI.IsController;
}
