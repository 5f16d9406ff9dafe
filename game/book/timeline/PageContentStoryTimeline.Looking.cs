namespace Zyrel;

/// <remarks>Tells about the person the player looks at.</remarks>
public sealed partial class PageContentStoryTimeline
{
    public Template infoPopupTemplate;

    private readonly AssetReceipt addrs = new();

    /// <summary>Which of several things is told about a person; the first one where there is no entry.</summary>
    private readonly Dictionary<string, int> timemarkInfoIndexByRoleKey = [];
    private BannerPopup? infoPopupInstance;
    private StoryTimemark? toldMark;
    private StoryTimemarkStamp? hoveringMark;

    private void OnHoverMark(StoryTimemarkStamp stamp, bool isIn)
    {
        stamp.SetSelected(isIn);
        if (isIn) hoveringMark = stamp;
        else if (stamp != hoveringMark)
        {
            stamp.SetSwitchButtonEnabled(false);
            return;
        }
        if (stamp is not { MapSlot: { } slot, RoleKey: { } role }) return;
        var group = GetTimemarkGroup(slot);
        group.ClearLinks();
        if (isIn && canvasGroup.Interactable)
        {
            var hasMore = stamp.GetRefIDCount() > 1;
            stamp.SetSwitchButtonEnabled(hasMore);
            group.SetSwitchMark(hasMore ? role : null);
            Tell(stamp, group, role);
            return;
        }
        ShowMarkInfo(null);
        group.SetSwitchMark(null);
        group.SetPageIndex(role, 0);
        timemarkInfoIndexByRoleKey.Clear();
        stamp.SetSwitchButtonEnabled(false);
    }

    /// <summary>Turns to the next thing to tell about somebody.</summary>
    private void OnClickSwitchableMark(StoryTimemarkStamp stamp)
    {
        if (stamp is not { MapSlot: { } slot, RoleKey: { } role } || stamp.GetRefIDCount() < 2) return;
        var group = GetTimemarkGroup(slot);
        group.ClearLinks();
        ZyrelSoundManager.TriggerSound("typewriter_select");
        var index = (timemarkInfoIndexByRoleKey.GetValueOrDefault(role) + 1) % stamp.GetRefIDCount();
        timemarkInfoIndexByRoleKey[role] = index;
        group.SetPageIndex(role, index);
        Tell(stamp, group, role);
    }

    private void Tell(StoryTimemarkStamp stamp, TimemarkGroup group, string role)
    {
        var mark = GetTimemarkInfo(stamp.GetRefID(timemarkInfoIndexByRoleKey.GetValueOrDefault(role)));
        ShowMarkInfo(mark);
        group.SetLinks(role, mark?.EnumerateRoleKeys());
    }

    private void ShowMarkInfo(StoryTimemark? mark)
    {
        toldMark = mark;
        if (mark is null)
        {
            infoPopupInstance?.AnimatePopup(false);
            return;
        }
        var banner = infoPopupInstance ??= infoPopupTemplate.Make<BannerPopup>(Object);
        banner.SetText(mark.infoText);
        banner.SetImage(null);
        addrs.LoadSpriteInfo(mark.infoPic, picture =>
        {
            if (toldMark == mark) banner.SetImage(picture);
        }, asyncLoad: true);
        banner.AnimatePopup(true);
    }
}
