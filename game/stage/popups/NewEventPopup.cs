namespace Zyrel;

/// <summary>Tells of an event that has just become part of the story, and then shows its place among all others.</summary>
/// <remarks>Small news come on a strip across the picture; for what matters more there are clouds, light and a sign.</remarks>
public sealed partial class NewEventPopup : NewsPopup
{
    /// <summary>When whoever waits for the popup may go on.</summary>
    public enum CallbackPhase { Disappear, ShowFullGrid }
    public enum LayoutType { BannerOnly, Full }
    public enum PopupType { Uninitialized, StoryEvent, Butterfly, QuestStart, QuestFailed, QuestComplete, QuestInfluence }

    public LayoutType layoutType;

    /// <summary>Darkens the stage.</summary>
    public Image backgroundMask;

    /// <summary>The sheet with the cards and their text. It unfolds until all events of the stage fit on it.</summary>
    public Image bannerMask;
    public CanvasGroup infoTextGroup;
    public GoOnMark goOnMark;

    /// <summary>The cards beside the text.</summary>
    public StoryEventGrid storyEventGrid;
    public QuestEventGrid questEventGrid;

    private readonly List<StageEventStamp> bannerStamps = [];
    private PopupType popupType;
    private StageStoryEvent? refStoryEvent;
    private StageStoryEvent_Save? refStoryEventSave;
    private StageQuestEvent? refQuestEvent;

    /// <summary>The stage in which it happened; set before the popup is filled, as is the moment of the callback.</summary>
    [Runtime] public StageIDPair refStageIDPair { get; set; }
    [Runtime] public CallbackPhase NotifyCallbackWhen { get; set; }

    public void InitWithStoryEvent(StageStoryEvent ev, StageStoryEvent_Save? save)
    {
        (refStoryEvent, refStoryEventSave) = (ev, save);
        popupType = ev.IsButterflyEffect ? PopupType.Butterfly : PopupType.StoryEvent;
        SetInfoText(ev.CardOf(save?.activeOptionId ?? 0).text);

        storyEventGrid.SetGridScale(1, 1, 1, 1);
        var stamp = storyEventGrid.GetStoryStamp(ev.id, autoCreate: true)!;
        storyEventGrid.SetStamp(stamp, ev, save, refStageIDPair, useActiveOptionFromOldSave: false);
        Put(stamp, storyEventGrid.GetAnchoredPositionAt(1, 1));

        if (layoutType == LayoutType.Full) InitFullStoryGrid();
        PrepareUIAnimate();
    }

    public void InitWithQuestEvent(StageQuestEvent ev, StageQuestEvent_Save? save, bool isNew)
    {
        refQuestEvent = ev;
        popupType = ev.type switch
        {
            StageQuestEventType.Start => PopupType.QuestStart,
            StageQuestEventType.Success => PopupType.QuestComplete,
            StageQuestEventType.Fail => PopupType.QuestFailed,
            StageQuestEventType.ButterflyEffect => PopupType.QuestInfluence,
            _ => PopupType.Uninitialized,
        };
        SetInfoText(ev.IsStart || ev.IsSuccess || ev.IsFail ? ev.ExtraText : ev.info.text);
        PutQuestStamps(ev, save);
        InitFullQuestGrid();
        PrepareUIAnimate();
    }

    /// <summary>The seal of a quest stands alone; a butterfly effect is shown with the card that caused it.</summary>
    private void PutQuestStamps(StageQuestEvent ev, StageQuestEvent_Save? save)
    {
        questEventGrid.RefStageInfo = refStageIDPair.StageInfo;
        questEventGrid.SetGridScale(1, 1, ev.IsEffect ? 0 : 1, 1);
        var stamp = questEventGrid.GetStamp(ev.id, autoCreate: true)!;
        questEventGrid.SetStamp(stamp, ev, save, autoCreateExtraStamp: true);
        var extra = questEventGrid.GetExtraStamp(ev.id, autoCreate: false);
        if (extra is null || ev.IsEffect) Put(stamp, questEventGrid.GetAnchoredPositionAt(1, 1));
        else questEventGrid.RemoveStamp(ev.id);
        if (extra is not null) Put(extra, questEventGrid.GetAnchoredPositionAt(1, ev.IsEffect ? 0 : 1));
    }

    private void Put(StageEventStamp stamp, Vector2 place)
    {
        stamp.SetAnchoredPosition(place);
        bannerStamps.Add(stamp);
    }

    /// <summary>A text of many lines makes the sheet higher, never wider.</summary>
    private void SetInfoText(string text)
    {
        var room = optionalInfoText!.Rect.Size;
        optionalInfoText.Words = text;
        optionalInfoText.Rect.Size = room with { Y = MathF.Ceiling(optionalInfoText.PreferredHeight) };
        bannerMask.Rect.Size += new Vector2(0, Math.Max(0, optionalInfoText.Rect.Size.Y - room.Y));
    }
}
