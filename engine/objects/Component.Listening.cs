namespace Zyrel.Engine;

public abstract partial class Component
{
    private List<(Action Begin, Action End)>? ties;

    /// <summary>Says in one place what holds while this is switched on, such as listening to somebody. Once, best in <see cref="OnCreate"/>.</summary>
    public void WhileEnabled(Action begin, Action end)
    {
        (ties ??= []).Add((begin, end));
        if (isActive) begin();
    }

    private void SwitchOn()
    {
        for (var i = 0; i < ties?.Count; i++) ties[i].Begin();
        OnEnable();
    }

    private void SwitchOff()
    {
        for (var i = 0; i < ties?.Count; i++) ties[i].End();
        OnDisable();
    }
}
