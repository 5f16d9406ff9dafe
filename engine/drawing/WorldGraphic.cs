namespace Zyrel.Engine;

/// <summary>Something flat that stands in the world of a stage.</summary>
public abstract class WorldGraphic : Drawable
{
    private (Matrix4x4, Color, Texture?, int) look;
    private long stillSince;

    /// <summary>The depth layer it belongs to; layers are drawn in their fixed order.</summary>
    public SortLayer SortLayer { get; set; } = SortLayer.Things;

    /// <summary>Within a layer higher ranks are drawn later, wherever they stand: somebody steps out before all others.</summary>
    public int Rank { get; set; }

    /// <summary>Among things of one layer at the same distance, higher numbers are drawn later.</summary>
    public int SortOrder { get; set; }

    /// <summary>Whether it is seen only within the masks of the stage, or only beside them.</summary>
    public Masking Masking { get; set; }

    /// <summary>How far behind the stage plane it touches the ground.</summary>
    public float FootDepth => Transform.World.M43;

    /// <summary>The frame since which it has looked as it does now, as far as somebody asked.</summary>
    internal long StillSince
    {
        get
        {
            _ = Mesh;
            var now = (Placement, Tint, Texture, Remakes);
            if (now != look) (look, stillSince) = (now, Frame.Number);
            return stillSince;
        }
    }
}

/// <summary>What is drawn first to last in a stage. Within a layer the farthest feet come first.</summary>
public enum SortLayer { Outside, Wall, Floor, Furniture, Glow, Lamp, Things, Front }
