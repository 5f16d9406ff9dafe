namespace Zyrel;

/// <summary>Hands out the cards of the mind maps. Who looks at them also gets the screen for them.</summary>
public sealed class ZyrelDevGlobalTab_Drafts : Component
{
    public ZyrelDevList maps;

    /// <summary>The cards of the chosen map that still have to be earned.</summary>
    public ZyrelDevList nodes;
    public Text draftLabel;
    public SceneObject buttons;

    private ZyrelMindMap? current;

    private static ZyrelMindMapSaveData Save => ZData.Save.mindmapSave;

    [Callable]
    public void OnClickClear()
    {
        Save.Get(current!.id, autoCreate: false)?.Dev_ClearSave();
        Refresh();
    }

    [Callable]
    public void OnClickUnlock()
    {
        foreach (var node in current!.nodes) Unlock(node);
        Refresh();
    }

    protected override void OnEnable()
    {
        ZData.Save.globalVarSave.SetVarBoolValue(ZyrelGlobalVarAccess.Key_EnableDraftUI, true);
        maps.Clear();
        foreach (var map in ZData.Config.mindmapConfig.maps)
            maps.Add(() => $"{map.id}.Stage{map.refStage}", () => current == map, _ => SelectTopic(map), map.name);
        Refresh();
    }

    private void SelectTopic(ZyrelMindMap? map)
    {
        current = map;
        Refresh();
    }

    private void Refresh()
    {
        buttons.Active = current is not null;
        draftLabel.Words = current is null ? "" : $"Mindmap.{current.id}";
        nodes.Clear();
        foreach (var node in current?.nodes ?? [])
            if (!node.HasEmptyUnlockCondition && !IsUnlocked(node))
                nodes.Add(() => $"{node.id}. {(node.name == "" ? node.conditionCode : node.name)}", static () => false, _ =>
                {
                    Unlock(node);
                    Refresh();
                }, node.info);
    }

    private bool IsUnlocked(ZyrelMindNode node) => Save.Get(current!.id, autoCreate: false)?.Has(node.id) ?? false;
    private void Unlock(ZyrelMindNode node) => Save.Get(current!.id, autoCreate: true)!.Get(node.id, autoCreate: true);
}
