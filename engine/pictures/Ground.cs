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
        // Counted from the middle of the drawing, where the horizon is.
        var low = (sprite.Spot - Canvas.StandardSize / 2) * new Vector2(1, -1) - sprite.Size * sprite.Pivot;
        var high = new Vector2(low.X + sprite.Size.X, Math.Min(low.Y + sprite.Size.Y, -HorizonMargin));
        if (high.Y <= low.Y) return;
        var corners = mesh.Add(4);
        corners[0] = Lay(low);
        corners[1] = Lay(new(low.X, high.Y));
        corners[2] = Lay(high);
        corners[3] = Lay(new(high.X, low.Y));

        // Puts a point of the picture on the ground that is seen there.
        Vertex Lay(Vector2 point)
        {
            var offset = point / HomeView.UnitsPerMetre;
            var distance = HomeView.EyeHeight / -offset.Y;
            return new()
            {
                Position = new(offset.X * distance, 0, HomeView.Distance * distance - HomeView.Distance),
                Color = Color32.White,
                UV = (point - low) / sprite.Size,
                UV2 = new(distance),
            };
        }
    }
}
