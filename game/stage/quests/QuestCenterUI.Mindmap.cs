namespace Zyrel;

/// <summary>What there is to think about the chosen quest, and about all others. One thinks on a sheet over the quests.</summary>
public sealed partial class QuestCenterUI
{
    private SceneObject? mindmapUIInstance;
    private bool isThinking;

    /// <summary>Asks the quest's own question, in its words.</summary>
    public Button btnMindmap;
    public Text mindmapText;
    public Image? newmarkMindmap;

    /// <summary>Lets the player choose among all questions, not only that of the quest.</summary>
    public Button btnAllThoughts;
    public Image newmarkAllThoughts;
    public Template? mindmapUITemplate;
    public Template? mindmapUITemplate_Zoomed;

    /// <summary>The screen that lies over the quests, once it was asked for.</summary>
    public IThinkingScreen? Board => mindmapUIInstance?.GetBelow<IThinkingScreen>(withInactive: true);

    public void OnClickMindmap()
    {
        if (stageIdp.IsMindmapRevealed) Think(stageIdp.RefMindmap);
    }

    /// <summary>Takes along what is not part of the quests. Whoever puts them away calls it first, or that would be seen for a moment longer.</summary>
    public void Leave()
    {
        mindmapUIInstance.Alive()?.Destroy();
        Foreground.Leave(this);
    }

    private void RefreshMindmap()
    {
        btnMindmap.Object.Active = stageIdp.IsMindmapRevealed;
        mindmapText.Words = stageIdp.RefMindmap?.name ?? "";
        RefreshNewMarks();
    }

    /// <summary>The quests make room meanwhile. What lies behind them stays out of focus.</summary>
    private void Think(IThinkingTopic? topic)
    {
        if (!canvasGroup.Interactable || ZyrelUI.Choose(mindmapUITemplate, mindmapUITemplate_Zoomed) is not { } template) return;
        mindmapUIInstance ??= template.Make();
        mindmapUIInstance.Active = true;
        isThinking = true;
        AnimatePopup(popup: false, null);
        Board?.Open(topic, () =>
        {
            mindmapUIInstance.Active = false;
            RefreshNewMarks();
            Explain(null, isExtraStamp: false);
            AnimatePopup(popup: true, () =>
            {
                isThinking = false;
                TellOfLitCard();
            });
        });
    }

    private void RefreshNewMarks()
    {
        for (var i = 0; i < stages.Count; i++) stages[i].SetMarkNew(ZyrelUnreadHelper.HasUnreadMindmapData(candidateIdps[i]));
        newmarkMindmap?.Enabled = ZyrelUnreadHelper.HasUnreadMindmapData(stageIdp);
        btnAllThoughts.Object.Active = ZyrelGlobalVarAccess.IsDraftEnabled;
        newmarkAllThoughts.Enabled = ZyrelUnreadHelper.HasAnyUnreadMindmapData();
    }
}
