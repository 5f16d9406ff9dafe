namespace Zyrel.Engine;

public sealed partial class Puppet
{
    internal const float UsualBlend = 0.17f;

    private readonly List<Track> tracks = [];

    /// <summary>Plays a clip over those on lower tracks. The bones it moves glide into it within the blend time.</summary>
    /// <returns>The track, or null when there is no such clip.</returns>
    public Track? Play(string clip, bool? loops = null, float blend = UsualBlend)
    {
        if (Find(clip) is not { } found) return null;
        var track = TrackAt(found.Track);
        track.ClearQueue();
        // Whoever walks may say so in every frame.
        if (track.Clip != found || !track.Loops || loops == false) Change(track, new(found, loops ?? found.Loops, blend));
        return track;
    }

    /// <summary>Plays a clip once the one before it on its track is over, or has gone round once.</summary>
    public Track? Queue(string clip, bool? loops = null, float blend = UsualBlend)
    {
        if (Find(clip) is not { } found) return null;
        var track = TrackAt(found.Track);
        if (track.Clip is null) return Play(clip, loops, blend);
        track.Add(new(found, loops ?? found.Loops, blend));
        return track;
    }

    /// <summary>Ends a clip, wherever it plays, and leaves its bones to the tracks below.</summary>
    public void Stop(string clip, float blend = UsualBlend)
    {
        foreach (var track in tracks)
            if (track.Clip?.Name == clip)
            {
                track.ClearQueue();
                Change(track, new(null, false, blend));
            }
    }

    public Track TrackAt(int number)
    {
        while (tracks.Count <= number) tracks.Add(new(tracks.Count));
        return tracks[number];
    }

    private void Change(Track track, Cue cue)
    {
        Glide(track.Lines, cue.Blend);
        track.Begin(cue);
        Glide(track.Lines, cue.Blend);
        isPoseDue = true;
    }

    private void Glide(ClipLine[] lines, float blend)
    {
        foreach (var line in lines)
            if (line.IsOnBone) Skeleton.Bones[line.Target].Glide(blend);
    }

    private bool IsFree(string clip) => Find(clip) is { } found && TrackAt(found.Track).Clip is null;

    private FigureClip? Find(string clip)
    {
        if (!Skeleton.Art.Clips.TryGetValue(clip, out var found)) Skeleton.Art.ReportMissing(clip);
        return found;
    }
}
