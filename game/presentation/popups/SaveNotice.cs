using System.Collections;

namespace Zyrel;

/// <summary>Tells the player for a few seconds that something was saved, or that it could not be.</summary>
public sealed class SaveNotice : Component
{
    private const float FadeTime = 0.2f;

    private static SaveNotice? shown;

    public float seconds = 6;

    /// <summary>Why a second window saves nothing. It is said when it opens, and again whenever it would have saved.</summary>
    public const string SecondWindow = "$<UI-SecondWindow>";

    public static void Show()
    {
        if (UserFiles.IsReadOnly && Scenes.Find<ConfirmMaskLayer>() is not null) return;
        Put("ui/save-notice");
        if (UserFiles.IsReadOnly) shown!.Object.GetBelow<Text>()!.Words = SecondWindow;
    }

    /// <summary>Says in a corner that all is well.</summary>
    public static void ShowSaved() => Put("ui/saved-note");

    protected override void OnStart() => Start(Stay());

    private static void Put(string template)
    {
        var last = shown.Alive()?.Object;
        shown = Assets.Get<Template>(template).Make<SaveNotice>();
        // What is said again does not blink.
        shown.Get<CanvasGroup>()!.Alpha = last?.Get<CanvasGroup>()!.Alpha ?? 0;
        last?.Destroy();
        Scenes.Keep(shown.Object);
    }

    private IEnumerator Stay()
    {
        var fader = new ZyrelCanvasGroupTweener(Object, this);
        fader.AnimateAlphaFadeTo(FadeTime, 1);
        yield return Wait.ForReal(seconds);
        fader.AnimateAlphaFadeTo(FadeTime, 0, Object.Destroy);
    }
}
