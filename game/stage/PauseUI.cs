namespace Zyrel;

/// <summary>The panel of a paused or finished stage.</summary>
public sealed partial class PauseUI : Component
{
    public enum PauseType { Pause, Failed, Finished, ButterflyEffect }
}
