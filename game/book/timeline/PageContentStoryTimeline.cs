namespace Zyrel;

/// <summary>The island on a page of the journal: what its places are called, or who was there in one part of a day.</summary>
public sealed partial class PageContentStoryTimeline : PageContent
{
    /// <summary>The names of the places: each lies below the key of its place.</summary>
    public CanvasGroup mapLabelRoot;
    public Button switchButton;
    public Text switchButtonText;

    /// <summary>These say where there is something new.</summary>
    public Image? newmarkSwitch;
    public Image? newmarkPrev;
    public Image? newmarkNext;

    private ZyrelUINaviGroup naviGroup;
    private bool isTimelineDataUpToDate;

    public enum ViewMode { Location, Timeline }

    [Runtime] public ViewMode viewMode { get; private set; }

    private CanvasGroup canvasGroup => field ??= Object.GetOrAdd<CanvasGroup>();

    public override void OnPrePageContentLoad()
    {
        naviGroup = Object.Add<ZyrelUINaviGroup>(static group => group.key = "Timeline");
        naviGroup.SetActive(true);
        RememberPlaces();
        InitMapLabels();
        SetViewMode(ViewMode.Location);
        SetDaypanelEnabled(false);
        mapSlotRoot.Object.Active = false;
        prevButton.OnClick.Add(() => AnimateSelectAdjacentDaypart(isNext: false));
        nextButton.OnClick.Add(() => AnimateSelectAdjacentDaypart(isNext: true));
        switchButton.OnClick.Add(OnClickSwitchButton);
        switchButton.Object.Active = switchButton.Interactable = ZyrelGlobalVarAccess.IsTimelineEnabled;
        RefreshNewMarks();
    }

    public void SetViewMode(ViewMode mode)
    {
        var isTimeline = mode == ViewMode.Timeline;
        viewMode = mode;
        switchButtonText.Words = isTimeline ? "$<UI-TimelineOn>" : "$<UI-TimelineOff>";
        var tipToSwitch = ZData.Save.timelineSave.GetDaypartCount() > 1 ? "SwitchLR:$<Btip-SwitchDaypart>/" : "";
        naviGroup.SetInputTips(isTimeline ? $"{tipToSwitch}Move:$<Btip-Select>" : "");
        HoldKeys(naviGroup, isTimeline, andLeftRight: true);
        switchButton.Object.GetBelow<ButtonIconTip>(withInactive: true)?.SetActive(!isTimeline);
        if (!isTimeline) ShowMarkInfo(null);
    }

    public void OnClickSwitchButton()
    {
        if (!switchButton.Interactable) return;
        ZyrelSoundManager.TriggerSound("typewriter_select");
        if (viewMode == ViewMode.Timeline)
        {
            SetViewMode(ViewMode.Location);
            MarkAllAsRead();
            AnimateToggleTimelineView(show: false);
        }
        else
        {
            InitTimelineView();
            SetViewMode(ViewMode.Timeline);
            AnimateToggleTimelineView(show: true);
        }
    }

    public void RefreshNewMarks()
    {
        newmarkSwitch?.Enabled = ZyrelUnreadHelper.HasAnyNewTimelineMark();
        newmarkPrev?.Enabled = ZyrelUnreadHelper.HasAnyNewTimelineStartFromTimespan(currentTimespan, afterwards: false);
        newmarkNext?.Enabled = ZyrelUnreadHelper.HasAnyNewTimelineStartFromTimespan(currentTimespan, afterwards: true);
    }

    protected override void OnUpdate()
    {
        if (!canvasGroup.Interactable || !naviGroup.IsActiveGroup) return;
        if (viewMode == ViewMode.Location)
        {
            if (Takes(ZyrelInput.confirm)) OnClickSwitchButton();
        }
        else if (Takes(ZyrelInput.cancel))
        {
            OnClickSwitchButton();
            naviGroup.Cancel();
        }
        else if (Takes(ZyrelInput.switchL)) AnimateSelectAdjacentDaypart(isNext: false);
        else if (Takes(ZyrelInput.switchR)) AnimateSelectAdjacentDaypart(isNext: true);

        bool Takes(bool isPressed) => isPressed && ZyrelInput.Take(this);
    }

    protected override void OnDestroy()
    {
        ZyrelUINaviHandler.Instance.BlockBookPageLR = false;
        addrs.ReleaseAll();
    }

    private void InitMapLabels()
    {
        foreach (var label in mapLabelRoot.Object.Children)
            if (ZData.Config.timelineConfig.GetLocation(label.Name) is { } place) label.GetBelow<Text>(withInactive: true)?.Words = place.displayName;
    }

    /// <summary>The first time it looks what has become known, and begins with the latest part of the story.</summary>
    private void InitTimelineView()
    {
        if (isTimelineDataUpToDate) return;
        isTimelineDataUpToDate = true;
        ZData.Save.timelineSave.UnlockAvailableTimemarks();
        SelectDaypart(ZData.Save.timelineSave.GetLastDaypart());
    }
}
