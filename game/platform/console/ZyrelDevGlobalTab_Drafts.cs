namespace Zyrel;

/// <summary>Hands out the cards of the mind maps.</summary>
public sealed class ZyrelDevGlobalTab_Drafts : ZyrelDevPanel
{
    private readonly List<DraftButton> buttons = [];
    private readonly List<VarToggle> eventToggles = [];

    public LayoutGroup draftLayoutGroup;
    public Template draftButtonTemplate;
    public ToggleGroup draftButtonToggleGroup;
    public Text draftLabel;
    public Button clearButton;
    public Button unlockButton;
    public LayoutGroup eventLayoutGroup;
    public Template eventToggleTemplate;

    /// <summary>The chosen map; -1 for none.</summary>
    private int currentTopicId = -1;

    private static ZyrelMindMapSaveData Save => ZData.Save.mindmapSave;
    private ZyrelMindMap Map => ZData.Config.mindmapConfig.Get(currentTopicId)!;

    public void Init()
    {
        InitDraftButtons();
        RefreshStates();
        RefreshEventButtons();
    }

    public void SelectTopic(int id)
    {
        currentTopicId = id;
        RefreshStates();
        RefreshEventButtons();
    }

    private void InitDraftButtons()
    {
        clearButton.OnClick.Set(OnClickClear);
        unlockButton.OnClick.Set(OnClickUnlock);
        DestroyAll(buttons);
        OnHoverDraftButton(null);
        foreach (var map in ZData.Config.mindmapConfig.maps)
        {
            var button = new DraftButton(CloneToggle(draftButtonTemplate, draftLayoutGroup, draftButtonToggleGroup), map.id);
            button.button.SetWithoutNotify(map.id == currentTopicId);
            button.button.OnChange.Add(isOn => OnToggleTopic(map.id, isOn));
            button.SetHoverDelegate(OnHoverDraftButton);
            buttons.Add(button);
        }
    }

    private void RefreshStates()
    {
        var isChosen = currentTopicId >= 0;
        draftLabel.Words = isChosen ? $"Mindmap.{currentTopicId}" : "";
        clearButton.Object.Active = unlockButton.Object.Active = isChosen;
    }

    /// <summary>Lists the cards that still have to be earned.</summary>
    private void RefreshEventButtons()
    {
        DestroyAll(eventToggles);
        if (currentTopicId < 0) return;
        var save = Save.Get(currentTopicId, autoCreate: true)!;
        foreach (var node in Map.nodes)
        {
            if (node.HasEmptyUnlockCondition || save.Has(node.id)) continue;
            var toggle = new VarToggle(CloneToggle(eventToggleTemplate, eventLayoutGroup), currentTopicId, node.id);
            toggle.button.OnChange.Add(isOn => OnToggleEvent(toggle, isOn));
            eventToggles.Add(toggle);
        }
    }

    private void OnToggleTopic(int id, bool isOn)
    {
        if (isOn) SelectTopic(id);
    }

    private void OnToggleEvent(VarToggle toggle, bool isOn)
    {
        if (isOn) Save.Get(toggle.MapID, autoCreate: true)!.Get(toggle.ID, autoCreate: true);
        RefreshEventButtons();
    }

    private void OnHoverDraftButton(DraftButton? button) => tipLabel.Words = button?.Map.name ?? "";

    private void OnClickClear()
    {
        Save.Get(currentTopicId, autoCreate: false)?.Dev_ClearSave();
        RefreshEventButtons();
    }

    private void OnClickUnlock()
    {
        var save = Save.Get(currentTopicId, autoCreate: true)!;
        foreach (var node in Map.nodes) save.Get(node.id, autoCreate: true);
        RefreshEventButtons();
    }

    public sealed class DraftButton : ZyrelDevRow<DraftButton>
    {
        public DraftButton(HoverableToggle button, int topicId) : base(button)
        {
            TopicID = topicId;
            Refresh();
        }

        public int TopicID { get; }
        public ZyrelMindMap Map => ZData.Config.mindmapConfig.Get(TopicID)!;

        public override void Refresh() => SetLabel($"{TopicID}.Stage{Map.refStage}");
    }

    public sealed class VarToggle : ZyrelDevRow<VarToggle>
    {
        public VarToggle(HoverableToggle button, int mapId, int id) : base(button)
        {
            (MapID, ID) = (mapId, id);
            Refresh();
        }

        public int MapID { get; }
        public int ID { get; }

        /// <summary>Many cards have no name: then the way to earn them tells them apart.</summary>
        public override void Refresh()
        {
            var node = ZData.Config.mindmapConfig.Get(MapID)!.GetNode(ID)!;
            SetLabel($"{ID}. {(node.name == "" ? node.conditionCode : node.name)}");
        }
    }
}
