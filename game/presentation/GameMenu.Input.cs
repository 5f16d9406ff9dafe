namespace Zyrel;

public sealed partial class GameMenu
{
    private Vector2 lastDirection;

    /// <summary>Opens and closes, and moves the selection: one step each time a key or stick leaves its rest.</summary>
    protected override void OnUpdate()
    {
        var direction = ZyrelUI.GetTriggerDirectionInput();
        var isStep = lastDirection == Vector2.Zero && direction != Vector2.Zero;
        lastDirection = direction;
        if (!IsOpen)
        {
            if (ZyrelInput.menu) Open();
            return;
        }
        var chosen = UIEvents.Selected?.Get<Button>();
        // Enter is the menu key elsewhere; on a list of entries everybody expects it to take one.
        if (ZyrelInput.enter && ZyrelInput.IsKeyboard) chosen?.Click();
        else if (ZyrelInput.cancel || ZyrelInput.menu) Close();
        else if (isStep) Choose((chosen ?? First).Next(direction));
        // Only one entry is ever lit: the mouse takes the selection along.
        else if (UIEvents.Find(Pointer.Mouse) is { Over: { } over } mouse && mouse.Delta != Vector2.Zero) Choose(over.Get<Button>());
    }

    private static void Choose(Selectable? entry)
    {
        if (entry is { Navigation: not Navigation.None }) entry.Select();
    }
}
