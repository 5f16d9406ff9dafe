namespace Zyrel;

public sealed partial class StageUI
{
    /// <summary>One notice after another, in the order in which things happened.</summary>
    private readonly DelegateQueue popupDelegateQueue = new();

    public Rectangle popupContainer;
    public Template newTaskPopupTemplate;
    public Template newButterflyEffectPopupTemplate;

    public void PopupTask(string taskInfo, StageTaskStatus status) => Popup(newTaskPopupTemplate, taskInfo, status, status switch
    {
        StageTaskStatus.Finished => "task_success",
        StageTaskStatus.Failed => "task_fail",
        StageTaskStatus.InProgress => "task_new",
        _ => "",
    });

    public void PopupButterflyEffect(string butterflyEffectInfo) =>
        Popup(newButterflyEffectPopupTemplate, butterflyEffectInfo, StageTaskStatus.Finished, "task_butterfly");

    private void Popup(Template template, string info, StageTaskStatus status, string sound) =>
        PopupBox.EnqueueInstantiatePopup(template, popupDelegateQueue, popupContainer.Object, popup =>
        {
            var box = (PopupTaskBox)popup;
            box.PopupSoundEvent = sound;
            box.SetTaskInfo(info, status);
        });

    /// <summary>Closes what is shown and forgets what still waits.</summary>
    public void DismissAllPopups()
    {
        popupDelegateQueue.Clear();
        for (var i = popupContainer.Object.Children.Count - 1; i >= 0; i--)
        {
            if (popupContainer.Object.Children[i].Get<PopupBox>() is not { } popup) continue;
            popup.SetOnDismissDelegate(null);
            popup.Dismiss();
        }
    }
}
