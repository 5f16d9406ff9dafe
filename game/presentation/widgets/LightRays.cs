namespace Zyrel;

/// <summary>Turns the plain colour beside it into rays that go out from the middle and fade towards the edge.</summary>
public sealed class LightRays : Component, IMeshEffect
{
    public int count = 12;

    /// <summary>How much of the circle they take up.</summary>
    public float share = 0.4f;

    public void Change(Mesh mesh)
    {
        if (mesh.Count == 0 || Get<Graphic>() is not { } graphic) return;
        var (color, radius) = (mesh.Vertices[0].Color, graphic.Rect.Area.Size / 2);
        var (middle, far) = (new Vertex { Color = color }, new Vertex { Color = color with { A = 0 } });
        mesh.Clear();
        var corners = mesh.Add(count * 4);
        for (var i = 0; i < count; i++)
        {
            // No two are equally wide.
            var (from, width) = (MathF.Tau * i / count, MathF.Tau * share / count * (0.7f + i * 5 % 4 * 0.2f));
            corners[i * 4] = corners[i * 4 + 3] = middle;
            corners[i * 4 + 1] = far with { Position = At(from + width) };
            corners[i * 4 + 2] = far with { Position = At(from) };
        }

        Vector3 At(float angle) => new(MathF.Cos(angle) * radius.X, MathF.Sin(angle) * radius.Y, 0);
    }
}
