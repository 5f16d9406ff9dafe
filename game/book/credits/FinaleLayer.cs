namespace Zyrel;

/// <summary>What stays when all names have passed.</summary>
public sealed class FinaleLayer : ItemDetailPopup
{
    public CanvasGroup textGroup;

    public override void InitWithInfo(ItemDetailPageInfo info)
    {
        base.InitWithInfo(info);
        textGroup.Alpha = 0;
    }

    public override void Popup(ZyrelVoidDelegate? onEnd = null) => new ZyrelCanvasGroupTweener(textGroup, this).AnimateAlphaFade(1, fadeIn: true, onEnd);
}
