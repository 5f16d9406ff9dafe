namespace Zyrel;

/// <summary>Shows or hides a thing.</summary>
[ShortForm("show {targetObject}", "targetActive: true")]
[ShortForm("hide {targetObject}")]
public sealed class ActionSceneObjectSetActive : ListAction
{
    private SceneObject? target;

    public int paramID = -1;
    public int constID;
    public SceneObject? targetObject;
    public bool targetActive;

    public override string Title => "SceneObject SetActive";

    public override void AssignParameters(ActionList list) => target = list.Resolve(paramID, constID, targetObject);

    /// <summary>Only showing takes a frame. If hiding did, too, whatever takes the place of a thing would come a frame too late.</summary>
    public override float Run()
    {
        if (IsRunning) return Done;
        IsRunning = true;
        target.Alive()?.Active = targetActive;
        return targetActive ? NextFrame : Done;
    }
}
