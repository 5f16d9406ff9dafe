namespace Zyrel.Engine;

/// <summary>A list of quads, four corners each: lower left, upper left, upper right, lower right.</summary>
public sealed class Mesh
{
    private Vertex[] vertices = [];

    public int Count { get; private set; }

    /// <summary>All corners, to be changed in place.</summary>
    public Span<Vertex> Vertices => vertices.AsSpan(0, Count);

    public void Clear() => Count = 0;

    /// <summary>Adds corners that the caller fills; what stands in them before is anything.</summary>
    public Span<Vertex> Add(int count)
    {
        if (Count + count > vertices.Length) Array.Resize(ref vertices, Math.Max(vertices.Length * 2, Count + count));
        Count += count;
        return vertices.AsSpan(Count - count, count);
    }

    /// <summary>Adds an upright quad that shows a part of a texture.</summary>
    public void AddQuad(Area place, Area part, Color32 color)
    {
        var corners = Add(4);
        corners[0] = Corner(place.Min.X, place.Min.Y, part.Min.X, part.Min.Y, color);
        corners[1] = Corner(place.Min.X, place.Max.Y, part.Min.X, part.Max.Y, color);
        corners[2] = Corner(place.Max.X, place.Max.Y, part.Max.X, part.Max.Y, color);
        corners[3] = Corner(place.Max.X, place.Min.Y, part.Max.X, part.Min.Y, color);
    }

    private static Vertex Corner(float x, float y, float u, float v, Color32 color) =>
        new() { Position = new(x, y, 0), UV = new(u, v), Color = color };
}
