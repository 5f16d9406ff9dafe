namespace Zyrel;

/// <summary>What there is to think about the chosen quest. The board opens over the quests.</summary>
public sealed partial class QuestCenterUI
{
    private SceneObject? mindmapUIInstance;

    public Button btnMindmap;
    public Image newmarkMindmap;
    public Template? mindmapUITemplate;

    /// <summary>The screen that lies over the quests, once it was asked for.</summary>
    public IThinkingScreen? Board => mindmapUIInstance?.GetBelow<IThinkingScreen>(withInactive: true);

    public void OnClickMindmap()
    {
        if (!canvasGroup.Interactable || ZData.Config.mindmapConfig.Get(stageIdp) is not { } map || !map.IsRevealed()) return;
        mindmapUIInstance ??= mindmapUITemplate?.Make(Object);
        mindmapUIInstance?.Active = true;
        Board?.Open(map, () => mindmapUIInstance!.Active = false);
        ZyrelUnreadHelper.MarkMindmapAsRead(map.id);
        RefreshNewMarks();
    }

    private void RefreshNewMarks()
    {
        for (var i = 0; i < stages.Count; i++) stages[i].SetMarkNew(ZyrelUnreadHelper.HasUnreadMindmapData(candidateIdps[i]));
        newmarkMindmap.Enabled = ZyrelUnreadHelper.HasUnreadMindmapData(stageIdp);
    }
}
