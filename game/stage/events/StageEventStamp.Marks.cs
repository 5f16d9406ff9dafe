namespace Zyrel;

/// <summary>What shines around a stamp, and the marks that say more about it.</summary>
public sealed partial class StageEventStamp
{
    private const float GlowSpeed = -10;

    private readonly RoutineStub turning = new();
    private readonly RoutineStub coverPulse = new();

    /// <summary>Rays behind the card, which turn slowly.</summary>
    public Rectangle glowWin;
    public Rectangle glowLose;
    public Rectangle glowButterfly;

    /// <summary>Something new.</summary>
    public Rectangle glowQuest;
    public Rectangle glowEvent;

    /// <summary>Tracing paper: known from before, but it has not happened yet this time.</summary>
    public Rectangle glowCover;
    public CanvasGroup glowCoverAdditive;

    /// <summary>The player looks at the card.</summary>
    public Image markChosen;

    /// <summary>There is more to see behind it.</summary>
    public Image markCheck;

    /// <summary>Says of a card on its face why it lies there.</summary>
    public Rectangle? unrevealedTag;
    public Text? unrevealedTagLabel;
    public string labelUnrevealed = "";
    public string labelUnrevealable = "";

    public Rectangle? inferBronze;
    public Rectangle? inferSilver;
    public Rectangle? inferGold;

    [Runtime] public bool HideUnrevealedTag { get; set; }

    public void SetGlow(bool glow)
    {
        var shining = !glow || isFlipped ? null : stampType switch
        {
            StampType.ButterflyEffect or StampType.Quest => glowButterfly,
            StampType.QuestFailed => glowLose,
            StampType.QuestComplete => glowWin,
            _ => null,
        };
        foreach (var each in EnumerateGlows()) each.Object.Active = each == shining;
        if (shining is null) turning.Stop(this);
        else turning.Start(ZyrelTweenHelper.AniRotation(shining, GlowSpeed), this);
    }

    public void SetCoverGlow(bool isCovered)
    {
        glowCover.Object.Active = isCovered;
        if (isCovered) coverPulse.Start(Pulse(glowCoverAdditive), this);
        else coverPulse.Stop(this);
    }

    public void SetHighlight(bool isHighlighted)
    {
        glowEvent.Object.Active = isHighlighted && IsEventStyle;
        glowQuest.Object.Active = isHighlighted && !IsEventStyle;
    }

    /// <param name="mute">Without the sound, for cards that come to lie under the pointer by themselves.</param>
    public void SetFocus(bool isFocus, bool mute)
    {
        if (isFocus && !mute && !markChosen.Object.Active) ZyrelSoundManager.TriggerSound("event_focus");
        Show(markChosen, isFocus);
        unrevealedTag?.Object.Active = isFocus && isFlipped && IsEventStyle && !HideUnrevealedTag;
    }

    /// <summary>Tells of the card that was lit before anybody could read it.</summary>
    public static void TellOfLit(IEnumerable<StageEventStamp> stamps) => stamps.FirstOrDefault(static stamp => stamp.IsLookedAt)?.RefreshHoverState();

    public void SetExpandIndicator(bool isShown) => Show(markCheck, isShown);

    public void SetInferRank(InferenceEventRank? rank)
    {
        inferBronze?.Object.Active = rank == InferenceEventRank.Bronze;
        inferSilver?.Object.Active = rank == InferenceEventRank.Silver;
        inferGold?.Object.Active = rank == InferenceEventRank.Gold;
    }

    public void SetUnrevealedTagType(bool unavailable) =>
        unrevealedTagLabel?.Words = L10N.Localize(unavailable ? labelUnrevealable : labelUnrevealed, inScene: false);

    private Rectangle[] EnumerateGlows() => [glowWin, glowLose, glowButterfly];
}
