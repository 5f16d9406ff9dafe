using System.Runtime.InteropServices;

namespace Zyrel.Engine;

/// <summary>A figure that plays clips, wherever it is shown. Its poses are held, 12 a second, like those of cut paper moved by hand.</summary>
public sealed class Puppet
{
    public const int PosesPerSecond = 12;
    private const float UsualBlend = 0.17f;
    private const float TurnTime = 0.17f;

    /// <summary>How wide a sheet of paper is from its edge, as a part of its full width.</summary>
    private const float EdgeWidth = 0.03f;

    private readonly List<Track> tracks = [];
    private readonly List<(string Clip, float Due, Vector2 Pause)> habits = [];
    private readonly Action changed;
    private float poseAge;
    private bool isPoseDue = true;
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
    public void SkipTurn() => turnAge = TurnTime;

    /// <summary>Plays a clip over those on lower tracks. The bones it moves glide into it within the blend time.</summary>
    /// <returns>The track, or null when there is no such clip.</returns>
    public Track? Play(string clip, bool? loops = null, float blend = UsualBlend)
    {
        if (Find(clip) is not { } found) return null;
        var track = TrackAt(found.Track);
        track.ClearQueue();
        // Whoever walks may say so in every frame.
        if (track.Clip != found || !track.Loops || loops == false) Change(track, found, loops ?? found.Loops, blend);
        return track;
    }

    /// <summary>Plays a clip once the one before it on its track is over, or has gone round once.</summary>
    public Track? Queue(string clip, bool? loops = null, float blend = UsualBlend)
    {
        if (Find(clip) is not { } found) return null;
        var track = TrackAt(found.Track);
        if (track.Clip is null) return Play(clip, loops, blend);
        track.Add(found, loops ?? found.Loops, blend);
        return track;
    }

    /// <summary>Ends a clip, wherever it plays, and leaves its bones to the tracks below.</summary>
    public void Stop(string clip, float blend = UsualBlend)
    {
        foreach (var track in tracks)
            if (track.Clip?.Name == clip)
            {
                track.ClearQueue();
                Change(track, null, false, blend);
            }
    }

    public Track TrackAt(int number)
    {
        while (tracks.Count <= number) tracks.Add(new(tracks.Count));
        return tracks[number];
    }

    /// <summary>Goes on by some seconds. Walking clips go by the way covered instead, so that no foot slides.</summary>
    public void Update(float elapsed, float way = 0)
    {
        foreach (ref var habit in CollectionsMarshal.AsSpan(habits))
        {
            habit.Due -= elapsed;
            if (habit.Due > 0) continue;
            Play(habit.Clip, blend: 0);
            habit.Due = Chance.Between(habit.Pause.X, habit.Pause.Y);
        }
        // Who is told of an event may play something on a new track.
        for (var i = 0; i < tracks.Count; i++)
            if (tracks[i].Advance(elapsed, way, Passed, out var next)) Change(tracks[i], next.Clip, next.Loops, next.Blend);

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
        poseAge = isPoseDue ? 0 : poseAge % (1f / PosesPerSecond);
        isPoseDue = false;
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

    private void Change(Track track, FigureClip? clip, bool loops, float blend)
    {
        Glide(track.Lines, blend);
        track.Begin(clip, loops);
        Glide(track.Lines, blend);
        isPoseDue = true;
    }

    private void Glide(ClipLine[] lines, float blend)
    {
        foreach (var line in lines)
            if (line.IsOnBone) Skeleton.Bones[line.Target].Glide(blend);
    }

    private FigureClip? Find(string clip)
    {
        if (Skeleton.Art.Clips.TryGetValue(clip, out var found)) return found;
        Log.Warning($"Figure \"{Skeleton.Art.Key}\" has no clip \"{clip}\"");
        return null;
    }
}
