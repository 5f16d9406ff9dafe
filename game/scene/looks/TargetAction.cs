namespace Zyrel;

/// <summary>An action that changes how somebody or something looks: the player, or whatever the list or its author names.</summary>
public abstract class TargetAction : OneFrameAction
{
    private SceneObject? target;

    public bool isPlayer;
    public SceneObject? targetObject;
    public int targetObjectParameterID = -1;
    public int targetObjectConstantID;

    public override void AssignParameters(ActionList list) =>
        target = isPlayer ? Player.Current?.Object : list.Resolve(targetObjectParameterID, targetObjectConstantID, targetObject);

    protected virtual SceneObject? FindTarget() => target;

    protected abstract void Act(SceneObject target);

    protected sealed override void Act()
    {
        if (FindTarget().Alive() is { } thing) Act(thing);
    }
}
