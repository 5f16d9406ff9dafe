using NVorbis;

namespace Zyrel.Engine;

/// <summary>A sound of the content folder: "sea/loop" is sound/sea/loop.wav or .ogg.</summary>
public sealed class SoundClip(string key) : Asset(key)
{
    /// <summary>Length in samples of one channel; 0 until the clip is loaded.</summary>
    public int Length => Recording.Length;

    /// <summary>Samples a second.</summary>
    public int Rate => Recording.Rate;

    internal Recording Recording { get; private set; } = Recording.Nothing;

    protected override string Folder => "sound";

    protected override void Load()
    {
        var path = ContentFolder.PathOf(Place);
        try
        {
            Recording = File.Exists(path + ".ogg") ? ReadVorbis(path + ".ogg") : WavFile.Read(path + ".wav");
        }
        catch (Exception error) when (error is IOException or InvalidDataException or ArgumentException)
        {
            Log.Error($"Sound \"{Key}\": {error.Message}");
        }
    }

    /// <summary>Every voice holds the clip that it plays, so nobody listens any more.</summary>
    protected override void Unload()
    {
        Recording.Dispose();
        Recording = Recording.Nothing;
    }

    private static Recording ReadVorbis(string path)
    {
        using var reader = new VorbisReader(path);
        var recording = new Recording((int)reader.TotalSamples, reader.Channels, reader.SampleRate);
        var samples = recording.Samples;
        var part = new float[4096 * reader.Channels];
        var length = 0;
        while (reader.ReadSamples(part, 0, Math.Min(part.Length, samples.Length - length)) is > 0 and var count)
            foreach (var sample in part.AsSpan(0, count)) samples[length++] = (short)(Math.Clamp(sample, -1, 1) * short.MaxValue);
        return recording;
    }
}
