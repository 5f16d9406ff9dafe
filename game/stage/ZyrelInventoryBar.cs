namespace Zyrel;

/// <summary>The things that the player carries, to look at and to use.</summary>
public sealed partial class ZyrelInventoryBar : Component
{
    /// <summary>Whether an item can be used by itself here, without a thing to use it on.</summary>
    public static bool CheckInvItemSelfUsableInCurrentStage(InventoryItem? item) => false;

    public void RefreshItems() { }
    public void SetLocked(bool locked) { }
    public void CancelFocus(bool unhideStageUI) => Inventory.ClearSelection();
}
