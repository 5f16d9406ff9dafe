using System.Collections;

namespace Zyrel;

/// <summary>Another hour, seen for a moment through a hole in this one. Any press closes it, but none of those that only follow a talk.</summary>
public sealed class Elsewhere : Component
{
    private const float OpeningTime = 0.35f;

    /// <summary>Looks at what happens there.</summary>
    public Camera eye;
    public PeepHole hole;

    /// <summary>The hole with its edge.</summary>
    public Rectangle cut;

    /// <summary>Dims the present hour meanwhile.</summary>
    public CanvasGroup dusk;

    /// <summary>From the first to the last glimpse.</summary>
    public float seconds = 3;

    protected override void OnStart() => Start(Show());

    private IEnumerator Show()
    {
        var height = (int)(hole.Rect.Height * hole.Canvas!.Scale);
        hole.Picture = eye.UseTexture((int)(height * HomeView.Width / HomeView.Height), height);
        yield return ZyrelTweenHelper.Tween(OpeningTime, ZyrelAnimationCurves.Presets.QuartEaseOut, Open);
        var openSince = Clock.RealTime;
        for (var time = 2 * OpeningTime; time < seconds && !(ZyrelUI.TakeAnyPress(this) && ZyrelUI.IsAnswer(openSince)); time += Clock.Delta) yield return null;
        yield return ZyrelTweenHelper.Tween(OpeningTime, ZyrelAnimationCurves.Presets.QuartEaseIn, part => Open(1 - part));
        Object.Destroy();
    }

    private void Open(float part)
    {
        cut.LocalScale = new(part, part, 1);
        dusk.Alpha = part;
    }
}
