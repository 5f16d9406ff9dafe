namespace Zyrel;

/// <remarks>What led to a butterfly effect.</remarks>
public sealed partial class AddLayerContentStageInfo
{
    /// <summary>Tells it in cards, where slides are switched off.</summary>
    public Template? effectChainUITemplate;

    private bool isShowingSlide;

    private void OnClickShowEffect(StageQuestEvent? ev, bool isExtraStamp)
    {
        if (ev is null || stageIDPair.StageInfo is not { } stage) return;
        SetShowingSlide(EffectSlideUI.EnableEffectSlideUI);
        EffectSlideUI.ShowEffect(stage, ev.effectChainID, Object, effectChainUITemplate, () => SetShowingSlide(false));
    }

    /// <summary>Slides have a button of their own to close them.</summary>
    private void SetShowingSlide(bool isShowing)
    {
        isShowingSlide = isShowing;
        RefreshInputControlButtonVisibility();
    }
}
