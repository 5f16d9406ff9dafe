namespace Zyrel.Adventure;

public sealed partial class MainCamera
{
    /// <summary>Degrees of turning for one unit of strength.</summary>
    private const float Tilt = 8;

    private float shakeStrength;
    private float shakeTime;
    private float shakeAge;
    private bool tilts;

    /// <summary>Raised with the strength and the seconds of every shake.</summary>
    public static event Action<float, float>? Shaken;

    /// <summary>Shakes the picture by up to <paramref name="strength"/> units; 0 ends a shake that is under way.</summary>
    public void Shake(float strength, float seconds, bool alsoTurns = false)
    {
        (shakeStrength, shakeTime, shakeAge, tilts) = (strength, strength == 0 ? 0 : seconds, 0, alsoTurns);
        Shaken?.Invoke(strength, seconds);
    }

    private void Shake(ref Vector3 place, ref Vector3 angles)
    {
        if (shakeAge >= shakeTime) return;
        shakeAge += Clock.Delta;
        // It dies away in its last moments, however long it went on.
        var strength = shakeStrength * Math.Clamp((shakeTime - shakeAge) / 0.3f, 0, 1);
        place += new Vector3(Wobble(31, 47), Wobble(37, 53), 0) * strength;
        if (tilts) angles.Z += Wobble(29, 41) * strength * Tilt;
    }

    /// <summary>From -1 to 1, never twice the same for long.</summary>
    private float Wobble(float one, float other) => (MathF.Sin(shakeAge * one) + MathF.Sin(shakeAge * other)) / 2;
}
