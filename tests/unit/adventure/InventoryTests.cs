namespace Zyrel.Tests;

public class InventoryTests
{
    [Fact]
    public void AnItemIsDraggedFromThePressToTheReleaseThatUsesIt()
    {
        using var game = new TestGame();
        var changes = new List<string>();
        void Add(InventoryItem item) => changes.Add($"+{item.Id}");
        void Remove(InventoryItem item) => changes.Add($"-{item.Id}");
        Inventory.Added += Add;
        Inventory.Removed += Remove;
        Inventory.Add(new InventoryItem { Id = 1 });
        Inventory.Select(1);
        Inventory.Select(99);
        Assert.Equal(1, Inventory.Selected?.Id);

        List<string> Press(params bool[] held) => [.. held.Select(isHeld =>
        {
            game.Input = InputFrame.Empty with { Mouse = new() { IsPresent = true, Held = isHeld ? MouseButtons.Left : MouseButtons.None } };
            game.Run();
            return $"{PlayerInput.PointerState} {PlayerInput.DragState}";
        })];
        Assert.Equal(
            ["Normal None", "SingleClick Inventory", "HeldDown Inventory", "Normal Inventory", "Normal None"],
            Press(false, true, true, false, false));

        Inventory.RemoveAll();
        Assert.Null(Inventory.Selected);
        Assert.Equal(["SingleClick None", "Normal None"], Press(true, false));
        Assert.Equal(["+1", "-1"], changes);
        Inventory.Added -= Add;
        Inventory.Removed -= Remove;
    }
}
