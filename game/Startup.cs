namespace Zyrel;

/// <summary>Tells the floors below what only the game knows.</summary>
internal static class Startup
{
    public static void Run()
    {
        ZyrelDataManager.SaveFailed += SaveNotice.Show;
        Input.Taken += ZyrelUI.FollowDevices;
        PlayerInput.Control = new PlayerControl();
        UIEvents.IsSubmitPressed = static () => ZyrelInput.confirm;
        UIEvents.IsCancelPressed = static () => ZyrelInput.cancel;

        Text.Translate = Labels.Localize = static text => L10N.Localize(text, inScene: false);
        L10N.OnLocaleChanged += UseFonts;
        UseFonts();

        UpdateOrder.Set<CanvasCursor>(2000);
        Scenes.Keep(Assets.Get<Template>("ui/cursor").Make());
    }

    private static void UseFonts() => Fonts.Language = ZData.Common.localeKey;
}
