namespace Zyrel;

/// <summary>All story events of a stage, five in a row: those that happened can be read, the others lie on their faces.</summary>
public sealed partial class StoryEventGrid : GridPanelFlex
{
    /// <param name="ev">What the player looks at; the null reference when they look away.</param>
    /// <param name="isFlipped">It is not known yet.</param>
    public delegate void ZyrelStoryEventDelegate(ReasonRefEventInfo ev, bool isFlipped);

    private const int RowLength = 5;

    private readonly List<StageEventStamp> stamps = [];
    private StageIDPair idp;
    private StageInfo? refStageInfo;

    public Template eventStampTemplate;

    [Runtime] public ZyrelStoryEventDelegate? hoverEventDelegate { get; set; }

    /// <summary>For as long as cards move about under the pointer.</summary>
    [Runtime] public bool MuteHover { get; set; }

    public void SetHoverEventDelegate(ZyrelStoryEventDelegate? callback) => hoverEventDelegate = callback;
    public IEnumerable<StageEventStamp> EnumerateStamps() => stamps;

    public void InitWithStage(StageIDPair stage, bool highlightNewEvents)
    {
        (idp, refStageInfo) = (stage, stage.StageInfo);
        RefreshUI(highlightNewEvents);
    }

    public void RefreshUI(bool highlightNewEvents)
    {
        Clear();
        if (refStageInfo is null || idp.StageSave is not { } save) return;
        foreach (var ev in refStageInfo.storyEvents)
        {
            if (IsUsedUp(ev) || !IsListed(ev, save)) continue;
            var stamp = GetStoryStamp(ev.id, autoCreate: true)!;
            SetStamp(stamp, ev, save.GetStoryEvent(ev.id, createIfNotFound: false), idp, useActiveOptionFromOldSave: false);
            stamp.SetHighlight(highlightNewEvents && save.eventSave.IsStoryEventNew(ev.id));
        }
        SetGridScale(1, (stamps.Count + RowLength - 1) / RowLength, 1, Math.Min(stamps.Count, RowLength));
        for (var i = 0; i < stamps.Count; i++)
            stamps[i].SetAnchoredPosition(GetAnchoredPositionAt(i / RowLength + 1, i % RowLength + 1));
    }

    public override void Clear()
    {
        stamps.Clear();
        base.Clear();
    }

    /// <summary>Clues that have served in a finished inference leave the table.</summary>
    private bool IsUsedUp(StageStoryEvent ev)
    {
        var reference = RefOf(idp, ev.id);
        return ZData.Save.reasonSave.IsEventUsed(reference)
            || ev.HasOverrideOption && reference.StoryEventSave is not null && reference.GetNewestUnusedOptionId() == 0;
    }

    private static bool IsListed(StageStoryEvent ev, StageInfo_SaveData save) =>
        save.IsStoryEventActive(ev.id, 0) || !ZyrelGlobalVarAccess.Misc.enableTweaksForCnPressReview && !save.IsStoryEventHidden(ev.id);

    private static ReasonRefEventInfo RefOf(StageIDPair stage, int id) => ReasonRefEventInfo.StoryEventRef(stage, id, 0);
}
