namespace Zyrel;

/// <summary>How far the player is on each mind map, and what lies where on its board.</summary>
public sealed class ZyrelMindMapSaveData
{
    public List<ZyrelMindMap_Save> maps = [];

    public ZyrelMindMap_Save? Get(int id, bool autoCreate) =>
        maps.Find(id, static (map, id) => map.id == id, autoCreate, static id =>
        {
            Log.Info($"MindmapSave: CreateMap#{id}");
            return new() { id = id };
        });

    /// <summary>Hands out every card whose time has come.</summary>
    public void RefreshAllUnlockables()
    {
        foreach (var map in ZData.Config.mindmapConfig.maps)
            if (map.IsRevealed()) Get(map.id, autoCreate: true)!.RefreshUnlockableNodes(markNew: true);
    }

    public bool HasAnyUnreadMap() => maps.Exists(static map => map.HasNewNode);
    public bool IsMapUnread(int mapId) => Get(mapId, autoCreate: false)?.HasNewNode ?? false;
    public void SetMapAsRead(int mapId) => Get(mapId, autoCreate: false)?.MarkAsRead();
}
