namespace Zyrel;

/// <summary>Bends the pictures beside it like a sheet of paper that is turned: over a cone, and about the left edge of their rectangle.</summary>
public sealed class UIMeshModifier : Component, IMeshEffect
{
    /// <summary>The cone was made for sheets less than one unit wide.</summary>
    private const float Unit = 2160;

    /// <summary>One looks at the journal from above, where little is seen of how high a sheet rises.</summary>
    private const float Flatness = 0.16f;

    /// <summary>What is turned away from the light is darker by this part.</summary>
    private const float Shade = 0.16f;

    public int tessQuadX = 10;
    public int tessQuadY = 10;

    /// <summary>Shows the back of the sheet; each side is seen only where it faces the reader.</summary>
    public bool isBack;

    private Vertex[] flat = [];
    private float theta;
    private float apexY;

    /// <summary>How far the bending is, from 0 to 1. It is flat at both ends.</summary>
    public float T
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Refresh(Object);
        }
    }

    /// <summary>How far the sheet is turned over, in degrees.</summary>
    public float Turn
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Refresh(Object);
        }
    }

    public void Change(Mesh mesh)
    {
        if (mesh.Count == 0) return;
        SetCone(T);
        var count = mesh.Count;
        if (flat.Length < count) flat = new Vertex[count];
        mesh.Vertices.CopyTo(flat);
        mesh.Clear();
        var view = View.OfPixels(Screen.Size);
        for (var quad = 0; quad < count; quad += 4)
            for (var row = 0; row < tessQuadY; row++)
                for (var column = 0; column < tessQuadX; column++) AddPart(mesh, flat.AsSpan(quad, 4), column, row, view);
    }

    /// <summary>Takes a small part of the flat sheet to where it is now. What faces away is hidden, what stands steep is darker.</summary>
    public void BendQuad(Span<Vertex> corners, View view)
    {
        foreach (ref var corner in corners) corner.Position = Bend(new(corner.Position.X, corner.Position.Y));
        var (low, side, top) = (OnScreen(corners[0]), OnScreen(corners[1]), OnScreen(corners[2]));
        var isTurnedAway = (side.X - low.X) * (top.Y - low.Y) - (side.Y - low.Y) * (top.X - low.X) > 0;
        var across = Vector3.Normalize(Vector3.Cross(corners[1].Position - corners[0].Position, corners[3].Position - corners[0].Position));
        var light = 1 - Shade * (1 - MathF.Abs(across.Z));
        foreach (ref var corner in corners)
        {
            var (r, g, b, a) = corner.Color;
            corner.Color = isTurnedAway == isBack ? new((byte)(r * light), (byte)(g * light), (byte)(b * light), a) : default;
        }

        Vector3 OnScreen(Vertex corner) => view.ToScreen(Transform.ToWorld(corner.Position));
    }

    /// <summary>Where a point of the flat sheet is now.</summary>
    private Vector3 Bend(Vector2 point)
    {
        var bent = Curl(point / Unit);
        var (sin, cos) = MathF.SinCos(Turn * MathF.PI / 180);
        return new Vector3(bent.X * cos + bent.Z * sin, bent.Y, (bent.Z * cos - bent.X * sin) * Flatness) * Unit;
    }

    /// <summary>Wraps a point about a cone that stands below the sheet.</summary>
    private Vector3 Curl(Vector2 point)
    {
        var distance = Vector2.Distance(point, new(0, apexY));
        // The tip of the cone stays where it is.
        if (distance == 0) return new(point, 0);
        var (sin, cos) = MathF.SinCos(theta);
        var radius = distance * sin;
        var around = MathF.Asin(Math.Clamp(point.X / distance, -1, 1)) / sin;
        var depth = radius * (1 - MathF.Cos(around));
        return new(radius * MathF.Sin(around), distance + apexY - depth * sin, -depth * cos);
    }

    /// <summary>The cone is wide open at first, closes quickly, and opens again towards the end.</summary>
    private void SetCone(float t) => (theta, apexY) = t switch
    {
        <= 0 => (MathF.PI / 2, -15),
        <= 0.15f => (Radians(90 - 82 * Ease(MathF.Pow(t / 0.15f, 0.05f))), -15 + 12.5f * Ease(MathF.Sqrt(t / 0.15f))),
        <= 0.4f => (Radians(8 - 2 * (t - 0.15f) * 4), -2.5f - (t - 0.15f) * 4),
        _ => (Radians(6 + 84 * Ease(MathF.Pow((Math.Min(t, 1) - 0.4f) / 0.6f, 10))), -3.5f - 11.5f * Ease(MathF.Pow((Math.Min(t, 1) - 0.4f) / 0.6f, 2))),
    };

    private static float Ease(float part) => MathF.Sin(part * MathF.PI / 2);
    private static float Radians(float degrees) => degrees * MathF.PI / 180;

    private void AddPart(Mesh mesh, ReadOnlySpan<Vertex> quad, int column, int row, View view)
    {
        var (left, right) = ((float)column / tessQuadX, (column + 1f) / tessQuadX);
        var (low, high) = ((float)row / tessQuadY, (row + 1f) / tessQuadY);
        var corners = mesh.Add(4);
        corners[0] = Between(quad, left, low);
        corners[1] = Between(quad, left, high);
        corners[2] = Between(quad, right, high);
        corners[3] = Between(quad, right, low);
        BendQuad(corners, view);
    }

    private static Vertex Between(ReadOnlySpan<Vertex> quad, float x, float y) => new()
    {
        Position = Vector3.Lerp(Vector3.Lerp(quad[0].Position, quad[3].Position, x), Vector3.Lerp(quad[1].Position, quad[2].Position, x), y),
        Color = quad[0].Color,
        UV = Vector2.Lerp(Vector2.Lerp(quad[0].UV, quad[3].UV, x), Vector2.Lerp(quad[1].UV, quad[2].UV, x), y),
    };

    private static void Refresh(SceneObject thing)
    {
        // A sheet has two: the picture of a page, and what shows as long as there is none.
        for (var i = 0; i < thing.Components.Count; i++) (thing.Components[i] as Graphic)?.MarkMeshStale();
        foreach (var child in thing.Children) Refresh(child);
    }
}
