namespace Zyrel;

/// <summary>What stays when all names have passed.</summary>
public sealed class FinaleLayer : Component
{
    public CanvasGroup textGroup;

    public void Prepare() => textGroup.Alpha = 0;

    public void Popup() => new ZyrelCanvasGroupTweener(textGroup, this).AnimateAlphaFade(1, fadeIn: true);
}
