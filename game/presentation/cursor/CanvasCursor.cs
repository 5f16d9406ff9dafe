namespace Zyrel;

/// <summary>Draws the mouse pointer, which says what a click would do, and a curtain while the next scene loads.</summary>
public sealed class CanvasCursor : Component
{
    private const int InactiveIconID = 6;
    private const float CurtainTime = 0.12f;

    public Image cursorImage;
    public Image loadingMaskImage;

    /// <summary>Whether there is anything to click for. Talks and cutscenes may still ask for the pointer.</summary>
    private static bool HasCursor =>
        PlayerCursor.ForceShow || PlayerCursor.IsShown && !PlayerCursor.IsLocked && StateHandler.State != GameState.Cutscene;

    /// <summary>What is used by itself has nothing to be pointed at with.</summary>
    private static bool IsDraggingSelfUseOnlyItem => ZyrelInventoryBar.CheckInvItemSelfUsableInCurrentStage(Inventory.Selected);

    protected override void OnCreate()
    {
        // A pointer that loads its picture while it passes over something would flicker.
        foreach (var icon in Config.All<CursorIcon>()) icon.Picture.Take();
        WhileEnabled(() => Screen.ShowingAgain += FollowHand, () => Screen.ShowingAgain -= FollowHand);
    }

    protected override void OnStart() => Window.ShowsPointer = false;

    protected override void OnDisable() => Scenes.IsCovered = true;

    protected override void OnDestroy()
    {
        foreach (var icon in Config.All<CursorIcon>()) icon.Picture.Release();
    }

    protected override void OnLateUpdate()
    {
        loadingMaskImage.Enabled = Scenes.IsChanging;
        loadingMaskImage.Color = Color.Black.Fade(Scenes.IsChanging ? Math.Min(loadingMaskImage.Color.A + Clock.RealDelta / CurtainTime, 1) : 0);
        Scenes.IsCovered = loadingMaskImage.Color.A == 1;
        cursorImage.Enabled = ZyrelUI.ShouldShowCursor && Input.Current.Mouse.IsPresent;
        if (!cursorImage.Enabled) return;
        if (HasCursor && !IsDraggingSelfUseOnlyItem && Inventory.Selected?.Picture is { } item) Show(item, 1);
        else if (FindIcon() is { } icon) Show(icon.Picture, icon.Size);
    }

    private static CursorIcon? FindIcon()
    {
        if (!HasCursor) return PlayerCursor.FindIcon(InactiveIconID) ?? PlayerCursor.Pointer;
        var said = IsDraggingSelfUseOnlyItem ? null : CursorOver.Said ?? PlayerCursor.FindIcon(PlayerCursor.SelectedIcon);
        return said ?? PlayerCursor.Pointer;
    }

    /// <summary>The pivot of a picture is the point that clicks.</summary>
    private void Show(Sprite picture, float scale)
    {
        cursorImage.Sprite = picture;
        var rect = cursorImage.Rect;
        (rect.Pivot, rect.Size) = (picture.Pivot, picture.Size * scale);
        MoveTo(Input.Current.Mouse.Position);
    }

    /// <summary>At 30 pictures a second it would drag behind. What it holds only moves with the picture, and would tremble under it.</summary>
    private void FollowHand()
    {
        if (cursorImage.Enabled && Input.Current.Mouse.Held == MouseButtons.None && Window.MousePlace is { } place) MoveTo(place);
    }

    private void MoveTo(Vector2 pixel) => cursorImage.Rect.Anchored = cursorImage.Canvas!.FromScreen(pixel);
}
