namespace Zyrel.Engine;

/// <summary>Adds up everything that sounds, block by block. It runs on the audio thread: no allocation, no waiting.</summary>
internal sealed class Mixer
{
    /// <summary>Samples a second.</summary>
    public const int Rate = 48000;

    /// <summary>Samples that are mixed in one go, about five milliseconds.</summary>
    public const int Block = 256;
    private const int MostVoices = 128;
    private const float Knee = 0.7f;
    private const float Loudest = 8;

    private readonly float[] output = new float[2 * Block];
    private volatile MixerGroup[] groups = [];
    private long mixed;
    private float volume = 1;

    public Voice[] Voices { get; } = [.. Enumerable.Range(0, MostVoices).Select(_ => new Voice())];
    public MixerGroup[] Groups => groups;

    /// <summary>Volume of everything together.</summary>
    public float Volume { get; set => field = Level(value); } = 1;

    /// <summary>How many samples were mixed since the start.</summary>
    public long Mixed => Volatile.Read(ref mixed);

    public void Add(MixerGroup group) => groups = [.. groups, group];

    /// <summary>The next block, left and right in turn. It is overwritten by the one after.</summary>
    public ReadOnlySpan<float> Next()
    {
        Array.Clear(output);
        foreach (var voice in Voices)
            if (voice.State == VoiceState.Playing) voice.Mix(mixed);
        foreach (var group in groups) group.AddTo(output);

        var slope = Glide(volume, Volume) / Block;
        for (var i = 0; i < Block; i++)
        {
            volume += slope;
            output[2 * i] = Tame(volume * output[2 * i]);
            output[2 * i + 1] = Tame(volume * output[2 * i + 1]);
        }
        Volatile.Write(ref mixed, mixed + Block);
        return output;
    }

    /// <summary>How far a level goes within one block: quick enough to follow a hand, slow enough not to click.</summary>
    public static float Glide(float level, float wanted)
    {
        var way = wanted - level;
        return Math.Abs(way) < 1e-4f ? way : 0.3f * way;
    }

    /// <summary>A volume as it can be used: nonsense counts as silence, or it would stay in the filters for ever.</summary>
    public static float Level(float wanted) => wanted > 0 ? Math.Min(wanted, Loudest) : 0;

    /// <summary>Bends what would be too loud instead of cutting it off.</summary>
    private static float Tame(float sample)
    {
        var over = Math.Abs(sample) - Knee;
        return over <= 0 ? sample : MathF.CopySign(Knee + (1 - Knee) * MathF.Tanh(over / (1 - Knee)), sample);
    }
}
