namespace Zyrel;

/// <summary>How other screens open what led to an event.</summary>
public sealed partial class EffectSlideUI
{
    /// <summary>What the button on the card of a butterfly effect does: slides or, where these are switched off, cards.</summary>
    public static void ShowEffect(StageInfo stage, int effectChainID, SceneObject over, Template? effectChainUITemplate, ZyrelVoidDelegate? onClosed = null)
    {
        if (EnableEffectSlideUI) Show(stage.GetEffectSlideChain(effectChainID), OpenMode.Manual, over, onClosed);
        else if (stage.GetEffectChain(effectChainID) is { } cards) effectChainUITemplate?.Make<EffectChainUI>(over).InitWithChain(cards);
    }

    /// <summary>Opens the slides over a screen, which waits for them to load.</summary>
    /// <param name="onClosed">Called once, also when there is nothing to show.</param>
    public static void Show(StageEffectSlideChain? chain, OpenMode mode, SceneObject over, ZyrelVoidDelegate? onClosed = null)
    {
        if (chain is null || UINavigator.AdrefEffectSlideUI is not { } template)
        {
            Log.Error("There are no slides about this butterfly effect.");
            onClosed?.Invoke();
            return;
        }
        var group = over.Get<CanvasGroup>();
        group?.Interactable = false;
        template.InstantiateAsync(instance =>
        {
            group.Alive()?.Interactable = true;
            if (over.IsGone || instance is null)
            {
                instance?.Object.Destroy();
                onClosed?.Invoke();
                return;
            }
            instance.Object.SetParent(over);
            var slides = instance.Get<EffectSlideUI>()!;
            slides.dismissDelegate = onClosed;
            slides.InitWithChain(chain, mode);
            slides.AnimatePopup(popup: true, null);
        });
    }
}
