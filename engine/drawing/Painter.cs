namespace Zyrel.Engine;

/// <summary>Takes what is to be drawn, back to front, and hands it to the graphics card in as few calls as it can.</summary>
public sealed partial class Painter
{
    private readonly Mesh collected = new();
    private readonly List<Batch> batches = [];
    private Batch current;
    private View view;

    /// <summary>Only this part of the screen is painted, in pixels from the lower left; null for all of it.</summary>
    public Area? Clip { get; set; }

    /// <summary>Where the paint goes; null while nobody looks: everything is laid out as always, but nothing is drawn.</summary>
    internal Target? Target { get; set; }

    /// <summary>Begins a picture of what is seen in this view.</summary>
    internal void Begin(in View view) => this.view = view;

    /// <summary>What the card draws in one call: a run of quads that share everything but their corners.</summary>
    private record struct Batch(Texture? Texture, Material? Material, Area? Clip, bool IsSolid, int Start);

    /// <summary>Draws a thing where its object is, in its own colour, made fainter by <paramref name="alpha"/>.</summary>
    public void Draw(Drawable thing, float alpha = 1, float light = 1)
    {
        var quads = thing.Mesh.Vertices;
        var tint = thing.Tint;
        alpha *= tint.A;
        if (Target is null || quads.Length == 0 || alpha <= 0) return;
        Draw(quads, thing.Texture.Alive(), thing.Material, thing.Placement, new Vector4(new Vector3(tint.R, tint.G, tint.B) * light, 1) * alpha);
    }

    private void Draw(ReadOnlySpan<Vertex> quads, Texture? texture, Material? material, in Matrix4x4 placement, Vector4 color)
    {
        var batch = new Batch(texture, material, Clip, IsSolid: false, Start: 0);
        if (material is null && texture?.Cover is { } cover) CollectParts(quads, cover, batch, placement, color);
        else Place(quads, Collect(batch, quads.Length), placement, color);
    }

    /// <summary>Makes room for corners, which the caller fills.</summary>
    private Span<Vertex> Collect(Batch batch, int count)
    {
        if (batches.Count == 0 || batch != current with { Start = 0 })
        {
            current = batch with { Start = collected.Count };
            batches.Add(current);
            batch.Texture?.Expect();
        }
        return collected.Add(count);
    }

    /// <summary>Brings corners into the world and multiplies their colours by the tint and by their alpha.</summary>
    private static void Place(ReadOnlySpan<Vertex> from, Span<Vertex> to, in Matrix4x4 world, Vector4 tint)
    {
        var isPlain = tint == Vector4.One;
        for (var i = 0; i < from.Length; i++)
        {
            ref readonly var corner = ref from[i];
            ref var placed = ref to[i];
            placed = corner;
            placed.Position = Vector3.Transform(corner.Position, world);
            if (isPlain && corner.Color.A == 255) continue;
            var color = new Vector4(corner.Color.R, corner.Color.G, corner.Color.B, 255) * tint * (corner.Color.A / 255f)
                + new Vector4(0.5f);
            placed.Color = new((byte)color.X, (byte)color.Y, (byte)color.Z, (byte)color.W);
        }
    }
}
