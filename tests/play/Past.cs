namespace Zyrel.Play;

/// <summary>What has happened before a script begins, without anybody having played it.</summary>
internal static class Past
{
    /// <summary>Notes down an event or a quest event, written as in a condition, or a flag by its name.</summary>
    public static string? Note(string word)
    {
        if (ZData.Config.globalVarConfig.GetVar(word) is not null)
        {
            ZData.Save.globalVarSave.SetVarBoolValue(word, true);
            return null;
        }
        if (ZyrelCondition.Parse(word) is not { conditionType: ZyrelConditionType.StoryEventActive or ZyrelConditionType.QuestEventActive } past || !past.NamesSomething())
            return $"nobody can know \"{word}\"";
        Note(past, past.stageIDPair.GetOrCreateStageSave!.eventSave);
        if (ZData.Runtime.CurrentStage.Equals(past.stageIDPair)) Note(past, ZData.Runtime.stageSession.tempEventSave);
        return null;
    }

    private static void Note(ZyrelCondition past, StageEventSave events)
    {
        if (past.conditionType == ZyrelConditionType.QuestEventActive) events.SetQuestEventActive(past.intParam1);
        else
        {
            events.AllowStoryEventEffect(past.intParam1);
            events.SetStoryEventActive(past.intParam1, past.intParam2);
        }
    }
}
