using System.Runtime.InteropServices;

namespace Zyrel.Engine;

/// <summary>A figure that plays clips, wherever it is shown. Its poses are held, 12 a second, like those of cut paper moved by hand.</summary>
public sealed partial class Puppet
{
    public const int PosesPerSecond = 12;
    private const float TurnTime = 0.17f;

    /// <summary>How wide a sheet of paper is from its edge, as a part of its full width.</summary>
    private const float EdgeWidth = 0.05f;

    private readonly List<(string Clip, float Due, Vector2 Pause)> habits = [];
    private readonly Action changed;
    private float poseAge;
    private bool isPoseDue = true;

    /// <summary>The first pose is held for a shorter time by some than by others, or a crowd would move all its bones in the same frame.</summary>
    private float headStart = Chance.Part() / PosesPerSecond;
    private float side = 1;
    private float turnFrom = 1;
    private float turnAge = TurnTime;

    /// <param name="changed">Told when the figure has to be drawn anew.</param>
    public Puppet(FigureArt art, Action changed)
    {
        this.changed = changed;
        Skeleton = new(art, changed);
        foreach (var clip in art.Clips.Values)
            if (clip.Habit is { } pause) habits.Add((clip.Name, Chance.Between(0, pause.Y), pause));
    }

    /// <summary>Stands a figure up, playing its first clip. Its art is held until <see cref="Release"/>.</summary>
    public static Puppet Make(FigureArt? art, string clip, bool isLeft, Action changed)
    {
        art ??= Assets.Get<FigureArt>("");
        art.Take();
        art.Finish();
        var made = new Puppet(art, changed) { Side = isLeft ? -1 : 1 };
        made.SkipTurn();
        if (art.Clips.ContainsKey(clip)) made.Play(clip, blend: 0);
        return made;
    }

    public void Release() => Skeleton.Art.Release();

    public Skeleton Skeleton { get; }

    /// <summary>Told of what clips pass on their way, such as "step".</summary>
    public event Action<string>? Passed;

    /// <summary>1 as drawn, facing right, or -1 mirrored. The figure turns like a sheet of paper.</summary>
    public float Side
    {
        get => side;
        set
        {
            value = value < 0 ? -1 : 1;
            if (side == value) return;
            (turnFrom, turnAge, side) = (Width, 0, value);
            changed();
        }
    }

    /// <summary>How wide the figure is seen just now, from 1 over its edge to -1.</summary>
    public float Width
    {
        get
        {
            if (turnAge >= TurnTime) return side;
            var width = turnFrom + (side - turnFrom) * Eases.Smooth.At(turnAge / TurnTime);
            return MathF.Abs(width) < EdgeWidth ? MathF.CopySign(EdgeWidth, width) : width;
        }
    }

    /// <summary>Stands as it should at once, without turning.</summary>
    public void SkipTurn()
    {
        turnAge = TurnTime;
        changed();
    }

    /// <summary>Goes on by some seconds. Walking clips go by the way covered instead, so that no foot slides.</summary>
    public void Update(float elapsed, float way = 0)
    {
        foreach (ref var habit in CollectionsMarshal.AsSpan(habits))
        {
            habit.Due -= elapsed;
            if (habit.Due > 0) continue;
            // Who sleeps does not peck.
            if (IsFree(habit.Clip)) Play(habit.Clip, blend: 0);
            habit.Due = Chance.Between(habit.Pause.X, habit.Pause.Y);
        }
        // Who is told of an event may play something on a new track.
        for (var i = 0; i < tracks.Count; i++)
            if (tracks[i].Advance(elapsed, way, Passed) is { } next) Change(tracks[i], next);

        if (turnAge < TurnTime)
        {
            turnAge += elapsed;
            changed();
        }
        poseAge += elapsed;
        if (isPoseDue || poseAge >= 1f / PosesPerSecond) Pose();
        else if (way != 0) MoveFeet();
    }

    /// <summary>Takes the pose of this very moment.</summary>
    public void Pose()
    {
        Skeleton.ToSetup();
        foreach (var track in tracks)
            foreach (var line in track.Lines) line.Apply(Skeleton, track.Time);
        foreach (var bone in Skeleton.Bones) bone.Settle(poseAge);
        poseAge = isPoseDue ? headStart : poseAge % (1f / PosesPerSecond);
        (isPoseDue, headStart) = (false, 0);
    }

    private void MoveFeet()
    {
        foreach (var track in tracks)
            foreach (var line in track.Lines)
                if (line.IsFoot)
                {
                    line.Apply(Skeleton, track.Time);
                    Skeleton.Bones[line.Target].Settle(0);
                }
    }
}
