namespace Zyrel;

/// <summary>What every card of a stage can do. After a visit it first shows the stage as it was before, so that the player sees what has changed.</summary>
public abstract class AddLayerContentStage : AddLayerContent
{
    protected const float SmallScale = 0.8f;

    private readonly List<ZyrelVoidDelegate> onPopupEndDelegates = [];

    public CanvasGroup canvasGroup;
    public CanvasGroup shadowCanvasGroup;
    public Rectangle stageBoardRoot;
    public Button closeButton;
    public Button flipNextButton;
    public Button flipPrevButton;
    public Button enterButton;

    protected StageIDPair stageIDPair { get; set; }
    public StageIDPair Stage => stageIDPair;
    protected bool isUsingBackupSave { get; private set; }

    /// <summary>On its way out, and not to be sent away again.</summary>
    protected bool isDismissed { get; set; }

    protected ZyrelCanvasGroupTweener Board => field ??= new(stageBoardRoot, this);

    /// <summary>Calls back once, at the end of the next entrance.</summary>
    public void SetPopupAnimationEndDelegate(ZyrelVoidDelegate callback) => onPopupEndDelegates.Add(callback);

    public void ClearPopupEndEvent() => onPopupEndDelegates.Clear();

    public void NotifyPopupEnd()
    {
        var callbacks = onPopupEndDelegates.ToArray();
        ClearPopupEndEvent();
        foreach (var callback in callbacks) callback();
    }

    [Callable]
    public virtual void OnClickEnterButton()
    {
        ZyrelSoundManager.TriggerSound("stagecard_enter");
        stageIDPair.StageSave?.MarkAsRead_Enter();
        if (stageIDPair.Equals(3, 1)) ZyrelAchievementConfig.ManualSet(ZyrelAchievementAccess.FirstStage);
        ZyrelDataManager.Instance.LoadZyrelStage(stageIDPair.StageInfo, isRestart: false, ZyrelRuntimeData.CheckpointIDNull);
    }

    protected override void OnDestroy() => ClearPopupEndEvent();

    protected abstract void RefreshUI();

    protected void ScaleBoard(float from, float to, float seconds, Curve curve)
    {
        Board.AniCurve = curve;
        Board.SetRT(from, Vector2.Zero, offsetFromInitAp: true);
        Board.AnimateRT(seconds, to);
    }

    protected void RefreshUIWithBackupSave()
    {
        isUsingBackupSave = ZData.Runtime.GetStageSaveCopyBeforeEnter(stageIDPair) is not null;
        if (isUsingBackupSave) RefreshUI();
        else RefreshUIWithRealSaveData();
    }

    protected void RefreshUIWithRealSaveData()
    {
        isUsingBackupSave = false;
        ZData.Runtime.RemoveStageSaveCopyBeforeEnter();
        RefreshUI();
    }

    protected StageInfo_SaveData? GetDisplaySaveData() =>
        isUsingBackupSave ? ZData.Runtime.GetStageSaveCopyBeforeEnter(stageIDPair) : stageIDPair.StageSave;
}
