namespace Zyrel;

/// <summary>A part for the board: what is carried, its card beside the board, and its picture on it.</summary>
public sealed class PartInfo
{
    private const float TurnTime = 0.5f;

    private readonly RoutineStub aniRotation = new();

    /// <summary>What it is in somebody's pocket; nothing for a part that lies beside the board by itself.</summary>
    public InventoryItem? item;

    /// <summary>In quarter turns to the left, as long as it was never on the board.</summary>
    public int initRotation;
    public MinigameUIElement button;
    public Rectangle picture;

    /// <summary>Lies under it while it floats over a place.</summary>
    public SceneObject? partShadow;

    /// <summary>How it looks when the current gets through it.</summary>
    public Image awake;

    /// <summary>The place that it is in; below 0 for none.</summary>
    internal int Slot { get; set; } = -1;
    internal int Rotation { get; set; }

    internal bool IsInstalled => Slot >= 0;

    /// <summary>It can be picked up.</summary>
    internal bool IsObtained { get; private set; }

    internal void Prepare(bool isThere)
    {
        IsObtained = isThere || item is not null && Inventory.Find(item.Id) is not null;
        Rotation = (initRotation % 4 + 4) % 4;
    }

    /// <summary>What is on the board is not in anybody's pockets.</summary>
    internal void Install(int slot)
    {
        (Slot, IsObtained) = (slot, true);
        if (item is null || (Inventory.Find(item.Id) is null) == IsInstalled) return;
        Log.Info($"PlayerInventory #{item.Id} {(IsInstalled ? "removed" : "restored")}");
        if (IsInstalled) Inventory.Remove(item.Id);
        else Inventory.Add(item.Id);
    }

    /// <summary>The state counts at once, the picture follows.</summary>
    internal void Rotate(bool clockwise, Component runner, ZyrelVoidDelegate onEnd)
    {
        // A turn that was still going on is finished first.
        picture.Angle = Rotation * 90;
        Rotation = (Rotation + (clockwise ? 3 : 1)) % 4;
        var (from, way) = (picture.Angle, clockwise ? -90 : 90);
        aniRotation.Start(ZyrelTweenHelper.Tween(TurnTime, ZyrelAnimationCurves.EaseInOut, done => picture.Angle = from + way * done, onEnd), runner);
    }
}
