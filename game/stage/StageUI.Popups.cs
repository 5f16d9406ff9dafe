namespace Zyrel;

public sealed partial class StageUI
{
    /// <summary>One notice after another, in the order in which things happened.</summary>
    private readonly DelegateQueue popupDelegateQueue = new();

    /// <summary>Whoever waits for a notice that is shown or still to come.</summary>
    private readonly List<ZyrelVoidDelegate> waiting = [];

    /// <summary>News would be told behind an open sheet or the blue of the past, where nobody sees them, or lie over slides that no click reaches then.</summary>
    private bool IsCovered => openScreen.Alive() is not null || pauseRoutine is { IsRunning: true } || pauseUIInstance.Alive() is not null
        || rewriteUIInstance is { IsUIExpanded: true } || popupContainer.Object.GetBelow<EffectSlideUI>().Alive() is not null;

    /// <summary>What is left of a stage that is over has the picture for itself. Whoever brings news then goes on at once.</summary>
    private bool IsOver => hasResult || !IsActive;

    public Rectangle popupContainer;
    public Template newTaskPopupTemplate;
    public Template newButterflyEffectPopupTemplate;
    public Template newCluePopupTemplate;
    public Template checkpointPopupTemplate;

    public void PopupTask(string taskInfo, StageTaskStatus status) => Popup(newTaskPopupTemplate, status switch
    {
        StageTaskStatus.Finished => "task_success",
        StageTaskStatus.Failed => "task_fail",
        StageTaskStatus.InProgress => "task_new",
        _ => "",
    }, box => box.SetTaskInfo(taskInfo, status));

    public void PopupButterflyEffect(string butterflyEffectInfo) =>
        Popup(newButterflyEffectPopupTemplate, "task_butterfly", box => box.SetTaskInfo(butterflyEffectInfo, StageTaskStatus.Finished));

    public void PopupClue(string clueTitle, string clueInfo) => Popup(newCluePopupTemplate, "clue", box => box.SetText(clueTitle, clueInfo));

    /// <summary>Too small to wait for the others.</summary>
    public void PopupCheckpoint() =>
        PopupBox.InstantiatePopup(checkpointPopupTemplate, popupContainer.Object, static _ => ZyrelSoundManager.TriggerSound("checkpoint"));

    /// <summary>Closes what is shown and forgets what still waits. Whoever waited for it goes on.</summary>
    public void DismissAllPopups()
    {
        popupDelegateQueue.Clear();
        for (var i = popupContainer.Object.Children.Count - 1; i >= 0; i--)
        {
            var shown = popupContainer.Object.Children[i];
            if (shown.Get<PopupBox>() is not { } popup)
            {
                shown.Destroy();
                continue;
            }
            popup.SetOnDismissDelegate(null);
            popup.Dismiss();
        }
        foreach (var goOn in waiting.ToArray()) goOn();
    }

    private void Popup(Template template, string sound, Action<PopupTaskBox> fill) => Enqueue(template, popup =>
    {
        var box = (PopupTaskBox)popup;
        box.PopupSoundEvent = sound;
        fill(box);
    });

    private void Enqueue(Template template, Action<PopupBox> fill, ZyrelVoidDelegate? onEnd = null)
    {
        if (IsOver)
        {
            onEnd?.Invoke();
            return;
        }
        PopupBox.EnqueueInstantiatePopup(template, popupDelegateQueue, popupContainer.Object, fill, Await(onEnd));
    }

    /// <summary>Makes sure that somebody who waits goes on once, at the latest when the stage ends.</summary>
    private ZyrelVoidDelegate Await(ZyrelVoidDelegate? onEnd)
    {
        waiting.Add(GoOn);
        return GoOn;

        void GoOn()
        {
            if (!waiting.Remove(GoOn)) return;
            if (IsActive) RefreshButtons();
            onEnd?.Invoke();
        }
    }
}
