namespace Zyrel.Engine;

/// <summary>Sound as numbers: 16 bits a sample, the channels side by side.</summary>
public sealed record Recording(short[] Samples, int Channels, int Rate)
{
    public static readonly Recording Nothing = new([], 1, 48000);

    /// <summary>Length in samples of one channel.</summary>
    public int Length { get; } = Samples.Length / Channels;
}
