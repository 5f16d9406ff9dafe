using System.Collections;

namespace Zyrel;

/// <summary>Tells the player for a few seconds that something could not be saved.</summary>
public sealed class SaveNotice : Component
{
    private const float Seconds = 6;
    private static SaveNotice? shown;

    public static void Show()
    {
        shown.Alive()?.Object.Destroy();
        shown = Assets.Get<Template>("ui/save-notice").Make<SaveNotice>();
        Scenes.Keep(shown.Object);
    }

    protected override void OnStart() => Start(Stay());

    private IEnumerator Stay()
    {
        yield return Wait.ForReal(Seconds);
        Object.Destroy();
    }
}
