namespace Zyrel.Engine;

/// <summary>Catches the pointer without showing anything.</summary>
public sealed class HitArea : Graphic
{
    public override Texture? Texture => null;

    protected override void Build(Mesh mesh) { }
}
