namespace Zyrel;

/// <summary>Shows or hides a thing.</summary>
[ShortForm("show {targetObject}", "targetActive: true")]
[ShortForm("hide {targetObject}")]
public sealed class ActionSceneObjectSetActive : OneFrameAction
{
    private SceneObject? target;

    public int paramID = -1;
    public int constID;
    public SceneObject? targetObject;
    public bool targetActive;

    public override string Title => "SceneObject SetActive";

    public override void AssignParameters(ActionList list) => target = list.Resolve(paramID, constID, targetObject);

    /// <summary>Hiding takes none, or whatever takes the place of a thing would come a frame too late.</summary>
    protected override bool TakesFrame => targetActive;

    protected override void Act() => target.Alive()?.Active = targetActive;
}
