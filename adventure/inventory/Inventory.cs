namespace Zyrel.Adventure;

/// <summary>What the player carries, in the order in which it was taken.</summary>
public static class Inventory
{
    private static readonly List<InventoryItem> items = [];

    public static event Action<InventoryItem>? Added;
    public static event Action<InventoryItem>? Removed;
    public static event Action<InventoryItem, InventoryItem>? Combined;

    /// <summary>Raised when an item is taken in hand, and when it is put back.</summary>
    public static event Action<InventoryItem>? Selecting;
    public static event Action<InventoryItem>? Deselecting;

    public static IReadOnlyList<InventoryItem> Items => items;

    /// <summary>The item in hand, to be used on something.</summary>
    public static InventoryItem? Selected
    {
        get;
        private set
        {
            var last = field;
            if (last == value) return;
            field = value;
            if (last is not null) Deselecting?.Invoke(last);
            if (value is not null) Selecting?.Invoke(value);
        }
    }

    /// <summary>A carried item by its number.</summary>
    public static InventoryItem? Find(int id) => items.Find(item => item.Id == id);

    public static void Add(int id)
    {
        if (Find(id) is not null) return;
        if (Config.All<InventoryItem>().FirstOrDefault(item => item.Id == id) is { } item) Add(item);
        else Log.Error($"Inventory: there is no item {id}");
    }

    public static void Add(InventoryItem item)
    {
        if (items.Contains(item)) return;
        items.Add(item);
        Added?.Invoke(item);
    }

    public static void Remove(int id)
    {
        if (Find(id) is not { } item) return;
        items.Remove(item);
        if (Selected == item) Selected = null;
        Removed?.Invoke(item);
    }

    public static void RemoveAll()
    {
        while (items.Count > 0) Remove(items[^1].Id);
    }

    /// <summary>Takes a carried item in hand.</summary>
    public static void Select(int id) => Selected = Find(id) ?? Selected;
    public static void ClearSelection() => Selected = null;

    /// <summary>Uses one item on another, whichever of the two knows what comes of it.</summary>
    public static bool Combine(InventoryItem one, InventoryItem other)
    {
        var result = one.Combinations.Find(entry => entry.With == other) ?? other.Combinations.Find(entry => entry.With == one);
        if (result is null) return false;
        ActionList.Of(result.List).Run();
        Combined?.Invoke(one, other);
        return true;
    }
}
