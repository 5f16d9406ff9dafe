namespace Zyrel.Engine;

/// <summary>A floor, painted as seen from the home view and laid flat on the ground, where feet stay on its boards.</summary>
public sealed class Ground : PaintedGraphic
{
    /// <summary>Canvas units below the horizon where the floor has to end: any higher it would go on for ever.</summary>
    private const float HorizonMargin = 60;

    private static readonly Material onGround = new("ground");

    public Ground()
    {
        SortLayer = SortLayer.Floor;
        Material = onGround;
    }

    protected override void Build(Mesh mesh, Sprite sprite)
    {
        var low = sprite.Corner;
        var high = new Vector2(low.X + sprite.Size.X, Math.Min(low.Y + sprite.Size.Y, -HorizonMargin));
        if (high.Y <= low.Y) return;
        var corners = mesh.Add(4);
        corners[0] = Lay(sprite, low);
        corners[1] = Lay(sprite, new(low.X, high.Y));
        corners[2] = Lay(sprite, high);
        corners[3] = Lay(sprite, new(high.X, low.Y));
    }

    /// <summary>Puts a point of the picture, counted from its middle, on the ground that is seen there.</summary>
    private static Vertex Lay(Sprite sprite, Vector2 point)
    {
        var offset = point / HomeView.UnitsPerMetre;
        var nearness = -offset.Y / HomeView.EyeHeight;
        return new()
        {
            Position = new(offset.X / nearness, 0, HomeView.Distance / nearness - HomeView.Distance),
            Color = Color32.White,
            UV = (point - sprite.Corner) / sprite.Size / nearness,
            UV2 = new(1 / nearness),
        };
    }
}
