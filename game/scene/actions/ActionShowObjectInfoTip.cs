namespace Zyrel;

/// <summary>Explains a thing. In a cutscene the story waits until the player has read it.</summary>
public sealed class ActionShowObjectInfoTip : ListAction
{
    private SceneObject? target;
    private SceneObjectInfoTip? tip;
    private bool isInfoTipDismissed;
    private bool runActionListInBackground;

    public int targetObjectParameterID = -1;
    public int targetObjectID;
    public SceneObject? targetObject;
    public string infoTip = "";

    /// <summary>How long it stays when nobody waits for it, in seconds.</summary>
    public float backgroundStayTime = 3;

    public override string Title => "ShowObjectInfoTip";
    public override string Description => "Show info tooltip box on a scene object.";

    public override void AssignParentList(ActionList list)
    {
        base.AssignParentList(list);
        runActionListInBackground = list.InBackground;
    }

    public override void AssignParameters(ActionList list) => target = list.Resolve(targetObjectParameterID, targetObjectID, targetObject);

    public override float Run()
    {
        if (!IsRunning) Show();
        else if (isInfoTipDismissed)
        {
            StateHandler.EndCutscene(this);
            return Done;
        }
        return NextFrame;
    }

    public override void Skip() => Break();

    protected override void Break()
    {
        StateHandler.EndCutscene(this);
        tip.Alive()?.Dismiss(0);
    }

    private void Show()
    {
        IsRunning = true;
        if (!runActionListInBackground) StateHandler.BeginCutscene(this);
        tip = FrameworkEventHandler.AttachInfoTipToSceneObject(target, infoTip, runActionListInBackground ? static _ => { } : GoOn);
        isInfoTipDismissed = runActionListInBackground || tip is null;
        if (runActionListInBackground) tip?.Dismiss(backgroundStayTime);
    }

    private void GoOn(SceneObjectInfoTip read)
    {
        read.Dismiss(0);
        isInfoTipDismissed = true;
    }
}
