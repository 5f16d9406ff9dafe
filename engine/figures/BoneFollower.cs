namespace Zyrel.Engine;

/// <summary>Keeps its object on a bone of a figure: a light in a hand, a point above a head.</summary>
public sealed class BoneFollower : Component
{
    /// <summary>The one that it hangs on, if none is given.</summary>
    public Figure? Figure { get; set; }
    public string Bone { get; set; } = "";

    /// <summary>Turns with the bone too.</summary>
    public bool Turns { get; set; }

    /// <summary>Goes to where the bone is now.</summary>
    public void Refresh()
    {
        Figure ??= Object.GetAbove<Figure>();
        if (Figure.Alive() is not { } figure || figure.Puppet.Skeleton.FindBone(Bone) is not { } bone) return;
        Transform.Position = figure.PlaceOf(bone);
        if (Turns) Transform.Angle = figure.DrawnSide * figure.Puppet.Side * bone.WorldAngle;
    }

    protected override void OnEnable() => Refresh();
    protected override void OnLateUpdate() => Refresh();
}
