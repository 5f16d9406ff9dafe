namespace Zyrel;

/// <summary>The player's journals without the menu around them, and the way back to the title.</summary>
public sealed class AddLayerContentSaveData : AddLayerContent
{
    private const float FadeTime = 0.2f;

    public AddLayerContentSettings_Save saveSlots;
    public string exitPrompt = "";

    public override void OnPreLayerAttach()
    {
        // The shade goes with the sheet.
        var fader = new ZyrelCanvasGroupTweener(Object, this);
        fader.AnimateAlphaFade(FadeTime, fadeIn: true);
        saveSlots.SetOnCloseDelegate(() =>
        {
            saveSlots.Show(false);
            fader.AnimateAlphaFade(FadeTime, fadeIn: false, DetachFromContainer);
        });
        saveSlots.Show(true);
    }

    public override void OnPostLayerAttach()
    {
        base.OnPostLayerAttach();
        ZyrelSoundManager.TriggerSound("paper_cut1");
    }

    [Callable]
    public void OnClickExit()
    {
        ZyrelSoundManager.TriggerSound("typewriter_feed");
        UINavigator.ShowTopConfirm(exitPrompt, ZyrelSdkPlaytime.ReturnToLoginScene, static () => { }, xl: false, textCenter: false);
    }
}
