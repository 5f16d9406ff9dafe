namespace Zyrel.Adventure;

/// <summary>What the cursor should say; the game draws it.</summary>
public static class PlayerCursor
{
    public const int NoIcon = -1;

    /// <summary>The icon of what a click would do now, set anew in every frame.</summary>
    public static int SelectedIcon { get; set; } = NoIcon;

    /// <summary>Shows the cursor also where play hides it.</summary>
    public static bool ForceShow { get; set; }
    public static bool IsShown { get; set; } = true;
    public static bool IsLocked { get; set; }

    /// <summary>The plain pointer, which is called so among the icons.</summary>
    public static CursorIcon? Pointer => Config.Get<CursorIcon>("pointer");

    public static CursorIcon? FindIcon(int id)
    {
        var icons = Config.All<CursorIcon>();
        for (var i = 0; i < icons.Count; i++)
            if (icons[i].Id == id) return icons[i];
        return null;
    }
}

[ConfigSet("cursors")]
public sealed class CursorIcon
{
    [Id] public int Id;

    /// <summary>Its pivot is the point that clicks.</summary>
    public Sprite Picture;

    /// <summary>The same on a sign over the thing itself.</summary>
    public Sprite? Marker;
    public float Size = 1;
}
