namespace Zyrel;

/// <summary>The stamp of one stage: where and when it happens, and how far the player is in it.</summary>
public sealed partial class StoryGridStamp : Component
{
    /// <summary>Whether it can be used, or is only a sign.</summary>
    public enum StampType { StageButton, StageIcon }
    public enum StampState { Locked, Unlockable, New, InProgress, Fail, Complete }

    public StampType type;
    public Button? entryButton;
    public Rectangle? glowFx;

    /// <summary>The part of the day; it hops while the stage waits to be woken.</summary>
    public Image daypartImage;
    public Image? stampImage;
    public Image? locationImage;
    public Image? completeImage;
    public Image? failImage;
    public Image? newMarkImage;
    public Image? changedMarkImage;
    public Button? unlockNewButton;

    /// <summary>What lies there instead of a stage that is closed, and what is clipped to one that was begun.</summary>
    public Image? lockedImage;
    public Image? inProgressImage;

    /// <summary>Hold an open stage on its string.</summary>
    public Image? pegsImage;

    /// <summary>Not told before the stage is open.</summary>
    public Text? nameText;
    public Text? timeText;

    /// <summary>Blinks beside a stamp that has just been woken, as long as a press would go on.</summary>
    public SceneObject? goOnMark;

    private const float ClosedDaypartScale = 1.6f;
    private const float LockedAlpha = 0.34f;

    private StageIDPair stageIDPair;
    private Vector2 daypartInitApos;
    private float daypartInitAngle;

    public StageIDPair RefStageIDPair => stageIDPair;
    public Rectangle rectTransform => Object.Rect!;

    /// <summary>A copy has it, too: what a guide lifts out of the page goes on hopping.</summary>
    public StampState state { get; set; }

    /// <summary>Where its name and its time stand, on the panel of the stamps.</summary>
    public Area WordsArea => nameText?.Object.Parent?.Rect is { } words
        ? words.Area with { Min = rectTransform.Anchored + words.LocalPosition.AsVector2() + words.Area.Min } : default;

    public void SetStageIDPair(StageIDPair stage)
    {
        stageIDPair = stage;
        RefreshUI();
    }

    /// <summary>Shows what config and save say now.</summary>
    public void RefreshUI()
    {
        if (stageIDPair.StageInfo is not { } stage)
        {
            Log.Error($"StageInfo not found: {stageIDPair}");
            return;
        }
        nameText?.Words = stage.stageName;
        timeText?.Words = stage.stageComment;
        ShowDaypart(stage.daypart);
        ShowLocation(stage.location);
        SetState(StateOf(stageIDPair.StageSave));
        ShowChangedMark(stageIDPair.StageSave is { IsChanged: true });
        ShowGlowFx(false);
        ShowUnlockNewButton(state == StampState.Unlockable);
        AnimateUnlockable(IsWaiting);
    }

    /// <summary>What keys and pads can use on it now.</summary>
    public Button? GetAvailableButton()
    {
        if (unlockNewButton is { Object.Active: true }) return unlockNewButton;
        return entryButton is { Enabled: true } ? entryButton : null;
    }

    /// <summary>Where the book has to look to see it.</summary>
    public Vector2 GetCameraZoomOffset() => rectTransform.Anchored + (Object.Parent?.Rect?.Anchored ?? Vector2.Zero);

    public void OnClickEntryButton()
    {
        if (state == StampState.Unlockable) AnimateUnlockNewStage();
        else if (state != StampState.Locked && UINavigator.GetPageLoaderInstance()?.TryGetCurrentStoryGridPage()?.CompleteRoleSpeech() != true)
            UINavigator.ShowStageInfoLayer(stageIDPair, this);
    }

    public void OnClickUnlockNew()
    {
        if (state == StampState.Unlockable) AnimateUnlockNewStage();
    }

    public void ShowDaypart(string key) => daypartImage.Sprite = ZData.Config.locationConfig.GetDaypartIcon(key);

    public void ShowLocation(string? key)
    {
        stampImage?.Enabled = key is not null;
        locationImage?.Enabled = key is not null;
        if (key is null) return;
        var location = ZData.Config.locationConfig.GetLocation(key);
        stampImage?.Sprite = location?.stamp;
        locationImage?.Sprite = location?.icon;
    }

    public void SetState(StampState state)
    {
        this.state = state;
        var isOpen = state > StampState.Unlockable;
        if (type == StampType.StageButton)
        {
            ShowEntryButton(isOpen);
            ShowDaypartUnlockedStyle(isOpen);
            daypartImage.Color = daypartImage.Color.Fade(state == StampState.Locked ? LockedAlpha : 1);
        }
        lockedImage?.Enabled = state == StampState.Locked;
        inProgressImage?.Enabled = state == StampState.InProgress;
        nameText?.Object.Active = isOpen;
        timeText?.Object.Active = isOpen;
        ShowNewMark(state == StampState.New);
        ShowCheckMark(state == StampState.Fail, state == StampState.Complete);
    }

    public void ShowEntryButton(bool isShown)
    {
        entryButton?.Enabled = isShown;
        stampImage?.Enabled = isShown;
        locationImage?.Enabled = isShown;
        pegsImage?.Enabled = isShown;
    }

    /// <summary>On a stage that is closed, the part of the day is all there is, and stands in the middle.</summary>
    public void ShowDaypartUnlockedStyle(bool isOpen)
    {
        (daypartImage.Rect.Anchored, daypartImage.Rect.Angle) = isOpen ? (daypartInitApos, daypartInitAngle) : (Vector2.Zero, 0);
        daypartImage.Rect.LocalScale = new(isOpen ? 1 : ClosedDaypartScale);
    }

    public void ShowCheckMark(bool isFailed, bool isComplete)
    {
        failImage?.Object.Active = isFailed;
        completeImage?.Object.Active = isComplete;
    }

    public void ShowNewMark(bool isShown) => newMarkImage?.Enabled = isShown;
    public void ShowChangedMark(bool isShown) => changedMarkImage?.Enabled = isShown && state != StampState.New;
    public void ShowUnlockNewButton(bool isShown) => unlockNewButton?.Object.Active = isShown;

    protected override void OnCreate()
    {
        (daypartInitApos, daypartInitAngle) = (daypartImage.Rect.Anchored, daypartImage.Rect.Angle);
        if (type != StampType.StageButton) return;
        entryButton?.OnClick.Add(OnClickEntryButton);
        unlockNewButton?.OnClick.Add(OnClickUnlockNew);
    }

    protected override void OnEnable() => AnimateUnlockable(IsWaiting);

    /// <summary>Signs keep still.</summary>
    private bool IsWaiting => type == StampType.StageButton && state == StampState.Unlockable;

    /// <summary>How a stage ended counts for more than whether it is still open.</summary>
    private static StampState StateOf(StageInfo_SaveData? save) => save switch
    {
        null => StampState.Locked,
        { IsUnlockable: true } => StampState.Unlockable,
        { IsAvailableNew: true } => StampState.New,
        { IsFinishedFailed: true } => StampState.Fail,
        { IsFinishedSuccess: true } => StampState.Complete,
        { IsVisited: true } => StampState.InProgress,
        _ => StampState.Locked,
    };
}
