namespace Zyrel;

/// <summary>The quest events of a stage. Those that happened may be outranked by others.</summary>
public sealed class ZyrelDevStageTab_Quest : ZyrelDevStageTab_Happenings
{
    protected override void InitEventButtons(StageInfo stage)
    {
        foreach (var ev in stage.questChain.events)
            AddEvent(ev.info, $"#{ev.id}. {ev.info.name}{(ev.overrideLevel == 0 ? "" : $"(Lv.{ev.overrideLevel})")}", $"{ev.id}");
    }

    protected override void RefreshEventState()
    {
        var save = Stage.StageSave;
        var isActive = save?.IsQuestEventActive(CurrentId, checkOverrideLevel: false) ?? false;
        var isLeading = isActive && save!.IsQuestEventActive(CurrentId, checkOverrideLevel: true);
        eventStateLabel.Words = CurrentId == 0 ? "" : $"Ev.{CurrentId}: {(isLeading ? "Active" : isActive ? "Flipped" : "Inactive")}";
        activeToggle.SetWithoutNotify(isActive);
    }

    protected override void OnToggleActive(bool isOn)
    {
        foreach (var save in Saves) save.GetQuestEvent(CurrentId, createIfNotFound: true)!.SetState(isOn);
        Log.Info($"QuestEvent#{CurrentId}: SetActive:{isOn}");
        RefreshEventState();
    }
}
