namespace Zyrel.Engine;

/// <summary>A jointed paper figure on a canvas. Its feet are on the lower edge of the rectangle, which is as high as somebody who stands.</summary>
public sealed class FigureGraphic : Graphic
{
    private Puppet? puppet;

    /// <summary>Who it is: "korrin". Set before the figure wakes.</summary>
    public FigureArt Art { get; set; }

    /// <summary>What it does until told otherwise.</summary>
    public string Clip { get; set; } = "idle";
    public bool StartsLeft { get; set; }

    /// <summary>Its bones, clips and clothes.</summary>
    public Puppet Puppet => puppet ??= Puppet.Make(Art, Clip, StartsLeft, MarkMeshStale);

    public override Texture? Texture => Puppet.Skeleton.Art.Texture;

    protected override void OnCreate() => _ = Puppet;
    protected override void OnAnimate() => Puppet.Update(Clock.Delta);
    protected override void OnDestroy() => puppet?.Release();

    protected override void Build(Mesh mesh)
    {
        var size = Rect.Area.Size.Y / FigureArt.StandingHeight;
        Puppet.Skeleton.Build(mesh, new(size * Puppet.Width, size));
        var feet = Rect.Area.Min + new Vector2(Rect.Area.Size.X / 2, 0);
        foreach (ref var corner in mesh.Vertices) corner.Position += new Vector3(feet, 0);
    }
}
