namespace Zyrel;

/// <summary>The screens that anybody may open from anywhere.</summary>
public static class UINavigator
{
    private static UIGuideLayer? cachedUIGuideLayerInstance;
    private static PageLoader? pageLoader;
    private static BookBaseRootPanel? bookBaseRootPanel;
    private static AssetTemplateStub? adrefEffectSlideUI;

    /// <summary>The slides that tell what a changed hour leads to. They are large, so whoever shows them says when they are loaded.</summary>
    public static AssetTemplateStub? AdrefEffectSlideUI =>
        adrefEffectSlideUI ??= Misc.effectSlideTemplate is { } template ? new(template, AssetTemplateStub.UnloadMode.Manual) : null;

    private static ZyrelMiscellaneous Misc => ZData.Config.globalVarConfig.miscellaneous;

    /// <summary>The layer that explains the open screen; null where there is none.</summary>
    public static UIGuideLayer? GetUIGuideLayerInstance() =>
        cachedUIGuideLayerInstance.Alive() ?? (cachedUIGuideLayerInstance = Scenes.Find<UIGuideLayer>());

    /// <summary>The journal; null while the desk is not the open scene.</summary>
    public static PageLoader? GetPageLoaderInstance() => pageLoader.Alive() ?? (pageLoader = Scenes.Find<PageLoader>());
    public static BookBaseRootPanel? GetBookBaseRootPanel() => bookBaseRootPanel.Alive() ?? (bookBaseRootPanel = Scenes.Find<BookBaseRootPanel>());

    /// <summary>Leafs through the journal, as if the player did.</summary>
    public static void FlipToPageIndex(int pageIndex) => GetPageLoaderInstance()?.FlipToPageIndex(pageIndex, skipAnimation: false);
    public static void FlipToNextPage() => GetPageLoaderInstance()?.FlipToNextPage();
    public static void FlipToPrevPage() => GetPageLoaderInstance()?.FlipToPrevPage();

    /// <summary>Lays something over the journal; null while there is none.</summary>
    /// <param name="zoomable">Whether it grows for players who like everything larger.</param>
    public static AddLayerContent? AttachAddLayerContent(Template template, bool zoomable) => GetPageLoaderInstance()?.AttachAddLayer(template, zoomable);
    public static void DetachAddLayers() => GetPageLoaderInstance()?.DetachAddLayers();

    /// <summary>Opens the card of a stage, while the journal looks at its stamp.</summary>
    public static void ShowStageInfoLayer(StageIDPair stage, StoryGridStamp? stamp) => GetPageLoaderInstance()?.AttachStageInfoAddLayer(stage, stamp, skipPopup: false);

    /// <summary>Keeps keys, pads and pointer off every screen while something plays that must not be disturbed.</summary>
    public static void SetUIBlock(bool block)
    {
        ZyrelUINaviHandler.Instance.SetBlock(block);
        GetUIGuideLayerInstance()?.SetUIBlock(block);
    }

    public static bool IsUIBlocked() => GetUIGuideLayerInstance() is { IsUIBlocked: true };

    /// <summary>Tells the player something across the whole screen.</summary>
    public static void ShowBannerModalPopup_Text(string text)
    {
        if (Misc.bannerModalPopupTemplate is { } template) BannerModalPopup.InstantiateAndPopupInfoText(template, text);
    }

    /// <summary>The same for what the player cannot pay.</summary>
    public static void ShowBannerModalPopup_NoCoin()
    {
        if (Misc.bannerModalPopupTemplate is { } template) BannerModalPopup.InstantiateAndPopupNoCoin(template);
    }

    public static void ShowBlackscreenPopup(string text)
    {
        if (Misc.blackscreenPopupTemplate is { } template) BlackscreenPopup.InstantiateAndPopupInfoText(template, text);
    }

    /// <summary>Asks the player something. It stays until it is answered, whatever scene is opened meanwhile.</summary>
    /// <param name="cancelDelegate">Without one there is nothing to choose, only to agree with.</param>
    /// <param name="costsNothing">Whether a hasty yes does no harm. Else nobody gives up an hour, a draft or a journal by a press too many.</param>
    public static ConfirmMaskLayer? ShowTopConfirm(string text, Action? confirmDelegate, Action? cancelDelegate, bool xl, bool textCenter, bool costsNothing = false)
    {
        if ((xl ? Misc.topConfirmXLTemplate : Misc.topConfirmTemplate)?.Make<ConfirmMaskLayer>() is not { } layer) return null;
        if (textCenter) layer.optionalText!.Alignment = Anchor.Center;
        // It lies over guides, too, and the keys have to agree with that.
        layer.NaviMask.priority = ZyrelUINaviGroup.Priority_TopPrompt;
        layer.Initialize();
        layer.SetOptionalText(text);
        layer.SetCancelButtonActive(cancelDelegate is not null);
        if (confirmDelegate is null && cancelDelegate is null) layer.CloseByAnyKey();
        if (cancelDelegate is not null && !costsNothing) layer.BeginAtCancel();
        layer.SetConfirmDelegate(confirmDelegate);
        layer.SetCancelDelegate(cancelDelegate);
        Scenes.Keep(layer.Object);
        return layer;
    }
}
