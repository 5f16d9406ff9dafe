using System.Collections;

namespace Zyrel;

/// <summary>Tells the player for a few seconds that something could not be saved.</summary>
public sealed class SaveNotice : Component
{
    private const float Seconds = 6;
    private static SaveNotice? shown;

    /// <summary>Why a second window saves nothing. It is said when it opens, and again whenever it would have saved.</summary>
    public const string SecondWindow = "$<UI-SecondWindow>";

    public static void Show()
    {
        if (UserFiles.IsReadOnly && Scenes.Find<ConfirmMaskLayer>() is not null) return;
        shown.Alive()?.Object.Destroy();
        shown = Assets.Get<Template>("ui/save-notice").Make<SaveNotice>();
        if (UserFiles.IsReadOnly) shown.Object.GetBelow<Text>()!.Words = SecondWindow;
        Scenes.Keep(shown.Object);
    }

    protected override void OnStart() => Start(Stay());

    private IEnumerator Stay()
    {
        yield return Wait.ForReal(Seconds);
        Object.Destroy();
    }
}
