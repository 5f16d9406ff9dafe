namespace Zyrel.Engine;

/// <summary>Sounds that are made louder, softer or duller together, such as all music.</summary>
public sealed class MixerGroup
{
    /// <summary>A low-pass this high lets everything through.</summary>
    public const float Open = 22000;
    private const float Lowest = 20;

    private readonly Fader own = new();
    private readonly Fader snapshot = new();
    private readonly float[] sum = new float[2 * Mixer.Block];
    private readonly LowPass left = new();
    private readonly LowPass right = new();
    private float volume = 1;
    private float cutoff = Open;
    private bool isRinging;

    internal MixerGroup(string name) => Name = name;

    public string Name { get; }

    public float Volume
    {
        get => own.Level;
        set => own.MoveTo(value);
    }

    /// <summary>Tones above this many hertz are dulled.</summary>
    public float Cutoff { get; set => field = value > Lowest ? Math.Min(value, Open) : Lowest; } = Open;

    public void FadeTo(float volume, float seconds) => own.MoveTo(volume, seconds);

    internal void Follow(MixerSnapshot scene, float seconds) => snapshot.MoveTo(scene.VolumeOf(Name), seconds);

    internal void Step(float delta)
    {
        own.Step(delta);
        snapshot.Step(delta);
    }

    /// <summary>Where the voices of this group add their sound; on the audio thread, like all below.</summary>
    internal Span<float> Take()
    {
        isRinging = true;
        return sum;
    }

    /// <summary>Hands over what the voices left here.</summary>
    internal void AddTo(Span<float> output)
    {
        var wantedVolume = own.Level * snapshot.Level;
        if (!isRinging)
        {
            (volume, cutoff) = (wantedVolume, Cutoff);
            return;
        }
        var slope = Mixer.Glide(volume, wantedVolume) / Mixer.Block;
        cutoff += Mixer.Glide(cutoff, Cutoff);
        left.Tune(cutoff);
        right.Tune(cutoff);
        for (var i = 0; i < Mixer.Block; i++)
        {
            volume += slope;
            output[2 * i] += volume * left.Pass(sum[2 * i]);
            output[2 * i + 1] += volume * right.Pass(sum[2 * i + 1]);
        }
        Array.Clear(sum);
        isRinging = left.IsRinging || right.IsRinging;
    }
}
