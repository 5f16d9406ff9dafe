namespace Zyrel.Engine;

/// <summary>A movement of a figure: poses on a line of time.</summary>
public sealed class FigureClip(string name)
{
    public string Name { get; } = name;
    public float Seconds { get; init; }
    public bool Loops { get; init; }

    /// <summary>The track it plays on: higher ones win where two clips move the same thing.</summary>
    public int Track { get; init; }

    /// <summary>For habits such as blinking, which come back by themselves: the shortest and the longest time between two.</summary>
    public Vector2? Habit { get; init; }

    /// <summary>How far, in units of the world, one turn of a walk carries the figure; 0 for what happens on the spot.</summary>
    public float Stride { get; init; }

    internal ClipLine[] Lines { get; init; } = [];
    internal ClipEvent[] Events { get; init; } = [];
}

/// <summary>Something that others are told when a clip passes it, such as a step on the ground.</summary>
public readonly record struct ClipEvent(float Time, string Name);
