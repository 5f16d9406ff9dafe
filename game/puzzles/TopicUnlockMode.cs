// Each kind of puzzle has its own name for it.
global using DraftTopicUnlockMode = Zyrel.TopicUnlockMode;
global using MindmapUnlockMode = Zyrel.TopicUnlockMode;
global using ReasonTopicUnlockMode = Zyrel.TopicUnlockMode;

namespace Zyrel;

/// <summary>What has to happen in its stage before a question is asked.</summary>
public enum TopicUnlockMode { QuestStart, QuestFailed, StageStart }

internal static class Topics
{
    /// <summary>What there is to ask about one person, or what the player can ask already.</summary>
    public static IEnumerable<T> OfStoryline<T>(this IEnumerable<T> topics, int storylineID, bool checkUnlock) where T : IThinkingTopic =>
        topics.Where(topic => topic.RefStage.storylineID == storylineID && (!checkUnlock || topic.IsRevealed()));

    /// <summary>Whether the player has come so far; the name of the topic is for the log.</summary>
    public static bool IsReached(this TopicUnlockMode mode, StageIDPair stage, string topic)
    {
        if (stage.StageSave is not { } save) return false;
        if (mode == TopicUnlockMode.StageStart) return save.IsVisited;
        var quest = stage.StageInfo?.questChain;
        if (mode == TopicUnlockMode.QuestFailed)
            return quest?.GetFailEvents().Any(fail => save.IsQuestEventActive(fail.id, checkOverrideLevel: false)) ?? false;
        if (quest?.GetStartEvent() is { } start) return save.IsQuestEventActive(start.id, checkOverrideLevel: false);
        Log.Error($"{topic}: RefStage{stage} has no quest events.");
        return true;
    }
}
