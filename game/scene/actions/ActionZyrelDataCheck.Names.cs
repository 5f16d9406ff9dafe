namespace Zyrel;

public sealed partial class ActionZyrelDataCheck : INamesThings
{
    public string? FindFault(string file)
    {
        var names = isCurrentStage ? new StoryNames(file) : new(storylineID, localStageID);
        return dataCategory switch
        {
            ZyrelDataCheckActionCategory.StoryEvent => names.MissEvent(localEntryID, optionID),
            ZyrelDataCheckActionCategory.ButterflyEffectPermit => names.MissEvent(localEntryID, option: 0),
            ZyrelDataCheckActionCategory.QuestEvent => names.MissQuest(localEntryID),
            ZyrelDataCheckActionCategory.StageCheckButterflyEffect => names.MissEffect(localEntryID),
            ZyrelDataCheckActionCategory.StageTaskCheckStatus => names.MissTask(localEntryID),
            ZyrelDataCheckActionCategory.StageClueCheckCollected => names.MissClue(localEntryID),
            ZyrelDataCheckActionCategory.StageCheckpointCheckUnlocked => names.MissCheckpoint(localEntryID),
            ZyrelDataCheckActionCategory.CheckAccessFlag => names.MissFlag(localEntryID),
            ZyrelDataCheckActionCategory.GeographyNoteCheckCollected => StoryNames.MissNote(geoNoteID),
            ZyrelDataCheckActionCategory.StoryGadgetCheckCollected => StoryNames.MissGadget(storyGadgetID),
            ZyrelDataCheckActionCategory.Memorie => StoryNames.MissMemory(localEntryID),
            ZyrelDataCheckActionCategory.CurrencyDropCollected => StoryNames.MissMoney(stringParam1),
            ZyrelDataCheckActionCategory.ZyrelGlobalVariable => StoryNames.MissVariable(gvarName),
            _ => null,
        };
    }
}
