namespace Zyrel.Sounds;

/// <summary>A sound while it is being made.</summary>
/// <remarks>On a round tape all that runs over the end goes on at the beginning, so it can be looped without a seam.</remarks>
public sealed class Tape(double seconds, int rate = 48000, bool isRound = false)
{
    public int Rate { get; } = rate;
    public bool IsRound { get; } = isRound;
    public float[] Samples { get; } = new float[(int)Round(seconds * rate)];

    /// <summary>The same hiss for the same seed.</summary>
    public static Tape Noise(double seconds, int seed, int rate = 48000, bool isRound = false)
    {
        var random = new Random(seed);
        var tape = new Tape(seconds, rate, isRound);
        foreach (ref var sample in tape.Samples.AsSpan()) sample = random.NextSingle() * 2 - 1;
        return tape;
    }

    /// <summary>Adds a sound that is given by its time in seconds. It is asked for one sample after the other.</summary>
    public Tape Add(double at, double seconds, Func<double, double> sound)
    {
        var start = (int)Round(at * Rate);
        for (var i = 0; i < (int)(seconds * Rate); i++) Add(start + i, sound((double)i / Rate));
        return this;
    }

    public Tape Add(Tape other, double at = 0, double volume = 1)
    {
        var start = (int)Round(at * Rate);
        for (var i = 0; i < other.Samples.Length; i++) Add(start + i, volume * other.Samples[i]);
        return this;
    }

    /// <summary>The same sound for a tape that runs faster.</summary>
    public Tape AtRate(int rate) => new Tape((double)Samples.Length / Rate, rate, IsRound).Add(0, (double)Samples.Length / Rate, time =>
    {
        var place = time * Rate;
        var next = Samples[Min((int)place + 1, Samples.Length - 1)];
        return double.Lerp(Samples[(int)place], next, place - (int)place);
    });

    /// <summary>Makes it louder and softer in the course of time.</summary>
    public Tape Shape(Func<double, double> volume)
    {
        for (var i = 0; i < Samples.Length; i++) Samples[i] *= (float)volume((double)i / Rate);
        return this;
    }

    public Tape Shape(Tape volume)
    {
        for (var i = 0; i < Samples.Length; i++) Samples[i] *= volume.Samples[i];
        return this;
    }

    public Tape LowPass(double hertz) => Through(new Filter(hertz, Rate).Low);
    public Tape HighPass(double hertz) => Through(new Filter(hertz, Rate).High);
    public Tape Band(double low, double high) => HighPass(low).LowPass(high);

    /// <summary>A small warm room around the sound.</summary>
    public Tape Room(double volume, double size = 1) => Through(new Room(Rate, volume, size).Pass);

    public Tape Through(Func<double, double> effect)
    {
        // Going round once before tells the effect what came before the beginning.
        if (IsRound)
            foreach (var sample in Samples) effect(sample);
        foreach (ref var sample in Samples.AsSpan()) sample = (float)effect(sample);
        return this;
    }

    private void Add(int index, double sample)
    {
        if (IsRound) index = (index % Samples.Length + Samples.Length) % Samples.Length;
        if ((uint)index < (uint)Samples.Length) Samples[index] += (float)sample;
    }
}
