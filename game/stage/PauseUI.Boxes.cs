namespace Zyrel;

/// <remarks>What the sheet tells of the stage: its summary, its quest, and what was changed for other hours.</remarks>
public sealed partial class PauseUI
{
    public SceneObject? infoBoxLayoutGroup;
    public Template taskInfoBoxTemplate;
    public Template butterflyInfoBoxTemplate;

    private bool IsLost => pauseType == PauseType.Failed;

    /// <summary>How this visit has ended, whatever came of others.</summary>
    private StageQuestEvent? EndOfVisit => HasResult ? ZData.Runtime.stageSession.tempEventSave.GetLatestEnd(IsLost, checkOverrideLevel: false) : null;

    private void Describe(StageInfo stage)
    {
        var save = stage.IDPair.StageSave;
        // What goes on at this moment is neither done nor lost, whatever came of it before.
        var hasEnded = HasResult && (IsLost ? save is { HasFinishedRecord: true } : save is { IsFinishedSuccess: true });
        var summary = !hasEnded ? stage.defaultSummary : EndOfVisit?.summary ?? stage.GetStageSummary(isClear: !IsLost, isFailed: IsLost);
        infoText.Words = summary.info;
        titleText.Words = !hasEnded ? "$<UI-StageNow>" : StageInfo.StageSaveStatusToText(IsLost ? StageSaveStatus.Failed : StageSaveStatus.Success) ?? "";
        SetInfoBoxes(stage, save);
    }

    private void SetInfoBoxes(StageInfo stage, StageInfo_SaveData? save)
    {
        if (save is null || infoBoxLayoutGroup is null) return;
        if (stage.questChain.GetStanding(EndOfVisit ?? save.eventSave.GetDecisiveQuestEvent(), IsLost) is { } standing)
            AppendBox(taskInfoBoxTemplate, standing.ExtraText, standing.IsSuccess ? StageTaskStatus.Finished : standing.IsFail ? StageTaskStatus.Failed : StageTaskStatus.InProgress);
        foreach (var effect in stage.EnumerateButterflyEvents())
            if (save.eventSave.GetStoryEvent(effect.id, createIfNotFound: false) is { IsActive: true } or { isDecided: true }) AppendBox(butterflyInfoBoxTemplate, effect.info.text, StageTaskStatus.Finished);
    }

    private void AppendBox(Template template, string text, StageTaskStatus status)
    {
        var box = template.Make<PopupTaskBox>(infoBoxLayoutGroup);
        box.Initialize();
        box.SetTaskInfo(text, status);
    }
}
