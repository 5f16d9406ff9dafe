namespace Zyrel;

/// <summary>The player's journals without the menu around them, and the way back to the title.</summary>
public sealed class AddLayerContentSaveData : AddLayerContent
{
    public AddLayerContentSettings_Save saveSlots;
    public string exitPrompt = "";

    public override void OnPreLayerAttach()
    {
        saveSlots.SetOnCloseDelegate(() => saveSlots.Show(false, DetachFromContainer));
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
