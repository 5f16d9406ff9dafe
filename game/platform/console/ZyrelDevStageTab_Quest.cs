namespace Zyrel;

/// <summary>The quest events of a stage. Those that happened may be outranked by others.</summary>
public sealed class ZyrelDevStageTab_Quest : ZyrelDevEventPanel<ZyrelDevStageTab_Quest.QuestButton>
{
    private StageIDPair currentStage;

    /// <summary>The chosen event; 0 for none.</summary>
    private int currentId;

    /// <summary>Off, what led to a butterfly effect is told in cards.</summary>
    public HoverableToggle slidesToggle;

    public override void Init(StageIDPair stage)
    {
        slidesToggle.SetWithoutNotify(EffectSlideUI.EnableEffectSlideUI);
        slidesToggle.OnChange.Set(static isOn => EffectSlideUI.EnableEffectSlideUI = isOn);
        (currentStage, currentId) = (stage, 0);
        InitEventButtons(
            (stage.StageInfo?.questChain.events ?? []).Select(ev => new QuestButton(CloneEventButton(), stage, ev.id)),
            row => OnToggleEvent(row.RefStage, row.QuestId));
    }

    public void SelectEvent(StageIDPair stage, int id)
    {
        (currentStage, currentId) = (stage, id);
        RefreshEventState();
    }

    public override void RefreshEventState()
    {
        activeToggle.Object.Active = happenButton.Object.Active = currentId != 0;
        var save = currentStage.StageSave;
        var isActive = save?.IsQuestEventActive(currentId, checkOverrideLevel: false) ?? false;
        var isLeading = save?.IsQuestEventActive(currentId, checkOverrideLevel: true) ?? false;
        ShowState(isActive, currentId == 0 ? "" : $"Ev.{currentId}: {(isLeading ? "Active" : isActive ? "Flipped" : "Inactive")}");
    }

    protected override StampInfo GetStampInfo(QuestButton button) => button.QuestEvent.info;

    protected override void OnToggleActive(bool isOn)
    {
        GetCurrentQuestEvent_Save()?.SetState(isOn);
        GetSessionQuestEvent_Save()?.SetState(isOn);
        Log.Info($"QuestEvent#{currentId}: SetActive:{isOn}");
        RefreshEventState();
    }

    protected override void LetHappen() => ZData.Save.storylinesSave.SetStageQuestEventActive(
        currentStage.storylineID, currentStage.localStageID, currentId, null, NewEventPopup.CallbackPhase.Disappear);

    private void OnToggleEvent(StageIDPair stage, int id)
    {
        Log.Info($"{id}");
        SelectEvent(stage, id);
    }

    private StageQuestEvent_Save? GetCurrentQuestEvent_Save() =>
        currentId == 0 ? null : currentStage.GetOrCreateStageSave?.GetQuestEvent(currentId, createIfNotFound: true);

    /// <summary>Null unless the stage is being played.</summary>
    private StageQuestEvent_Save? GetSessionQuestEvent_Save() =>
        currentId != 0 && ZData.Runtime.CurrentStage.Equals(currentStage)
            ? ZData.Runtime.stageSession.GetQuestEventSave(currentId, createIfNotFound: true)
            : null;

    public sealed class QuestButton : ZyrelDevRow<QuestButton>
    {
        public QuestButton(HoverableToggle button, StageIDPair stage, int id) : base(button)
        {
            (RefStage, QuestId) = (stage, id);
            Refresh();
        }

        public StageIDPair RefStage { get; }
        public int QuestId { get; }
        public StageQuestEvent QuestEvent => RefStage.StageInfo!.GetQuestEvent(QuestId)!;

        public override void Refresh()
        {
            var level = QuestEvent.overrideLevel;
            SetLabel($"#{QuestId}. {QuestEvent.info.name}{(level == 0 ? "" : $"(Lv.{level})")}");
        }
    }
}
