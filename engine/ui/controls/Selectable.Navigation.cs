namespace Zyrel.Engine;

/// <summary>Whether an author has said which controls lie beside one. Else whoever leads the selection goes by their places.</summary>
public enum Navigation { None, Linked }

public partial class Selectable
{
    public Navigation Navigation { get; set; }

    /// <summary>The neighbours of a linked control.</summary>
    public Selectable? Up { get; set; }
    public Selectable? Down { get; set; }
    public Selectable? Left { get; set; }
    public Selectable? Right { get; set; }

    /// <summary>The neighbour in a direction, or null. Sideways comes before up and down.</summary>
    public Selectable? LinkTowards(Vector2 direction)
    {
        if (direction.X > 0 && Right.Alive() is { } right) return right;
        if (direction.X < 0 && Left.Alive() is { } left) return left;
        if (direction.Y > 0 && Up.Alive() is { } up) return up;
        return direction.Y < 0 ? Down.Alive() : null;
    }
}
