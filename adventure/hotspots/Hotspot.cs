namespace Zyrel.Adventure;

/// <summary>Something in a scene that can be used. Its collider is where one clicks.</summary>
public sealed partial class Hotspot : Component
{
    /// <summary>For rays in search of hotspots: only walls and the like hide them. What is switched off, volumes and the player's own body do not.</summary>
    public static readonly Func<Collider, bool> CanBeHit = static collider =>
        collider.Object != Player.Current?.Object && (collider.Get<Hotspot>() is { } hotspot ? hotspot.IsOn : !collider.IsTrigger);

    private static Hotspot? active;

    /// <summary>What the player reads, or the key of it.</summary>
    public string Label = "";
    public bool IsOn = true;

    /// <summary>The player can use this only from inside here; empty means from anywhere.</summary>
    public Collider? Boundary;

    /// <summary>How far from its middle one stops beside it. Wide things need more, or one stands before them.</summary>
    public float ArmLength = 0.85f;

    /// <summary>Where exactly to stand; otherwise one stops beside it.</summary>
    public Marker? WalkTo;

    /// <summary>What it is on the wall of a painted stage, if it is no thing of its own.</summary>
    public PaintedPart? Painted;

    /// <summary>What can be done with it; the first is what a plain click does.</summary>
    public List<UseButton> Uses = [];

    /// <summary>What items can be used on it.</summary>
    public List<ItemUse> ItemUses = [];

    /// <summary>Raised when a click would use something else than before.</summary>
    public static event Action<Hotspot>? Selected;
    public static event Action<Hotspot>? Deselected;

    /// <summary>The one that a click would use now. Whoever looks for hotspots sets it anew in every frame.</summary>
    public static Hotspot? Active
    {
        get => active.Alive();
        set
        {
            var last = Active;
            active = value;
            if (last == value) return;
            if (last is not null) Deselected?.Invoke(last);
            if (value is not null) Selected?.Invoke(value);
        }
    }

    public UseButton? FirstUse => Uses.Count > 0 ? Uses[0] : null;

    /// <summary>What the cursor shows over it.</summary>
    public int FirstUseIcon => FirstUse?.Icon?.Id ?? PlayerCursor.NoIcon;

    /// <summary>The place on the floor that counts as its own: for things on a wall, before them.</summary>
    public Vector3 Place => WalkTo.Alive()?.Transform.Position ?? Floor.Under(Transform.Position);

    /// <summary>Where somebody stops on the way there: beside it, so that both can be seen, and not before somebody else.</summary>
    public Vector3 PlaceFor(Character user)
    {
        var place = Place;
        if (WalkTo.Alive() is not null) return place;
        var way = user.Transform.Position.X - place.X;
        var side = MathF.CopySign(ArmLength, way);
        // Whoever stands right before it steps aside.
        var usual = At(MathF.Abs(way) < ArmLength / 2 ? side : Math.Clamp(way, -ArmLength, ArmLength));
        return Manners.HasRoom(user, usual) ? usual : Manners.HasRoom(user, At(side)) ? At(side) : Manners.HasRoom(user, At(-side)) ? At(-side) : usual;

        Vector3 At(float x) => place with { X = place.X + x };
    }

    /// <summary>What one looks at meanwhile.</summary>
    public Vector3 Middle => Transform.ToWorld(Get<Collider>()?.Center ?? Vector3.Zero);

    /// <summary>The same, moved to the side on which the picture shows it beside somebody. What hangs on a wall far behind them may really be on the other one.</summary>
    private Vector3 MiddleFor(Character user)
    {
        if (Camera.Main?.Transform.Position is not { } eye) return Middle;
        var nearness = (user.Transform.Position.Z - eye.Z) / (Middle.Z - eye.Z);
        return Middle with { X = eye.X + (Middle.X - eye.X) * nearness };
    }

    /// <summary>Whether it lies within the picture from left to right.</summary>
    public bool IsInSight => Camera.Main?.View.ToScreen(Middle).X is { } x && x > 0 && x < Screen.Width;

    /// <summary>Whether it can be used from here. While nobody may walk, it does not matter who stands where.</summary>
    public bool IsPlayerInside
    {
        get
        {
            if (Boundary.Alive() is not { } boundary || !StateHandler.MovementIsOn) return true;
            if (Player.Current is not { } player) return false;
            // The middle of a body, not its feet, which only just touch a volume that stands on the floor.
            var point = player.Transform.Position + Vector3.UnitY;
            return Vector3.Distance(boundary.ClosestPoint(point), point) < 0.01f;
        }
    }

    [Callable]
    public void TurnOn() => IsOn = true;

    [Callable]
    public void TurnOff() => IsOn = false;

    public ItemUse? FindUse(InventoryItem item) => ItemUses.Find(use => use.Item == item);
}

/// <summary>What the player's character does before the list of a use begins.</summary>
public enum PlayerAction { WalkThere, TurnToFace, Nothing }

/// <summary>One thing that can be done with a hotspot.</summary>
[ShortForm("{icon} {list}")]
public sealed class UseButton
{
    public CursorIcon? Icon;
    public PlayerAction PlayerAction;
    public ActionList? List;
}

/// <summary>What happens when an item is used on a hotspot.</summary>
[ShortForm("{item} {list}")]
public sealed class ItemUse
{
    public InventoryItem Item;
    public PlayerAction PlayerAction;
    public ActionList? List;
}
