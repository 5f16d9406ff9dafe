using System.Runtime.InteropServices;

namespace Zyrel.Engine;

/// <summary>A colour as the graphics card wants it.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Color32(byte R, byte G, byte B, byte A)
{
    public static readonly Color32 White = new(255, 255, 255, 255);

    public static implicit operator Color32(Color color) =>
        new(ToByte(color.R), ToByte(color.G), ToByte(color.B), ToByte(color.A));

    private static byte ToByte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}

/// <summary>One corner of a quad. The second and third texture coordinates are for shaders that want more than a picture.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector3 Position;
    public Color32 Color;
    public Vector2 UV;
    public Vector2 UV2;
    public Vector2 UV3;
}
