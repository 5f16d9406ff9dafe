namespace Zyrel.Play;

/// <summary>Plays like somebody who has never seen a game: presses, clicks, taps and pushes whatever there is.</summary>
/// <param name="onlyDevice">Whoever has just this one; others take up whatever lies on the desk.</param>
internal sealed class Fumbler(Hands hands, int seed, string? onlyDevice)
{
    private static readonly string[] devices = ["keys", "mouse", "pad", "touch"];
    private static readonly string[] keys =
        ["W", "A", "S", "D", "Left", "Right", "Up", "Down", "Space", "Space", "Space", "Enter", "Esc", "Tab", "Tab", "Q", "E", "R", "F", "X", "1", "2", "3", "3", "Shift"];
    private static readonly string[] buttons = ["A", "A", "A", "B", "X", "Y", "L", "R", "Menu", "Up", "Down", "Left", "Right"];

    private static readonly (int Width, int Height)[] windows = [(1280, 720), (1920, 1080), (641, 361), (1080, 1920), (3840, 1080)];

    private static readonly string[] languages = ["en-us", "zh-cn", "zh-Hant", "ja-jp"];

    private readonly Random chance = new(seed);

    /// <summary>Does something else, and says for how many frames.</summary>
    public int Next()
    {
        if (onlyDevice is not null) hands.Device = onlyDevice;
        else if (chance.Next(25) == 0) hands.Device = devices[chance.Next(devices.Length)];
        if (chance.Next(150) == 0) Window.Size = windows[chance.Next(windows.Length)];
        if (chance.Next(200) == 0) ZyrelDataManager.Instance.SetLocaleKey(languages[chance.Next(languages.Length)]);
        if (onlyDevice is null && chance.Next(3) == 0) return PressEverything();
        switch (hands.Device)
        {
            case "keys":
                for (var count = chance.Next(3); count >= 0; count--) hands.Hold(Key(), true);
                break;
            case "pad":
                if (chance.Next(3) > 0) hands.PushStick(new(chance.NextSingle() * 2 - 1, chance.NextSingle() * 2 - 1));
                if (chance.Next(2) > 0) hands.Hold("pad:" + buttons[chance.Next(buttons.Length)], true);
                break;
            case "touch":
                hands.Touch(Place());
                break;
            default:
                if (chance.Next(2) > 0) hands.Mouse = Place();
                else hands.HoldMouse(MouseButtons.Left, true);
                break;
        }
        // Mostly short presses, now and then a long one.
        return chance.Next(12) == 0 ? chance.Next(40, 160) : chance.Next(2, 16);
    }

    /// <summary>Both hands at once, with whatever lies on the desk.</summary>
    private int PressEverything()
    {
        for (var count = chance.Next(5); count >= 0; count--) hands.Hold(Key(), true);
        if (chance.Next(2) > 0) hands.Hold("pad:" + buttons[chance.Next(buttons.Length)], true);
        if (chance.Next(2) > 0) hands.Touch(Place());
        hands.Mouse = Place();
        hands.HoldMouse(MouseButtons.Left, chance.Next(2) > 0);
        hands.Scroll(chance.Next(-3, 4));
        return chance.Next(1, 8);
    }

    private string Key() => keys[chance.Next(keys.Length)] is var key && char.IsDigit(key[0]) ? "D" + key : key;

    /// <summary>Anywhere, or at something that looks as if it could be used.</summary>
    private Vector2 Place()
    {
        var things = chance.Next(2) == 0 ? [] : Scenes.FindAll<Hotspot>().Select(static hotspot => hotspot.Object)
            .Concat(Scenes.FindAll<Selectable>().Select(static control => control.Object)).ToList();
        return things.Count > 0 ? Eyes.PlaceOf(things[chance.Next(things.Count)]) : new Vector2(chance.NextSingle(), chance.NextSingle()) * Screen.Size;
    }
}
