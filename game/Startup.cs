namespace Zyrel;

/// <summary>Tells the floors below what only the game knows.</summary>
internal static class Startup
{
    /// <summary>Asks for no data yet.</summary>
    public static void Wire()
    {
        ZyrelDataManager.SaveFailed += static () => Background.Post(SaveNotice.Show);
        GameLoop.CloseWindow = Farewell.Insist;
        GameLoop.Ending += static () => ZyrelDataManager.Instance.LeaveStage();
        Input.Taken += ZyrelUI.RefreshInputMethod;
        Input.Taken += OpenConsole;
        ZyrelUI.OnInputMethodChange += static () => Selectable.ShowsHover = ZyrelUI.IsPC;
        PlayerInput.Control = new PlayerControl();
        UIEvents.IsSubmitPressed = ZyrelInput.TakeLit;
        UIEvents.IsCancelPressed = static () => ZyrelInput.cancel;

        ObjectKeys.Find = static key => SceneObjectDictionary.Instance is { } names ? names.GetSceneObject(key) : Scenes.Find(key);

        Text.Translate = Labels.Localize = static text => L10N.Localize(text, inScene: false);
        Lettering.Translate = L10N.SignOf;
        L10N.OnLocaleChanged += UseFonts;

        SetOrders();
    }

    /// <summary>What the player's settings decide, once they are read.</summary>
    public static void Dress()
    {
        UseFonts();
        // Opening fonts takes a while, so it is done before the first words are shown.
        foreach (var role in Enum.GetValues<FontRole>()) Glyphs.Prepare(["Zyrel"], new() { Font = Fonts.Get(role) });
        Scenes.Keep(Cursor.Make());
    }

    /// <summary>Whoever makes the cursor need not wait then until all else is read.</summary>
    public static void ReadCursor() => _ = (Cursor.Pattern, Config.All<CursorIcon>());

    /// <summary>
    /// The bridge leads the selection to where keys and pads want it, before anybody acts on buttons; then the journal turns its pages.
    /// What is clicked in the scene comes after all else has moved. The cursor is drawn last.
    /// </summary>
    internal static void SetOrders()
    {
        UpdateOrder.Set<RendererVisibilityProbe>(-15);
        UpdateOrder.Set<FrameworkEventHandler>(-10);
        UpdateOrder.Set<PageLoader>(1);
        UpdateOrder.Set<UIGuideLayer>(5);
        UpdateOrder.Set<DialogueUIZyrel>(10);
        // A number answers before it opens a screen.
        UpdateOrder.Set<DialogueOptionContainer>(15);
        UpdateOrder.Set<StageUI>(20);
        UpdateOrder.Set<RewriteUI>(30);
        UpdateOrder.Set<RewriteTaskPicker>(40);
        UpdateOrder.Set<InfoBarPages>(40);
        UpdateOrder.Set<ZyrelInventoryBar>(40);
        UpdateOrder.Set<Layer>(UpdateOrder.Usual + 1);
        UpdateOrder.Set<ZyrelInteractionSystem>(1000);
        UpdateOrder.Set<CanvasCursor>(2000);
    }

    private static Template Cursor => Assets.Get<Template>("ui/cursor");

    private static void OpenConsole()
    {
        // With Shift the key writes a question mark on many keyboards, and who asks that wants no console.
        var input = Input.Current;
        if (input.Pressed[Key.Slash] && !input.Held[Key.LeftShift] && !input.Held[Key.RightShift] && !UIEvents.IsTyping) ZData.ToggleDevConsole();
    }

    private static void UseFonts() =>
        (Fonts.OnlyFamily, Fonts.Language) = (L10N.currentProfile?.customFont ?? "", ZData.Common.localeKey);
}
