namespace Zyrel.Adventure;

/// <summary>A place to look from. The main camera copies its pose while it is attached to it.</summary>
public class GameCamera : Component
{
    /// <summary>What it looks after; the player when there is nothing else.</summary>
    public SceneObject? Target { get; set; }

    /// <summary>How much of the stage plane is painted for whoever looks from its place; a wide window shows no more.</summary>
    public float PaintedWidth { get; set; } = HomeView.Width;

    /// <summary>The same, from wherever it may stand.</summary>
    protected internal virtual float WholeWidth => PaintedWidth;

    /// <summary>The place of the target, if there is one.</summary>
    protected Vector3? TargetPlace => (Target.Alive() ?? Player.Current?.Object)?.Transform.Position;

    /// <summary>Goes where it belongs at once. One that an animator moves begins its way anew.</summary>
    public virtual void Jump()
    {
        if (Get<Animator>() is { } way) way.Play(way.State);
    }

    /// <summary>Moves on by one frame; called while the main camera looks from here.</summary>
    protected internal virtual void Follow() { }
}
