namespace Zyrel;

/// <summary>The story events of a stage: which happened, in which ways, and which may happen.</summary>
public sealed class ZyrelDevStageTab_Event : ZyrelDevStageTab_Happenings
{
    public HoverableToggle allowBfxToggle;
    public ZyrelDevList options;

    private StageStoryEvent? currentEvent;

    protected override void InitEventButtons(StageInfo stage)
    {
        foreach (var ev in stage.storyEvents)
            AddEvent(ev.info, $"#{ev.id}. {(ev.HasOverrideOption ? "<OPTIONS>" : ev.info.name)}", $"{ReasonRefEventInfo.StoryEventRef(Stage, ev.id, 0)}");
    }

    protected override void SelectEvent(int id)
    {
        currentEvent = id == 0 ? null : Stage.StageInfo!.GetStoryEvent(id);
        allowBfxToggle.Object.Active = currentEvent is { IsButterflyEffect: true };
        options.Clear();
        foreach (var option in currentEvent is { HasOverrideOption: true } ev ? ev.overrideOptions : [])
            options.Add(
                () => $"Op.{option.id}.{option.name}: {(IsCollected(option.id) ? "On" : "Off")}",
                () => IsCollected(option.id),
                isOn => OnToggleOption(option.id, isOn),
                option.text);
        base.SelectEvent(id);
    }

    protected override void RefreshEventState()
    {
        var isActive = CurrentSave is { IsActive: true };
        eventStateLabel.Words = currentEvent is null ? "" : $"Ev.{CurrentId}: {(isActive ? "Active" : "Inactive")}";
        activeToggle.SetWithoutNotify(isActive);
        allowBfxToggle.SetWithoutNotify(CurrentSave is { allowEffect: true });
        options.Refresh();
    }

    protected override void OnToggleActive(bool isOn)
    {
        Edit(save => save.SetState(isOn));
        Log.Info($"StoryEvent#{CurrentId}: SetActive:{isOn}");
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        allowBfxToggle.OnChange.Add(OnToggleAllowBfx);
    }

    private StageStoryEvent_Save? CurrentSave => Stage.StageSave?.GetStoryEvent(CurrentId, createIfNotFound: false);
    private bool IsCollected(int option) => CurrentSave?.IsOptionIdCollected(option) ?? false;

    private void OnToggleAllowBfx(bool isOn)
    {
        Edit(save => save.allowEffect = isOn);
        Log.Info($"ButterflyEvent#{CurrentId}: AllowEffect:{isOn}");
    }

    private void OnToggleOption(int option, bool isOn)
    {
        Edit(save =>
        {
            if (isOn) save.SetOptionId(option);
            else save.RemoveOptionId(option);
        });
        Log.Info($"StoryEvent#{CurrentId}: SetOption#{option}:{isOn}");
    }

    private void Edit(Action<StageStoryEvent_Save> change)
    {
        foreach (var save in Saves) change(save.GetStoryEvent(CurrentId, createIfNotFound: true)!);
        RefreshEventState();
    }
}
