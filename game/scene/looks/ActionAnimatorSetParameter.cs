namespace Zyrel;

/// <summary>Sets a parameter of an animator, or fires a trigger.</summary>
public sealed class ActionAnimatorSetParameter : ListAction
{
    private SceneObject? target;
    private string name = "";

    public int parameterID = -1;
    public int constantID;
    public SceneObject? targetObject;
    public AnimatorParameterType animatorParameterType = AnimatorParameterType.Trigger;
    public string parameterName = "";

    /// <summary>A text among the list's parameters that takes the place of the name.</summary>
    public int parameterNameID = -1;

    /// <summary>A trigger with 1 is for the eyes only, and left out by whoever skips the list.</summary>
    public float parameterValue;

    public override string Title => "Animator Set Parameter";
    public override string Description => "Sets a parameter of the animator of an object or its child.";

    public override void AssignParameters(ActionList list) =>
        (target, name) = (list.Resolve(parameterID, constantID, targetObject), list.FindParameter(parameterNameID)?.Text ?? parameterName);

    public override float Run()
    {
        ProcessAnim(isSkipping: false);
        return Done;
    }

    public override void Skip() => ProcessAnim(isSkipping: true);

    private void ProcessAnim(bool isSkipping)
    {
        if (name == "" || target.Alive() is not { } thing || (thing.Get<Animator>() ?? thing.GetBelow<Animator>()) is not { } animator) return;
        switch (animatorParameterType)
        {
            case AnimatorParameterType.Float:
                animator.SetFloat(name, parameterValue);
                break;
            case AnimatorParameterType.Int:
                animator.SetInt(name, (int)parameterValue);
                break;
            case AnimatorParameterType.Bool:
                animator.SetBool(name, parameterValue > 0);
                break;
            default:
                if (!isSkipping || parameterValue != 1) animator.SetTrigger(name);
                break;
        }
    }
}
