namespace Zyrel.Engine;

/// <summary>A level that is moved by hand or moves by itself for a while.</summary>
internal sealed class Fader
{
    private float from = 1;
    private float to = 1;
    private float seconds;
    private float passed;

    public float Level { get; private set; } = 1;

    public void MoveTo(float level, float duration = 0)
    {
        (from, to, seconds, passed) = (Level, Mixer.Level(level), duration, 0);
        if (!(duration > 0)) Level = to;
    }

    public void Step(float delta)
    {
        if (Level == to) return;
        passed += delta;
        Level = passed < seconds ? float.Lerp(from, to, passed / seconds) : to;
    }
}
