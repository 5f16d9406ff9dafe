namespace Zyrel;

public static partial class ZyrelInput
{
    /// <summary>What texts call the keys and buttons: "Press @&lt;Keyword-Confirm&gt;".</summary>
    private static readonly (string Name, string Keyboard, string Xbox, string JoyCon)[] names =
    [
        ("Keyword-Move", "WASD", "$<Input-JoystickL>", "$<Input-JoystickL>"),
        ("Keyword-Confirm", "$<Input-KeyboardSpace>", "A", "A"),
        ("Keyword-Skip", "Shift", "B", "B"),
        ("Keyword-Rewrite", "R", "X", "Y"),
        ("Keyword-Note", "1", "LB+Y", "L+X"),
        ("Keyword-Story", "2", "LB+X", "L+Y"),
        ("Keyword-Item", "Tab", "RB", "R"),
    ];

    /// <summary>Lets texts name the buttons of the device in hand.</summary>
    internal static void RefreshDynamicKeynames()
    {
        foreach (var (name, keyboard, xbox, joyCon) in names)
            L10N.SetDynamicString(name, IsKeyboard ? Desktop.KeyCap(keyboard) : ControllerType == ZyrelControllerType.JoyCon ? joyCon : xbox);
        Text.RedrawAll();
    }
}
