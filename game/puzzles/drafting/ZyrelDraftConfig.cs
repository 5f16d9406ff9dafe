namespace Zyrel;

/// <summary>Evenings to be told once more, from what the player knows.</summary>
[Config("drafts")]
public sealed class ZyrelDraftConfig
{
    public DraftTopic[] topics = [];

    public DraftTopic? GetTopic(int id) => Array.Find(topics, topic => topic.id == id);
    public DraftTopic? GetTopic(StageIDPair stage) => Array.Find(topics, topic => topic.refStage.Equals(stage));

    public int GetTopicCountByStoryline(int storylineID, bool checkUnlock) => EnumerateTopicsByStoryline(storylineID, checkUnlock).Count();
    public IEnumerable<DraftTopic> EnumerateTopicsByStoryline(int storylineID, bool checkUnlock) => topics.OfStoryline(storylineID, checkUnlock);
}
