namespace Zyrel.Adventure;

/// <summary>Runs lists as the player comes into a volume and leaves it. The collider on the same object is the volume.</summary>
public sealed class Trigger : Component
{
    public bool IsOn = true;
    public ActionList? OnEnter;
    public ActionList? OnExit;

    [Callable]
    public void TurnOn() => IsOn = true;

    [Callable]
    public void TurnOff() => IsOn = false;

    protected override void OnTriggerEnter(Collider other) => Run(OnEnter, other);
    protected override void OnTriggerExit(Collider other) => Run(OnExit, other);

    private void Run(ActionList? list, Collider other)
    {
        if (IsOn && StateHandler.TriggersAreOn && other.Object == Player.Current?.Object) list.Alive()?.Run();
    }
}
