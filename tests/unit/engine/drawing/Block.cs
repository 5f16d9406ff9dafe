namespace Zyrel.Tests;

/// <summary>A plain rectangle in the world, white unless tinted.</summary>
public sealed class Block : WorldGraphic
{
    public Area Place = new(0, 0, 1, 1);
    public override Texture? Texture => null;
    protected override void Build(Mesh mesh) => mesh.AddQuad(Place, new(0, 0, 1, 1), Color32.White);
}
