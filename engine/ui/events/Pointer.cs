namespace Zyrel.Engine;

/// <summary>The mouse or one finger, and what it is doing to the UI.</summary>
public sealed partial class Pointer
{
    /// <summary>The id of the mouse; fingers have their own.</summary>
    public const long Mouse = -1;

    /// <summary>In seconds.</summary>
    private const double LongestTap = 0.4;

    /// <summary>For calling a handler without any pointer being involved.</summary>
    public static readonly Pointer None = new(long.MinValue);

    internal Pointer(long id) => Id = id;

    public long Id { get; }

    /// <summary>In pixels from the lower left, like all that follows.</summary>
    public Vector2 Position { get; private set; }
    public Vector2 PressPosition { get; private set; }

    /// <summary>The way since the last frame.</summary>
    public Vector2 Delta { get; private set; }
    public Vector2 Wheel { get; private set; }

    public bool IsDown { get; private set; }
    public bool IsDragging { get; private set; }

    /// <summary>Whether it pulls at nothing, and has not stirred for longer than a tap takes.</summary>
    public bool IsResting => IsDown && !IsDragging && Clock.RealTime - rest.Since > LongestTap;

    /// <summary>The frontmost thing at this place that catches the pointer.</summary>
    public SceneObject? Over { get; private set; }

    /// <summary>What took the last press; it stays known after the release.</summary>
    public SceneObject? LastPressed { get; private set; }

    /// <summary>Whether the UI has this pointer. A press belongs to what it began on until the frame after its release.</summary>
    public bool IsOverUI { get; private set; }
}
