namespace Zyrel;

/// <remarks>The card that says which part of which day it is, and leads to the others.</remarks>
public sealed partial class PageContentStoryTimeline
{
    public CanvasGroup dayPanel;
    public Image daypartImage;

    /// <summary>The name of the day, and below it that of its part.</summary>
    public Text daypartText;
    public Text daypartTimeText;
    public Button prevButton;
    public Button nextButton;

    private StoryTimespan currentTimespan;

    public void SelectDaypart(StoryDaypart_Save? daypart) => SelectTimespan(daypart?.timespan ?? StoryTimespan.Null);

    /// <summary>Shows who was where at that time; from then on nothing of it is new.</summary>
    public void SelectTimespan(StoryTimespan timespan)
    {
        naviGroup.Cancel();
        timemarkInfoIndexByRoleKey.Clear();
        if (timespan != currentTimespan) RecycleAllTimemarkStamps();
        currentTimespan = timespan;
        RefreshTimelineView();
        MarkAllAsRead();
        RefreshNewMarks();
        if (currentNewTimemarkIDs.Count > 0) ZyrelDataManager.Instance.SaveWhatWasRead();
    }

    public StoryDaypart_Save? GetAdjacentDaypartSave(bool isNext)
    {
        var save = ZData.Save.timelineSave;
        var index = save.GetDaypartIndex(currentTimespan);
        return index < 0 ? null : save.GetDaypartByIndex(index + (isNext ? 1 : -1));
    }

    public void MarkAllAsRead() => ZyrelUnreadHelper.MarkTimelineDaypartAsRead(currentTimespan);

    public void SetDaypanelEnabled(bool isEnabled) => (dayPanel.Alpha, dayPanel.Interactable) = (isEnabled ? 1 : 0, isEnabled);

    private void RefreshDayPanel()
    {
        dayPanel.Object.Active = !currentTimespan.IsNull;
        nobodyNote?.Active = currentTimespan.IsNull;
        if (currentTimespan.IsNull) return;
        prevButton.Object.Active = nextButton.Object.Active = ZData.Save.timelineSave.GetDaypartCount() > 1;
        var part = ZData.Config.locationConfig.GetDaypart($"{currentTimespan.daypart}");
        daypartText.Words = ZData.Config.timelineConfig.GetDay(currentTimespan.day)?.displayName ?? "";
        daypartTimeText.Words = part?.displayName ?? "";
        daypartImage.Sprite = part?.icon;
        RefreshStep(prevButton, GetAdjacentDaypartSave(isNext: false));
        RefreshStep(nextButton, GetAdjacentDaypartSave(isNext: true));
    }

    private static void RefreshStep(Button button, StoryDaypart_Save? target)
    {
        button.Enabled = target is not null;
        if (button.Object.GetBelow<Image>(withInactive: true) is { } flap) ZyrelTweenHelper.SetImageBrightness(flap, target is not null ? 1 : 0.5f);
    }
}
