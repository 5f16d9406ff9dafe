namespace Zyrel;

/// <summary>Keeps the bar with the player's things up to date.</summary>
public sealed class FrameworkEventHandler_Inventory
{
    public void Register()
    {
        Inventory.Added += OnInventoryChange;
        Inventory.Removed += OnInventoryChange;
        Inventory.Combined += OnInventoryCombine;
    }

    public void Unregister()
    {
        Inventory.Added -= OnInventoryChange;
        Inventory.Removed -= OnInventoryChange;
        Inventory.Combined -= OnInventoryCombine;
    }

    private static void OnInventoryChange(InventoryItem item) => RefreshInventoryBar();
    private static void OnInventoryCombine(InventoryItem one, InventoryItem other) => RefreshInventoryBar();

    private static void RefreshInventoryBar() => FrameworkEventHandler.Instance?.StageUI?.inventoryBar.Alive()?.RefreshItems();
}
