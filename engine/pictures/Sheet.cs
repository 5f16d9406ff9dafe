namespace Zyrel.Engine;

/// <summary>A picture that stands upright in the world like a sheet of cardboard, its pivot at the object's place.</summary>
/// <remarks>
/// A sheet that belongs to a painted stage puts its object where the drawing has it: so far away and so large
/// that it looks as painted from the home view, and passes as fast as its parallax says when the camera slides.
/// </remarks>
public sealed class Sheet : PaintedGraphic
{
    private bool isCarried;

    /// <summary>How fast it passes, compared with the stage plane; the drawing's own "data-parallax" if not given.</summary>
    public float? Parallax { get; set; }

    /// <summary>Where the pivot lies in the drawing of the stage, in its units from the upper left corner. Groups of that drawing know it.</summary>
    public Vector2? Spot { get; set; }

    /// <summary>The lower left and the upper right corner, in the world.</summary>
    public (Vector3, Vector3)? Corners
    {
        get
        {
            if (Sprite?.Finish() != true) return null;
            var (size, pivot) = (Sprite.Size / HomeView.UnitsPerMetre, Sprite.Pivot);
            return (Transform.ToWorld(new(-size * pivot, 0)), Transform.ToWorld(new(size * (Vector2.One - pivot), 0)));
        }
    }

    /// <summary>What somebody wears or carries is lit by the lamps as they are. All else is painted in its own light.</summary>
    public override Color Tint => isCarried ? Color * Lamplight.At(Transform.Position) : Color;

    protected override void OnParentChanged() => isCarried = Object.GetAbove<Figure>() is not null;

    protected override void OnCreate()
    {
        OnParentChanged();
        if (Sprite?.Finish() != true || (Parallax ?? Sprite.Parallax) is not { } parallax) return;
        Transform.Position = Room.ToWorld(Object, HomeView.ToWorld(Spot ?? Sprite.Spot, parallax));
        Transform.LocalScale = new(1 / parallax);
    }

    protected override void Build(Mesh mesh, Sprite sprite)
    {
        var size = sprite.Size / HomeView.UnitsPerMetre;
        mesh.AddQuad(new(-size * sprite.Pivot, size), Area.Whole, Color32.White);
    }
}
