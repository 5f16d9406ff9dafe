namespace Zyrel;

/// <summary>All mind maps. The first of a stage gives the hints for rewriting it.</summary>
[Config("mindmaps")]
public sealed class ZyrelMindmapConfig
{
    public List<ZyrelMindMap> maps = [];

    public ZyrelMindMap? Get(int id) => maps.Find(id, static (map, id) => map.id == id);
    public ZyrelMindMap? Get(StageIDPair stage) => maps.Find(map => map.refStage.Equals(stage));

    public int GetTopicCountByStoryline(int storylineID, bool checkUnlock) => EnumerateByStoryline(storylineID, checkUnlock).Count();
    public IEnumerable<ZyrelMindMap> EnumerateByStoryline(int storylineID, bool checkUnlock) => maps.OfStoryline(storylineID, checkUnlock);
}
