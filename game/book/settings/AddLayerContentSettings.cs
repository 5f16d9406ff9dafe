namespace Zyrel;

/// <summary>The menu of the journal: a board with its entries, and one sheet at a time behind them.</summary>
public sealed class AddLayerContentSettings : AddLayerContent
{
    private const float FadeTime = 0.2f;

    private ZyrelCanvasGroupTweener fader;

    /// <summary>The board.</summary>
    public MenuSheet menuMain;

    public Template settingsTemplate;
    public Template saveTemplate;
    public Template inputTemplate;
    public Template staffTemplate;
    public Template thanksTemplate;

    public override void OnPreLayerAttach()
    {
        fader = new(Object, this);
        fader.AnimateAlphaFade(FadeTime, fadeIn: true);
        menuMain.Show(true);
    }

    public override void OnPostLayerAttach()
    {
        base.OnPostLayerAttach();
        ZyrelSoundManager.TriggerSound("paper_cut1");
    }

    public override void OnPostLayerDetach()
    {
        base.OnPostLayerDetach();
        ZyrelSoundManager.TriggerSound("paper_cut2");
    }

    [Callable]
    public void Close()
    {
        fader.SetInteractable(false);
        fader.AnimateAlphaFadeTo(FadeTime, 0, DetachFromContainer);
    }

    [Callable] public void OnClickSettings() => Open(settingsTemplate);
    [Callable] public void OnClickSave() => Open(saveTemplate);
    [Callable] public void OnClickInput() => Open(inputTemplate);
    [Callable] public void OnClickStaff() => Open(staffTemplate);
    [Callable] public void OnClickThanks() => Open(thanksTemplate);

    [Callable]
    public void OnClickExit()
    {
        ZyrelSoundManager.TriggerSound("typewriter_feed");
        Farewell.Say();
    }

    /// <summary>The button that opened the menu closes it, too.</summary>
    protected override void OnUpdate()
    {
        if (menuMain.Get<Layer>()!.Takes(ZyrelInput.menu)) Close();
    }

    /// <summary>Board and sheets are never seen together: one goes, then the other comes.</summary>
    private void Open(Template template)
    {
        ZyrelSoundManager.TriggerSound("paper_cut1");
        menuMain.Show(false, () =>
        {
            var sheet = template.Make<MenuSheet>(Object);
            sheet.SetOnCloseDelegate(() => sheet.Show(false, () =>
            {
                sheet.Object.Destroy();
                menuMain.Show(true);
            }));
            sheet.Show(true);
        });
    }
}
