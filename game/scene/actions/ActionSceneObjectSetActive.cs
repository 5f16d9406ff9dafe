namespace Zyrel;

/// <summary>Shows or hides a thing.</summary>
public sealed class ActionSceneObjectSetActive : ListAction
{
    private SceneObject? target;

    public int paramID = -1;
    public int constID;
    public SceneObject? targetObject;
    public bool targetActive;

    public override string Title => "SceneObject SetActive";

    public override void AssignParameters(ActionList list) => target = list.Resolve(paramID, constID, targetObject);

    public override float Run()
    {
        if (IsRunning) return Done;
        IsRunning = true;
        target.Alive()?.Active = targetActive;
        return NextFrame;
    }
}
