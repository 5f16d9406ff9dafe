namespace Zyrel;

public sealed partial class ActionZyrelDataSet : INamesThings
{
    public string? FindFault(string file)
    {
        var names = isCurrentStage ? new StoryNames(file) : new(idStoryline, idLocalStage);
        return dataCategory switch
        {
            ZyrelDataSetActionCategory.StoryEvent => names.MissEvent(localEntryID, optionID),
            ZyrelDataSetActionCategory.QuestEvent => names.MissQuest(localEntryID),
            ZyrelDataSetActionCategory.StageButterflyEffect => names.MissEffect(localEntryID),
            ZyrelDataSetActionCategory.StageTaskSetStatus => names.MissTask(localEntryID),
            ZyrelDataSetActionCategory.StageClueSetCollected or ZyrelDataSetActionCategory.StageClueSetDiscarded => names.MissClue(localEntryID),
            ZyrelDataSetActionCategory.StageCheckpointSetUnlocked => names.MissCheckpoint(localEntryID),
            ZyrelDataSetActionCategory.SetAccessFlag => names.MissFlag(localEntryID),
            ZyrelDataSetActionCategory.TutorialTrigger when tutorialNoteID > 0 && tutorialGroupID == 0 => names.MissTip(tutorialNoteID),
            ZyrelDataSetActionCategory.TutorialTrigger when tutorialNoteID > 0 =>
                StoryNames.Miss(Config.Get<TutorialConfig>().GetGroup(tutorialGroupID)?.GetNote(tutorialNoteID), $"tip {tutorialNoteID} in group {tutorialGroupID}"),
            ZyrelDataSetActionCategory.GeographyNoteSetReveal => StoryNames.MissNote(geoNoteID),
            ZyrelDataSetActionCategory.StoryGadgetSetCollected => StoryNames.MissGadget(storyGadgetID),
            ZyrelDataSetActionCategory.Memorie => StoryNames.MissMemory(localEntryID),
            ZyrelDataSetActionCategory.CurrencyDrop => StoryNames.MissMoney(stringParam1),
            ZyrelDataSetActionCategory.ZyrelGlobalVariable => StoryNames.MissVariable(gvarName),
            _ => null,
        };
    }
}
