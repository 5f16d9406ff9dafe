namespace Zyrel.Engine;

/// <summary>Shows at its own place what another thing looks like just now: a crowd for the price of a few.</summary>
public sealed class Twin : WorldGraphic
{
    public WorldGraphic? Original { get; set; }

    public override Texture? Texture => Original.Alive()?.Texture;

    /// <summary>Lamps shine on it where it stands itself.</summary>
    public override Color Tint => Color * Lamplight.At(Transform.Position);

    /// <summary>The other one moves on without saying so.</summary>
    protected override void LookForChanges() => MarkMeshStale();

    protected override void Build(Mesh mesh)
    {
        if (Original.Alive() is not { } original) return;
        var corners = original.Mesh.Vertices;
        corners.CopyTo(mesh.Add(corners.Length));
    }
}
