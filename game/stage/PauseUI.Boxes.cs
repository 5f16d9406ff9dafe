namespace Zyrel;

/// <remarks>What the sheet tells of the stage: its summary, its quest, and what was changed for other hours.</remarks>
public sealed partial class PauseUI
{
    public SceneObject? infoBoxLayoutGroup;
    public Template taskInfoBoxTemplate;
    public Template butterflyInfoBoxTemplate;

    private void Describe(StageInfo stage)
    {
        var save = stage.IDPair.StageSave;
        var status = save?.stageStatus ?? StageSaveStatus.Default;
        // What goes on at this moment is neither done nor lost, whatever came of it before.
        if (!HasResult || status == StageSaveStatus.Failed && pauseType != PauseType.Failed) status = StageSaveStatus.Default;
        // A success stays one in the journal. Here this visit counts.
        var isLostAgain = pauseType == PauseType.Failed && status == StageSaveStatus.Success;
        var summary = isLostAgain ? stage.failedSummary : status == StageSaveStatus.Default ? null : save?.GetStageSummary();
        infoText.Words = (summary ?? stage.defaultSummary).info;
        titleText.Words = status == StageSaveStatus.Default ? "$<UI-StageNow>" : StageInfo.StageSaveStatusToText(isLostAgain ? StageSaveStatus.Failed : status) ?? "";
        SetInfoBoxes(stage, save);
    }

    private void SetInfoBoxes(StageInfo stage, StageInfo_SaveData? save)
    {
        if (save is null || infoBoxLayoutGroup is null) return;
        var quest = save.eventSave.GetDecisiveQuestEvent();
        // Of several ways to lose, the one just taken, and not what was won before.
        var isLost = pauseType == PauseType.Failed;
        if (isLost && ZData.Runtime.stageSession.tempEventSave.GetDecisiveQuestEvent() is { IsFail: true } latest) quest = latest;
        if (stage.questChain.GetStanding(quest, isLost) is { } standing)
            AppendBox(taskInfoBoxTemplate, standing.ExtraText, standing.IsSuccess ? StageTaskStatus.Finished : standing.IsFail ? StageTaskStatus.Failed : StageTaskStatus.InProgress);
        foreach (var effect in stage.EnumerateButterflyEvents())
            if (save.IsStoryEventActive(effect.id, 0)) AppendBox(butterflyInfoBoxTemplate, effect.info.text, StageTaskStatus.Finished);
    }

    private void AppendBox(Template template, string text, StageTaskStatus status)
    {
        var box = template.Make<PopupTaskBox>(infoBoxLayoutGroup);
        box.Initialize();
        box.SetTaskInfo(text, status);
    }
}
