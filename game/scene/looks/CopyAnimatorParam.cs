namespace Zyrel;

/// <summary>Keeps a parameter of the animator beside it like one of another animator.</summary>
public sealed class CopyAnimatorParam : Component
{
    private Animator? thisAnimator;

    public enum ParamType { Float, Bool, Integer }

    public Animator? refAnimator;
    public ParamType refParamType;
    public string refParamName = "";
    public string thisParamName = "";

    /// <summary>Whatever is not 0 becomes yes.</summary>
    public bool forceConvertToBool;

    protected override void OnCreate()
    {
        thisAnimator = Get<Animator>();
        UpdateParam();
    }

    protected override void OnUpdate() => UpdateParam();

    public void UpdateParam()
    {
        if (refParamName == "" || thisParamName == "" || thisAnimator.Alive() is not { } own || refAnimator.Alive() is not { } other) return;
        var value = refParamType == ParamType.Integer ? other.GetInt(refParamName) : other.GetFloat(refParamName);
        if (forceConvertToBool || refParamType == ParamType.Bool) own.SetBool(thisParamName, MathF.Abs(value) > 1e-5f);
        else own.SetFloat(thisParamName, value);
    }
}
