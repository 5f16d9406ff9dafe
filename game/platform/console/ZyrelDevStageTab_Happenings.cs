namespace Zyrel;

/// <summary>A list of what can happen in a stage. The chosen row can be edited.</summary>
public abstract class ZyrelDevStageTab_Happenings : Component
{
    public ZyrelDevList events;
    public Text eventStateLabel;
    public HoverableToggle activeToggle;

    protected StageIDPair Stage { get; private set; }

    /// <summary>The chosen event; 0 for none.</summary>
    protected int CurrentId { get; private set; }

    /// <summary>What is edited: the stage's save and, if the stage is being played, that of this visit.</summary>
    protected IEnumerable<StageEventSave> Saves
    {
        get
        {
            if (Stage.GetOrCreateStageSave is { } save) yield return save.eventSave;
            if (ZData.Runtime.CurrentStage.Equals(Stage)) yield return ZData.Runtime.stageSession.tempEventSave;
        }
    }

    public void Init(StageIDPair stage)
    {
        // The same number means something else there.
        if (!stage.Equals(Stage)) CurrentId = 0;
        Stage = stage;
        events.Clear();
        if (stage.StageInfo is { } info) InitEventButtons(info);
        SelectEvent(CurrentId);
    }

    protected abstract void InitEventButtons(StageInfo stage);

    /// <param name="inLog">How the log names the event when it is chosen.</param>
    protected void AddEvent(StampInfo info, string label, string inLog) => events.Add(() => label, () => CurrentId == info.id, _ =>
    {
        Log.Info(inLog);
        SelectEvent(info.id);
    }, info.text);

    protected virtual void SelectEvent(int id)
    {
        CurrentId = id;
        activeToggle.Object.Active = id != 0;
        RefreshEventState();
    }

    protected abstract void RefreshEventState();
    protected abstract void OnToggleActive(bool isOn);

    protected override void OnEnable() => SelectEvent(CurrentId);
    protected override void OnCreate() => activeToggle.OnChange.Add(OnToggleActive);
}
