namespace Zyrel;

/// <remarks>What the card can show: the story so far, what happened, and the quest.</remarks>
public sealed partial class AddLayerContentStageInfo
{
    public enum ContentTab { StageInfo, StoryEvent, QuestEvent }

    public QuestEventGrid questEventGrid;
    public StoryEventGrid storyEventGrid;

    /// <summary>Said as long as the player looks at none of the events.</summary>
    public string storyEventDefaultText = "";

    /// <summary>Said where all that happened has gone into thoughts.</summary>
    public string storyEventUsedUpText = "";

    /// <summary>What only the first tab shows.</summary>
    public SceneObject stageInfoPanel;
    public Button tabButton;
    public Text tabLabelText;

    /// <summary>In the order of <see cref="ContentTab"/>.</summary>
    public TabSign[] tabSigns = [];

    private ContentTab currentTab;

    [Callable] public void OnClickTab() => SwitchTab(next: true);
    [Callable] public void OnClickInfoTab() => OpenTab(ContentTab.StageInfo);
    [Callable] public void OnClickStoryTab() => OpenTab(ContentTab.StoryEvent);
    [Callable] public void OnClickQuestTab() => OpenTab(ContentTab.QuestEvent);

    private void SwitchTab(bool next) => OpenTab(GetAdjacentTab(next));

    private void OpenTab(ContentTab tab)
    {
        ZyrelSoundManager.TriggerSound("typewriter_space");
        ShowTab(tab);
    }

    /// <summary>Passes over tabs with nothing on them, and may end where it began.</summary>
    private ContentTab GetAdjacentTab(bool next)
    {
        var tab = currentTab;
        do tab = (ContentTab)(((int)tab + (next ? 1 : 2)) % 3);
        while (!IsContentTabAvailable(tab, stageIDPair.StageSave));
        return tab;
    }

    private static bool IsContentTabAvailable(ContentTab tab, StageInfo_SaveData? save) => tab switch
    {
        ContentTab.StoryEvent => save is { HasStoryEvent: true },
        ContentTab.QuestEvent => save is { HasQuestEvent: true },
        _ => true,
    };

    private void ShowTab(ContentTab tab)
    {
        currentTab = tab;
        questEventGrid.Object.Active = tab == ContentTab.QuestEvent;
        storyEventGrid.Object.Active = tab == ContentTab.StoryEvent;
        stageInfoPanel.Active = tab == ContentTab.StageInfo;
        eventText.Object.Active = tab != ContentTab.StageInfo;
        RefreshStageInfo(GetDisplaySaveData(), refreshInfoText: tab == ContentTab.StageInfo);
        questEventGrid.SetHoverEventDelegate(null);
        storyEventGrid.SetHoverEventDelegate(null);
        if (tab == ContentTab.StoryEvent) ShowStoryEvents();
        else if (tab == ContentTab.QuestEvent) ShowQuestEvents();
        RefreshTabButton();
        layer.Navi.SetCandidates(tab switch
        {
            ContentTab.StoryEvent => storyEventGrid.EnumerateStamps(),
            ContentTab.QuestEvent => questEventGrid.EnumerateStamps(includeExtraStamps: true),
            _ => null,
        });
        RefreshInputTips();
    }

    /// <summary>What is new is lit once.</summary>
    private void ShowStoryEvents()
    {
        storyEventGrid.InitWithStage(stageIDPair, highlightNewEvents: true);
        storyEventGrid.SetHoverEventDelegate(OnHoverStoryEvent);
        OnHoverStoryEvent(ReasonRefEventInfo.Null, isFlipped: false);
        MarkAsRead(stageIDPair.StageSave?.eventSave.newStoryEventIDs);
    }

    private void ShowQuestEvents()
    {
        questEventGrid.InitSubPanels();
        questEventGrid.InitWithStage(stageIDPair, highlightNewEvents: true);
        questEventGrid.SetHoverEventDelegate(OnHoverQuestEvent);
        OnHoverQuestEvent(null, isExtraStamp: false);
        MarkAsRead(stageIDPair.StageSave?.eventSave.newQuestEventIDs);
    }

    private static void MarkAsRead(List<int>? news)
    {
        if (news is not { Count: > 0 }) return;
        news.Clear();
        ZyrelDataManager.Instance.SaveWhatWasRead();
    }

    private void RefreshTabButton()
    {
        var save = stageIDPair.StageSave;
        tabButton.Object.Active = save is { HasStoryEvent: true } or { HasQuestEvent: true };
        ShowTabSign(ContentTab.StageInfo, hasNews: false);
        ShowTabSign(ContentTab.StoryEvent, save?.eventSave.newStoryEventIDs.Count > 0);
        ShowTabSign(ContentTab.QuestEvent, save?.eventSave.newQuestEventIDs.Count > 0);
        stateBarImage.Object.Active = currentTab == ContentTab.StageInfo;
        tabLabelText.Words = tabSigns[(int)currentTab].label;

        void ShowTabSign(ContentTab tab, bool hasNews)
        {
            var sign = tabSigns[(int)tab].image.Object;
            sign.Active = IsContentTabAvailable(tab, save);
            sign.Children[0].Get<Image>()!.Enabled = currentTab == tab;
            sign.Children[1].Get<Image>()!.Enabled = hasNews;
        }
    }

    private void OnHoverStoryEvent(ReasonRefEventInfo reference, bool isFlipped) =>
        SetInfoText((isFlipped ? null : reference.GetShownTexts()) ?? [storyEventGrid.EnumerateStamps().Any() ? storyEventDefaultText : storyEventUsedUpText]);

    private void OnHoverQuestEvent(StageQuestEvent? ev, bool isExtraStamp)
    {
        var stage = stageIDPair.StageInfo;
        SetInfoText((ev is null ? stage?.questChain.GetStartEvent()?.ExtraText : stage?.GetQuestEventText(ev, isExtraStamp)) ?? "");
        RefreshInputTips();
    }

    /// <summary>Below its picture lies first what marks the open tab, then what marks something new.</summary>
    public sealed class TabSign
    {
        public Image image;
        public string label = "";
    }
}
