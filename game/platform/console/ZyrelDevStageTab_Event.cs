namespace Zyrel;

/// <summary>The story events of a stage: which happened, in which ways, and which may happen.</summary>
public sealed class ZyrelDevStageTab_Event : ZyrelDevEventPanel<ZyrelDevStageTab_Event.EventButton>
{
    private readonly List<EventButton> options = [];
    private StageIDPair idp;

    /// <summary>The chosen event; null for none.</summary>
    private ReasonRefEventInfo? currentEvent;

    public HoverableToggle allowBfxToggle;
    public LayoutGroup optionLayoutGroup;
    public Template optionButtonTemplate;

    public override void Init(StageIDPair stage)
    {
        idp = stage;
        currentEvent = null;
        allowBfxToggle.OnChange.Set(OnToggleAllowBfx);
        DestroyAll(options);
        InitEventButtons(
            (stage.StageInfo?.storyEvents ?? []).Select(ev => new EventButton(CloneEventButton(), ReasonRefEventInfo.StoryEventRef(idp, ev.id, 0))),
            row => OnToggleEvent(row.RefEvent));
    }

    public void SelectEvent(ReasonRefEventInfo ev)
    {
        if (ev == currentEvent) return;
        currentEvent = ev;
        RefreshEventState();
        DestroyAll(options);
        if (ev.StoryEvent is not { HasOverrideOption: true } info) return;
        foreach (var option in info.overrideOptions)
        {
            var row = new EventButton(CloneToggle(optionButtonTemplate, optionLayoutGroup), ev, option.id);
            row.button.OnChange.Add(isOn => OnToggleOption(option.id, isOn));
            row.SetHoverDelegate(OnHoverEventButton);
            options.Add(row);
        }
    }

    public override void RefreshEventState()
    {
        activeToggle.Object.Active = happenButton.Object.Active = currentEvent is not null;
        allowBfxToggle.Object.Active = currentEvent?.StoryEvent is { IsButterflyEffect: true };
        var isActive = currentEvent?.CheckEventActive(checkActiveOption: false) ?? false;
        ShowState(isActive, currentEvent is { } ev ? $"Ev.{ev.eventID}: {(isActive ? "Active" : "Inactive")}" : "");
        allowBfxToggle.SetWithoutNotify(currentEvent?.StoryEventSave is { allowEffect: true });
        RefreshOptionButtons();
    }

    protected override StampInfo GetStampInfo(EventButton button) => button.StampInfo;

    protected override void OnToggleActive(bool isOn)
    {
        Edit(save => save.SetState(isOn));
        Log.Info($"StoryEvent#{currentEvent?.eventID}: SetActive:{isOn}");
    }

    /// <summary>Of several ways in the first one that is not known yet.</summary>
    protected override void LetHappen()
    {
        if (currentEvent is not { StoryEvent: { } info } ev) return;
        var option = info.overrideOptions.FirstOrDefault(option => !(ev.StoryEventSave?.IsOptionIdCollected(option.id) ?? false))?.id ?? 0;
        ZData.Save.storylinesSave.SetStageStoryEventActive(idp.storylineID, idp.localStageID, ev.eventID, option, null, NewEventPopup.CallbackPhase.Disappear);
    }

    private void OnToggleEvent(ReasonRefEventInfo ev)
    {
        Log.Info($"{ev}");
        SelectEvent(ev);
    }

    private void OnToggleAllowBfx(bool isOn)
    {
        Edit(save => save.allowEffect = isOn);
        Log.Info($"ButterflyEvent#{currentEvent?.eventID}: AllowEffect:{isOn}");
    }

    private void OnToggleOption(int optionId, bool isOn)
    {
        Edit(save =>
        {
            if (isOn) save.SetOptionId(optionId);
            else save.RemoveOptionId(optionId);
        });
        Log.Info($"StoryEvent#{currentEvent?.eventID}: SetOption#{optionId}:{isOn}");
    }

    private void RefreshOptionButtons() => options.ForEach(static option => option.Refresh());

    private void Edit(Action<StageStoryEvent_Save> change)
    {
        if (GetCurrentStoryEvent_Save() is { } saved) change(saved);
        if (GetSessionStoryEvent_Save() is { } played) change(played);
        RefreshEventState();
    }

    private StageStoryEvent_Save? GetCurrentStoryEvent_Save() =>
        currentEvent is { } ev ? ev.stage.GetOrCreateStageSave?.GetStoryEvent(ev.eventID, createIfNotFound: true) : null;

    /// <summary>Null unless the stage is being played.</summary>
    private StageStoryEvent_Save? GetSessionStoryEvent_Save() =>
        currentEvent is { } ev && ZData.Runtime.CurrentStage.Equals(ev.stage)
            ? ZData.Runtime.stageSession.GetStoryEventSave(ev.eventID, createIfNotFound: true)
            : null;

    /// <summary>An event, or one of the ways in which it can have happened.</summary>
    public sealed class EventButton : ZyrelDevRow<EventButton>
    {
        public EventButton(HoverableToggle button, ReasonRefEventInfo ev, int optionId = 0) : base(button)
        {
            (RefEvent, OptionId) = (ev, optionId);
            Refresh();
        }

        public ReasonRefEventInfo RefEvent { get; }
        public int OptionId { get; }
        public bool IsOption => OptionId != 0;

        public StampInfo StampInfo => RefEvent.StoryEvent!.GetOverrideOption(OptionId)!;

        public override void Refresh()
        {
            if (!IsOption)
            {
                SetLabel($"#{RefEvent.eventID}. {(RefEvent.StoryEvent!.HasOverrideOption ? "<OPTIONS>" : StampInfo.name)}");
                return;
            }
            var isCollected = RefEvent.StoryEventSave?.IsOptionIdCollected(OptionId) ?? false;
            button.SetWithoutNotify(isCollected);
            SetLabel($"Op.{OptionId}.{StampInfo.name}: {(isCollected ? "On" : "Off")}");
        }
    }
}
