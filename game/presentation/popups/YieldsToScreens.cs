namespace Zyrel;

/// <summary>A part of the HUD that fades away while a screen has the picture to itself.</summary>
public sealed class YieldsToScreens : Component
{
    private const float FadeTime = 0.2f;

    protected override void OnUpdate()
    {
        var step = Clock.RealDelta / FadeTime;
        var group = Get<CanvasGroup>()!;
        group.Alpha = Math.Clamp(group.Alpha + (Foreground.IsCovered ? -step : step), 0, 1);
    }
}
