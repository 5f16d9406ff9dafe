namespace Zyrel.Engine;

/// <summary>Turns as three angles in degrees: first about z, then x, then y.</summary>
public static class Angles
{
    private const float Degree = MathF.PI / 180;

    public static Quaternion ToTurn(Vector3 angles) =>
        Quaternion.CreateFromYawPitchRoll(angles.Y * Degree, angles.X * Degree, angles.Z * Degree);

    public static Vector3 Of(Quaternion turn)
    {
        var m = Matrix4x4.CreateFromQuaternion(turn);
        var x = MathF.Asin(Math.Clamp(-m.M32, -1, 1));
        var y = MathF.Atan2(m.M31, m.M33);
        var z = MathF.Atan2(m.M12, m.M22);
        return new Vector3(x, y, z) / Degree;
    }
}
