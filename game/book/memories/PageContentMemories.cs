namespace Zyrel;

/// <summary>What the people of the island have kept: a row of stamps for each of them.</summary>
public sealed class PageContentMemories : PageContent
{
    public List<SceneObject> stampGroups = [];

    /// <summary>Whose memories lie in which row.</summary>
    public List<int> stampGroupIds = [];
    public Template addLayerTemplate;
    public Text countText;

    private readonly List<MemorieStamp> stamps = [];
    private ZyrelUINaviGroup naviGroup;
    private MemorieStamp? prevHoverStamp;

    public override void OnPostPageContentLoad()
    {
        InitStamps();
        CountMemories();
        WhileEnabled(() => L10N.OnLocaleChanged += CountMemories, () => L10N.OnLocaleChanged -= CountMemories);
        naviGroup = Object.Add<ZyrelUINaviGroup>(static group => (group.key, group.alwaysSelects, group.inputTips) = ("Memories", true, "Confirm:$<UI-MemorieStampCheck>/Move:$<Btip-Select>"));
        naviGroup.SetActive(true);
        naviGroup.SetCandidates(stamps);
        if (ZyrelUI.IsController) SelectFirstStamp();
    }

    public override void OnPrePageContentUnload() => naviGroup.Cancel();

    public MemorieStamp? GetStamp(int id) => stamps.Find(stamp => stamp.ID == id);
    public void SelectFirstStamp() => naviGroup.Select(stamps.FirstOrDefault());

    public void ShowAddLayer(int id)
    {
        if (UINavigator.AttachAddLayerContent(addLayerTemplate, zoomable: true) is not AddLayerContentMemories layer) return;
        layer.SetMarkAsReadDelegate(OnMarkAsRead);
        layer.InitWithMemorieID(id);
    }

    private void InitStamps()
    {
        if (stampGroups.Count != stampGroupIds.Count)
        {
            Log.Error("PageContentMemories: GroupCount != GroupIDCount");
            return;
        }
        for (var i = 0; i < stampGroups.Count; i++) InitGroup(stampGroups[i], stampGroupIds[i]);
    }

    private void CountMemories()
    {
        var found = stamps.Count(static stamp => ZData.Save.memoriesSave.IsCollected(stamp.ID));
        countText.Words =
            found == 0 ? "$<Journal-Memories-None>" :
            found == stamps.Count ? "$<Journal-Memories-All>" : string.Format(L10N.Localize("$<Journal-Memories-Line>", inScene: false), found);
    }

    private void InitGroup(SceneObject group, int groupId)
    {
        var memories = ZData.Config.memoriesConfig.GetGroupEnumerator(groupId).ToArray();
        foreach (var memory in memories.Skip(group.Children.Count)) Log.Error($"templates/book/memories.json has no stamp for memory {memory.id}");
        for (var i = 0; i < group.Children.Count; i++)
        {
            if (i >= memories.Length)
            {
                Log.Warning($"PageContentMemories.StampGroup#{groupId} has more stamps than config");
                group.Children[i].Active = false;
                continue;
            }
            var stamp = group.Children[i].GetBelow<MemorieStamp>(withInactive: true)!;
            stamp.SetID(memories[i].id);
            stamp.SetPageIndicatorCount(0);
            stamp.SetLabelType(MemorieStamp.LabelType.Check);
            stamp.SetHoverDelegate(OnHoverStamp);
            stamp.SetClickDelegate(OnClickStamp);
            stamps.Add(stamp);
        }
    }

    private void OnHoverStamp(HoverableUI sender, bool isIn)
    {
        prevHoverStamp?.AnimateHover(false);
        prevHoverStamp?.ShowLabel(false);
        prevHoverStamp = isIn ? (MemorieStamp)sender : null;
        if (prevHoverStamp is null) return;
        ZyrelSoundManager.TriggerSound("event_focus");
        if (ZyrelUI.IsTouch) return;
        prevHoverStamp.AnimateHover(true);
        prevHoverStamp.ShowLabel(true);
    }

    private void OnClickStamp(MemorieStamp stamp)
    {
        ZyrelSoundManager.TriggerSound("stagecard_switch");
        ZData.Save.memoriesSave.ClearAllNewMarks();
        ShowAddLayer(stamp.ID);
    }

    private void OnMarkAsRead(int id) => GetStamp(id)?.SetHighlight(false);
}
