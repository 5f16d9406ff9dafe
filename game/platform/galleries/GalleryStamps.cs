namespace Zyrel;

/// <summary>The wall of the gallery where all states of an event's stamp hang side by side.</summary>
public sealed class GalleryStamps : Component
{
    private const int RowLength = 6;

    private static readonly (string Name, Action<StageEventStamp> Show)[] looks =
    [
        ("known", stamp => Be(stamp, StageEventStamp.StampType.Event)),
        ("inlay", stamp => Be(stamp, StageEventStamp.StampType.Event, EventStampIconStyle.Inlay)),
        ("butterfly", stamp => { Be(stamp, StageEventStamp.StampType.ButterflyEffect); stamp.SetGlow(true); stamp.SetExpandIndicator(true); }),
        ("new", stamp => { Be(stamp, StageEventStamp.StampType.Event); stamp.SetHighlight(true); }),
        ("looked at", stamp => { Be(stamp, StageEventStamp.StampType.Event); stamp.SetFocus(true, mute: true); }),
        ("four versions", stamp => { Be(stamp, StageEventStamp.StampType.Event); stamp.SetOverriddenBackboardCount(3, -1); }),
        ("not found", stamp => { Be(stamp, StageEventStamp.StampType.Event); stamp.SetFlipped(true, false); stamp.SetFocus(true, mute: true); }),
        ("locked", stamp => { Be(stamp, StageEventStamp.StampType.Event); stamp.SetFlipped(true, true); }),
        ("outranked", stamp => { Be(stamp, StageEventStamp.StampType.Quest); stamp.SetFlipped(true, false); }),
        ("not yet this time", stamp => { Be(stamp, StageEventStamp.StampType.Quest); stamp.SetCoverGlow(true); }),
        ("changed quest", stamp => { Be(stamp, StageEventStamp.StampType.Quest); stamp.SetGlow(true); }),
        ("begins", stamp => Be(stamp, StageEventStamp.StampType.QuestStart)),
        ("won", stamp => { Be(stamp, StageEventStamp.StampType.QuestComplete); stamp.SetGlow(true); }),
        ("lost", stamp => { Be(stamp, StageEventStamp.StampType.QuestFailed); stamp.SetGlow(true); }),
        ("picked", stamp => { Be(stamp, StageEventStamp.StampType.Event); stamp.AnimateSelected(true); }),
        ("inferred", stamp => { Be(stamp, StageEventStamp.StampType.Event); stamp.IsInference = true; stamp.SetInferRank(InferenceEventRank.Gold); stamp.AnimateSelected(true); }),
        ("right", stamp => { Be(stamp, StageEventStamp.StampType.Event); stamp.SetInferRank(InferenceEventRank.Silver); stamp.AnimateCheckAnswer(true); }),
        ("wrong", stamp => { Be(stamp, StageEventStamp.StampType.Event); stamp.SetInferRank(InferenceEventRank.Bronze); stamp.AnimateCheckAnswer(false); }),
    ];

    public GridPanelFlex grid;
    public Template stampTemplate;
    public List<Sprite> pictures = [];

    private readonly List<StageEventStamp> stamps = [];

    /// <summary>Shows how they come, and how answers are judged.</summary>
    [Callable]
    public void Again()
    {
        for (var i = 0; i < stamps.Count; i++)
        {
            looks[i].Show(stamps[i]);
            stamps[i].AnimateShowUp(showup: true, pitchShift: 1 + i * 0.03f);
        }
    }

    protected override void OnStart()
    {
        grid.SetGridScale(1, looks.Length / RowLength, 1, RowLength);
        for (var i = 0; i < looks.Length; i++)
        {
            var stamp = stampTemplate.Make<StageEventStamp>(grid.Object);
            (stamp.Object.Name, stamp.ID) = (looks[i].Name, i);
            grid.Add(stamp.rectTransform, i / RowLength + 1, i % RowLength + 1);
            stamp.SetIcon(pictures[i % pictures.Count]);
            stamps.Add(stamp);
            looks[i].Show(stamp);
        }
    }

    private static void Be(StageEventStamp stamp, StageEventStamp.StampType type, EventStampIconStyle style = EventStampIconStyle.Stack) => stamp.SetType(type, style);
}
