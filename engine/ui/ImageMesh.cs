namespace Zyrel.Engine;

/// <summary>The ways to spread a picture over a rectangle.</summary>
internal static class ImageMesh
{
    /// <summary>Nine parts: the corners keep their size, the edges grow one way, the middle both ways.</summary>
    public static void Slice(Mesh mesh, Area area, Vector2 size, Vector4 border)
    {
        if (border == Vector4.Zero)
        {
            mesh.AddQuad(area, Area.Whole, Color32.White);
            return;
        }
        // A rectangle smaller than both its edges has them shrunk alike.
        var shrink = Vector2.Min(Vector2.One, area.Size / Vector2.Max(new(border.X + border.Z, border.Y + border.W), new(0.001f)));
        Span<float> x = [area.Min.X, area.Min.X + border.X * shrink.X, area.Max.X - border.Z * shrink.X, area.Max.X];
        Span<float> y = [area.Min.Y, area.Min.Y + border.Y * shrink.Y, area.Max.Y - border.W * shrink.Y, area.Max.Y];
        Span<float> u = [0, border.X / size.X, 1 - border.Z / size.X, 1];
        Span<float> v = [0, border.Y / size.Y, 1 - border.W / size.Y, 1];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var place = new Area(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]);
                if (place.IsEmpty) continue;
                mesh.AddQuad(place, new(u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row]), Color32.White);
            }
    }

    /// <summary>Repeats the picture at its own size from the upper left corner.</summary>
    public static void Tile(Mesh mesh, Area area, Vector2 size)
    {
        if (size.X < 1 || size.Y < 1) return;
        for (var top = area.Max.Y; top > area.Min.Y; top -= size.Y)
            for (var left = area.Min.X; left < area.Max.X; left += size.X)
            {
                var part = Vector2.Min(size, new(area.Max.X - left, top - area.Min.Y));
                var shown = part / size;
                mesh.AddQuad(new(left, top - part.Y, part.X, part.Y), new(0, 1 - shown.Y, shown.X, shown.Y), Color32.White);
            }
    }
}
