namespace Zyrel;

public sealed partial class GameMenu
{
    private Vector2 lastDirection;

    /// <summary>Opens and closes, and moves the selection: one step each time a key or stick leaves its rest.</summary>
    protected override void OnUpdate()
    {
        var input = Input.Current;
        var pad = input.Pads.Count > 0 ? input.Pads[0] : default;
        if (input.Pressed[Key.Escape] || (pad.Pressed & PadButtons.Menu) != 0 || IsOpen && (pad.Pressed & PadButtons.East) != 0) Show(!IsOpen);

        var direction = PlayerInput.Control.Move;
        var isStep = lastDirection == Vector2.Zero && direction != Vector2.Zero;
        lastDirection = direction;
        if (!IsOpen) return;
        if (isStep) Choose((UIEvents.Selected?.Get<Selectable>() ?? First).Next(direction));
        // Only one entry is ever lit: the mouse takes the selection along.
        if (UIEvents.Find(Pointer.Mouse) is { Over: { } over } mouse && mouse.Delta != Vector2.Zero) Choose(over.Get<Button>());
    }

    private static void Choose(Selectable? entry)
    {
        if (entry is { Navigation: not Navigation.None }) entry.Select();
    }
}
