namespace Zyrel;

/// <summary>Keeps the bar with the player's things up to date.</summary>
public sealed class FrameworkEventHandler_Inventory
{
    public void Register(FrameworkEventHandler bridge)
    {
        bridge.WhileEnabled(() => Inventory.Added += OnInventoryChange, () => Inventory.Added -= OnInventoryChange);
        bridge.WhileEnabled(() => Inventory.Removed += OnInventoryChange, () => Inventory.Removed -= OnInventoryChange);
        bridge.WhileEnabled(() => Inventory.Combined += OnInventoryCombine, () => Inventory.Combined -= OnInventoryCombine);
    }

    private static void OnInventoryChange(InventoryItem item) => RefreshInventoryBar();
    private static void OnInventoryCombine(InventoryItem one, InventoryItem other) => RefreshInventoryBar();

    private static void RefreshInventoryBar() => FrameworkEventHandler.Instance?.StageUI?.inventoryBar.Alive()?.RefreshItems();
}
