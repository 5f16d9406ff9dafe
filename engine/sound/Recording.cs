namespace Zyrel.Engine;

/// <summary>Sound as numbers: 16 bits a sample, the channels side by side.</summary>
public sealed class Recording(int length, int channels, int rate) : IDisposable
{
    public static readonly Recording Nothing = new(0, 1, 48000);

    private readonly OwnMemory<short> samples = new(length * channels);

    public Recording(ReadOnlySpan<short> samples, int channels, int rate) : this(samples.Length / channels, channels, rate) =>
        samples[..Samples.Length].CopyTo(Samples);

    public Span<short> Samples => samples.All;
    public int Channels { get; } = channels;
    public int Rate { get; } = rate;

    /// <summary>Length in samples of one channel.</summary>
    public int Length { get; } = length;

    public void Dispose() => samples.Dispose();
}
