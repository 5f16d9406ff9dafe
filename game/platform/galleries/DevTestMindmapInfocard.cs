namespace Zyrel;

/// <summary>Shows developers and translators what every card of the mind maps says, in every language, and which way led to a conclusion.</summary>
public sealed class DevTestMindmapInfocard : Component
{
    private readonly List<HoverableUI> nodes = [];
    private int currentMapId;
    private ZyrelMindNode? lastNode;

    public ZyrelMindmapInfocard card;
    public Template btnMapTemplate;
    public Rectangle mapParent;
    public Template nodeTemplate;
    public Rectangle nodeParent;
    public ZyrelUISettingSlot language;
    public Template conclusionTemplate;

    private static ZyrelMindmapConfig Maps => ZData.Config.mindmapConfig;
    private static LocalizationProfile[] Languages => Array.FindAll(ZData.Config.localizationConfig.profiles, static profile => profile.enabled);

    /// <summary>Shows the way to the conclusion that was looked at last, or to the first one of the map.</summary>
    [Callable]
    public void Celebrate()
    {
        var map = Maps.Get(currentMapId)!;
        var conclusion = lastNode is { IsQED: true } node && map.nodes.Contains(node) ? node : map.EnumerateQEDNodes().First();
        PopupBox.InstantiatePopup(conclusionTemplate, Object, popup => ((ZyrelMindmapEndPopup)popup).SetInfo(map, conclusion.id), null);
    }

    protected override void OnStart()
    {
        foreach (var map in Maps.maps)
        {
            var button = btnMapTemplate.Make<Button>(mapParent.Object);
            button.Object.Name = $"Map {map.id}";
            button.Object.GetBelow<Text>()!.Words = $"{map.refStage}";
            button.OnClick.Add(() => InitNodes(map.id));
        }
        language.switcherValues = [.. Languages.Select(static profile => profile.localeName)];
        language.switcher!.SetValueRange(0, language.switcherValues.Count - 1);
        language.switcher.SetValueWithoutNotify(ZData.Config.localizationConfig.GetEnabledIndex(ZData.Common.localeKey));
        language.switcher.SetValueChangeDelegate(OnSelectLanguage);
        InitNodes(Maps.maps[0].id);
    }

    private void InitNodes(int map)
    {
        currentMapId = map;
        foreach (var node in nodes) node.Object.Destroy();
        nodes.Clear();
        foreach (var node in Maps.Get(map)!.EnumerateNodes(checkCondition: false).Where(static node => node.info != ""))
        {
            var entry = nodeTemplate.Make<HoverableUI>(nodeParent.Object);
            entry.Object.Name = $"Node {node.id}";
            entry.Object.GetBelow<Text>()!.Words = $"{node.id}";
            entry.Initialize();
            entry.SetHoverDelegate((_, isIn) =>
            {
                if (isIn) ShowNodeInfo(node);
            });
            nodes.Add(entry);
        }
    }

    private void ShowNodeInfo(ZyrelMindNode? node)
    {
        if (node is null) return;
        lastNode = node;
        card.Object.Active = true;
        card.IsChaosStyle = Maps.Get(currentMapId)?.isChaosMode ?? false;
        card.SetInfo(node, null);
    }

    private void OnSelectLanguage(int option)
    {
        ZyrelSoundManager.TriggerSound("typewriter_select");
        ZyrelDataManager.Instance.SetLocaleKey(Languages[option].localeKey);
        ZData.Config.memoriesConfig.ResetPageCache();
        ShowNodeInfo(lastNode);
    }
}
