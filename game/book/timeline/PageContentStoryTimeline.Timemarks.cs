namespace Zyrel;

/// <remarks>Puts the people on the map. Stamps that are not needed are kept for another part of the day.</remarks>
public sealed partial class PageContentStoryTimeline
{
    /// <summary>The places on the map where people can be, each under its name.</summary>
    public CanvasGroup mapSlotRoot;
    public Template timemarkStampTemplate;
    public Template timemarkIndicatorTemplate;

    /// <summary>Shown as long as nobody is known to have been anywhere.</summary>
    public SceneObject? nobodyNote;

    private readonly List<StoryTimemarkStamp> timemarkStampPool = [];
    private readonly List<StoryTimemarkIndicator> timemarkIndicatorPool = [];
    private readonly Dictionary<string, TimemarkGroup> timemarkGroupBySlot = [];

    /// <summary>These are about to appear.</summary>
    private readonly List<int> currentNewTimemarkIDs = [];

    private void RefreshTimelineView()
    {
        RefreshDayPanel();
        currentNewTimemarkIDs.Clear();
        if (ZData.Save.timelineSave.GetDaypart(currentTimespan, autoCreate: false) is { } save)
            foreach (var id in save.unlockedTimemarkIds)
            {
                if (save.IsNew(id)) currentNewTimemarkIDs.Add(id);
                if (GetTimemarkInfo(id) is { } mark) Place(mark, save.IsNew(id));
                else Log.Info($"Timemark#{id} not found");
            }
        foreach (var group in timemarkGroupBySlot.Values) group.RefreshLayout();
        naviGroup.SetCandidates(timemarkStampPool.Where(static stamp => stamp.Object.Active));
        naviGroup.Cancel();
    }

    private StoryTimemark? GetTimemarkInfo(int localID) => ZData.Config.timelineConfig.GetDaypart(currentTimespan)?.GetTimemark(localID);

    private void Place(StoryTimemark mark, bool isNew)
    {
        var group = GetTimemarkGroup(mark.mapSlot);
        foreach (var role in mark.EnumerateRoleKeys())
        {
            var (stamp, indicator) = (GetTimemarkStampInstance(mark.mapSlot, role), GetTimemarkIndicatorInstance(mark.mapSlot, role));
            group.AddStamp(role, stamp);
            group.AddIndicator(role, indicator);
            stamp.AddRefID(mark.localId);
            stamp.SetGlow(isNew);
            stamp.SetAlpha(isNew ? 0 : 1);
            indicator.SetAlpha(isNew ? 0 : 1);
            stamp.SetIcon(ZData.Config.timelineConfig.GetRoleIcon(role).GetSprite());
            stamp.SetSelected(false);
        }
    }

    private TimemarkGroup GetTimemarkGroup(string slot)
    {
        if (!timemarkGroupBySlot.TryGetValue(slot, out var group)) timemarkGroupBySlot[slot] = group = new();
        return group;
    }

    private StoryTimemarkStamp GetTimemarkStampInstance(string slot, string roleKey)
    {
        var stamp = TakeFrom(timemarkStampPool, slot, roleKey) ?? Make();
        stamp.SetSwitchButtonEnabled(false);
        stamp.Object.Active = true;
        return stamp;

        StoryTimemarkStamp Make()
        {
            var made = MakeFor(timemarkStampPool, timemarkStampTemplate, slot, roleKey);
            made.SetHoverDelegate((sender, isIn) => OnHoverMark((StoryTimemarkStamp)sender, isIn));
            made.SetClickDelegate(OnClickSwitchableMark);
            return made;
        }
    }

    private StoryTimemarkIndicator GetTimemarkIndicatorInstance(string slot, string roleKey)
    {
        var indicator = TakeFrom(timemarkIndicatorPool, slot, roleKey) ?? MakeFor(timemarkIndicatorPool, timemarkIndicatorTemplate, slot, roleKey);
        indicator.SetLinkArrow(null);
        indicator.SetSwitchMark(false);
        indicator.Object.Active = true;
        return indicator;
    }

    /// <summary>The one that lies there already, or else one that is free.</summary>
    private T? TakeFrom<T>(List<T> pool, string slot, string roleKey) where T : Component, ITimemarkSign
    {
        var found = pool.Find(sign => sign.MapSlot is null || sign.MapSlot == slot && sign.RoleKey == roleKey);
        if (found is { MapSlot: null }) Place(found, slot, roleKey);
        return found;
    }

    private T MakeFor<T>(List<T> pool, Template template, string slot, string roleKey) where T : Component, ITimemarkSign, new()
    {
        var made = template.Make<T>(GetMapSlot(slot));
        pool.Add(made);
        Place(made, slot, roleKey);
        return made;
    }

    private void Place<T>(T sign, string slot, string roleKey) where T : Component, ITimemarkSign
    {
        (sign.MapSlot, sign.RoleKey, sign.Object.Name) = (slot, roleKey, roleKey);
        sign.Object.SetParent(GetMapSlot(slot));
    }

    private SceneObject GetMapSlot(string slot)
    {
        if (mapSlotRoot.Object.Find(slot) is { } found) return found;
        Log.Error($"The map has no place \"{slot}\".", this);
        return mapSlotRoot.Object;
    }

    private void RecycleAllTimemarkStamps()
    {
        foreach (var group in timemarkGroupBySlot.Values) group.Clear();
        foreach (var stamp in timemarkStampPool)
        {
            stamp.ClearIdentifier();
            stamp.ForceCancelHover(notify: false);
            stamp.ForceSetNormalState();
            stamp.Object.Active = false;
        }
        foreach (var indicator in timemarkIndicatorPool)
        {
            indicator.ClearIdentifier();
            indicator.Object.Active = false;
        }
    }
}
