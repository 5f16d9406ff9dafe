namespace Zyrel;

/// <summary>Draws a line of one colour around the picture or text beside it.</summary>
public sealed class UIOutlineEx : Component, IMeshEffect
{
    private readonly Material material = new("outline");
    private Color outlineColor = Color.White;
    private int outlineWidth = 2;
    private float pixels;

    public Color OutlineColor
    {
        get => outlineColor;
        set
        {
            outlineColor = value;
            material.Set("outlineColor", value);
        }
    }

    /// <summary>In canvas units.</summary>
    public int OutlineWidth
    {
        get => outlineWidth;
        set
        {
            outlineWidth = value;
            Get<Graphic>()?.MarkMeshStale();
        }
    }

    /// <summary>Lays a grown copy of every quad behind all of them. It carries the part of the texture that it may look at, and shows only the line.</summary>
    public void Change(Mesh mesh)
    {
        var count = mesh.Count;
        mesh.Add(count);
        var corners = mesh.Vertices;
        corners[..count].CopyTo(corners[count..]);
        foreach (ref var corner in corners[count..]) corner.UV2 = corner.UV3 = Vector2.Zero;
        for (var i = 0; i < count; i += 4) Grow(corners.Slice(i, 4), outlineWidth);
    }

    protected override void OnEnable()
    {
        material.Set("outlineColor", outlineColor);
        SetMaterial(material);
    }

    protected override void OnDisable() => SetMaterial(null);

    /// <summary>The shader counts in pixels, whatever the size of the window.</summary>
    protected override void OnLateUpdate()
    {
        var now = outlineWidth * Vector3.TransformNormal(Vector3.UnitX, Transform.World).Length();
        if (now == pixels) return;
        pixels = now;
        material.Set("outlineWidth", now);
    }

    private static void Grow(Span<Vertex> quad, float width)
    {
        var (right, up) = (quad[3].Position - quad[0].Position, quad[1].Position - quad[0].Position);
        var (rightUV, upUV) = (quad[3].UV - quad[0].UV, quad[1].UV - quad[0].UV);
        var (min, max) = (Vector2.Min(quad[0].UV, quad[2].UV), Vector2.Max(quad[0].UV, quad[2].UV));
        // A quad without any size, such as that of a space, has no direction to grow in.
        if (right == Vector3.Zero || up == Vector3.Zero) return;
        var (sideways, upwards) = (width / right.Length(), width / up.Length());
        for (var i = 0; i < 4; i++)
        {
            var (x, y) = (i is 2 or 3 ? sideways : -sideways, i is 1 or 2 ? upwards : -upwards);
            quad[i].Position += right * x + up * y;
            quad[i].UV += rightUV * x + upUV * y;
            (quad[i].UV2, quad[i].UV3) = (min, max);
        }
    }

    private void SetMaterial(Material? material)
    {
        if (Get<Graphic>() is not { } graphic) return;
        graphic.Material = material;
        graphic.MarkMeshStale();
    }
}
