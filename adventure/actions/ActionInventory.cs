namespace Zyrel.Adventure;

/// <summary>Gives the player an item, or takes it away.</summary>
[ShortForm("take {item}")]
[ShortForm("lose {item}", "takes: true")]
public sealed class ActionInventory : ListAction
{
    public InventoryItem Item;
    public bool Takes;

    public override float Run()
    {
        if (Takes) Inventory.Remove(Item.Id);
        else Inventory.Add(Item);
        return Done;
    }
}
