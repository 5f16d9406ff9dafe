namespace Zyrel;

/// <summary>The quest of a stage as far as the player knows it: each event in its place, and threads from one to the next.</summary>
public sealed partial class QuestEventGrid : GridPanelFlex
{
    /// <param name="ev">What the player looks at or has chosen; null when they look away.</param>
    /// <param name="isExtraStamp">It is the small card beside the event's own.</param>
    public delegate void ZyrelQuestEventDelegate(StageQuestEvent? ev, bool isExtraStamp);

    private readonly List<StageEventStamp> stamps = [];
    private readonly List<StageEventStamp> extraStamps = [];
    private StageIDPair idp;

    public Template eventStampTemplate;
    public Template chainLinkTemplate;

    [Runtime] public StageInfo? RefStageInfo { get; set; }

    /// <summary>For as long as cards move about under the pointer.</summary>
    [Runtime] public bool MuteHover { get; set; }

    public void InitWithStage(StageIDPair stage, bool highlightNewEvents)
    {
        (idp, RefStageInfo) = (stage, stage.StageInfo);
        RefreshUI(highlightNewEvents);
    }

    public void RefreshUI(bool highlightNewEvents)
    {
        Clear();
        ClearChainLinks();
        if (RefStageInfo is null || idp.StageSave is not { } save) return;
        var (fromSession, highest) = (IsUsingSessionData(), GetMaxOverrideLevel());
        var (first, last) = (new GridXY(int.MaxValue, int.MaxValue), new GridXY(int.MinValue, int.MinValue));
        foreach (var row in save.eventSave.questEventSave)
        {
            if (row.IsHidden || RefStageInfo.GetQuestEvent(row.id) is not { } ev) continue;
            var stamp = GetStamp(ev.id, autoCreate: true)!;
            SetStamp(stamp, ev, row, autoCreateExtraStamp: true);
            var isStillToCome = fromSession && save.IsQuestEventActive(ev.id, checkOverrideLevel: true) && !IsQuestEventActive(ev.id, checkOverrideLevel: true);
            var isOutranked = ev.GetOverrideLevel(idp, fromSession) is >= 1 and var level && level < highest;
            var isNew = highlightNewEvents && save.eventSave.IsQuestEventNew(ev.id);
            ShowStanding(stamp);
            Include(ev.grid);
            Include(ev.ExtraStampGrid);
            if (ev.HasExtraStamp) ShowStanding(GetExtraStamp(ev.id, autoCreate: true)!);

            void ShowStanding(StageEventStamp card)
            {
                card.SetFlipped(isOutranked, false);
                card.SetCoverGlow(isStillToCome);
                card.SetHighlight(isNew);
            }
        }
        if (stamps.Count == 0) first = last = new(1, 1);
        SetGridScale(first.row, last.row, first.column, last.column);
        foreach (var stamp in stamps)
        {
            var ev = RefStageInfo.GetQuestEvent(stamp.ID)!;
            stamp.SetAnchoredPosition(GetAnchoredPositionAt(ev.grid));
            GetExtraStamp(ev.id, autoCreate: false)?.SetAnchoredPosition(GetAnchoredPositionAt(ev.ExtraStampGrid));
        }
        RefreshChainLinks();
        RefreshSubPanelOrder();

        void Include(GridXY cell) => (first, last) = (
            new(Math.Min(first.row, cell.row), Math.Min(first.column, cell.column)),
            new(Math.Max(last.row, cell.row), Math.Max(last.column, cell.column)));
    }

    public override void Clear()
    {
        // Their rays lie elsewhere, and would be seen for a moment longer.
        foreach (var stamp in EnumerateStamps(includeExtraStamps: true)) stamp.SetAlpha(0);
        stamps.Clear();
        extraStamps.Clear();
        base.Clear();
    }

    /// <summary>Each card, followed by the small one beside it.</summary>
    public IEnumerable<StageEventStamp> EnumerateStamps(bool includeExtraStamps)
    {
        foreach (var stamp in stamps)
        {
            yield return stamp;
            if (includeExtraStamps && GetExtraStamp(stamp.ID, autoCreate: false) is { } extra) yield return extra;
        }
    }

    /// <summary>While the quest is still being played, this visit counts; else all that ever happened.</summary>
    public bool IsUsingSessionData() => !idp.IsQuestComplete && ZData.Runtime.CurrentStage.Equals(idp);

    public bool IsQuestEventActive(int id, bool checkOverrideLevel) => IsUsingSessionData()
        ? ZData.Runtime.stageSession.IsQuestEventActive(id, checkOverrideLevel)
        : idp.StageSave?.IsQuestEventActive(id, checkOverrideLevel) ?? false;

    public int GetMaxOverrideLevel() => idp.StageSave?.GetQuestOverrideMaxLevel() ?? 0;
}
