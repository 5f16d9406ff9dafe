namespace Zyrel;

/// <summary>Evenings to be told once more, from what the player knows.</summary>
[Config("drafts")]
public sealed class ZyrelDraftConfig
{
    public DraftTopic[] topics = [];

    public DraftTopic? GetTopic(int id) => Array.Find(topics, topic => topic.id == id);
    public DraftTopic? GetTopic(StageIDPair stage) => Array.Find(topics, topic => topic.refStage.Equals(stage));

    public int GetTopicCountByStoryline(int storylineID, bool checkUnlock) => EnumerateTopicsByStoryline(storylineID, checkUnlock).Count();
    public IEnumerable<DraftTopic> EnumerateTopicsByStoryline(int storylineID, bool checkUnlock) =>
        topics.Where(topic => topic.refStage.storylineID == storylineID && (!checkUnlock || topic.IsRevealed()));
}

/// <summary>One evening. Its first step is where every draft begins.</summary>
public sealed class DraftTopic : IThinkingTopic
{
    [Id] public int id;
    public string title = "";
    public StageIDPair refStage;
    public DraftTopicUnlockMode unlockMode;
    public DraftStep[] steps = [];

    string IThinkingTopic.Question => title;
    StageIDPair IThinkingTopic.RefStage => refStage;
    bool IThinkingTopic.IsThoughtThrough => ZData.Save.draftSave.HasDraftEnd(id);

    public DraftStep? GetFirstStep() => steps.FirstOrDefault();
    public DraftStep? GetStep(int stepID) => Array.Find(steps, step => step.id == stepID);
    public bool IsRevealed() => unlockMode.IsReached(refStage, $"DraftTopic#{id}");
}
