namespace Zyrel;

/// <summary>Lets events of a scene set flags of the animator on the same object.</summary>
public sealed class EngineEventHelper : Component
{
    private Animator? known;

    public Animator? animator => known ??= Get<Animator>();

    [Callable]
    public void Animator_SetBoolTrue(string param) => animator?.SetBool(param, true);

    [Callable]
    public void Animator_SetBoolFalse(string param) => animator?.SetBool(param, false);
}
