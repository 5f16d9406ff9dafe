namespace Zyrel;

/// <summary>How a piece of music is cut, in samples: an intro, a body that repeats, an outro that rings over the next turn.</summary>
internal readonly record struct MusicParts(int Rate, int Length, int Intro, int Outro)
{
    /// <summary>Where the body ends and begins anew.</summary>
    public int End => Length - Outro;
    public int Turn => End - Intro;

    public static MusicParts Of(ZyrelBGMEvent music, SoundClip clip)
    {
        var beat = 60.0 / music.BPM * clip.Rate;
        return new(clip.Rate, clip.Length, (int)(beat * music.introBeats), (int)(beat * music.outroBeats));
    }

    /// <summary>Where the piece has come to some seconds after it was at a sample.</summary>
    public int After(int sample, double seconds)
    {
        var place = sample + (long)Math.Round(seconds * Rate);
        return (int)(place < End ? place : Intro + (place - End) % Turn);
    }
}
