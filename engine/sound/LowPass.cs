namespace Zyrel.Engine;

/// <summary>Takes the high tones out of a sound, 12 decibels an octave. It may be tuned while it sounds.</summary>
internal sealed class LowPass
{
    private const float Inaudible = 1e-6f;
    private const float Damping = 1.41421356f;
    private float a1, a2, a3;
    private float first, second;

    /// <summary>Tells whether something is still to come after the sound has ended.</summary>
    public bool IsRinging => Math.Abs(first) + Math.Abs(second) > Inaudible;

    public void Tune(float hertz)
    {
        var g = MathF.Tan(MathF.PI * hertz / Mixer.Rate);
        a1 = 1 / (1 + g * (g + Damping));
        a2 = g * a1;
        a3 = g * a2;
    }

    /// <summary>A state-variable filter: unlike simpler ones it stays calm while its tuning moves.</summary>
    public float Pass(float sample)
    {
        var rest = sample - second;
        var band = a1 * first + a2 * rest;
        var low = second + a2 * first + a3 * rest;
        first = 2 * band - first;
        second = 2 * low - second;
        return low;
    }
}
