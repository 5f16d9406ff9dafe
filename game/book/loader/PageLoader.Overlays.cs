namespace Zyrel;

/// <remarks>What opens over the journal.</remarks>
public sealed partial class PageLoader
{
    public AddLayerContainer addLayerContainer;

    /// <summary>For those who like everything larger; the other one where it is missing.</summary>
    public AddLayerContainer? addLayerContainer_Zoomed;

    public Template settingsAddLayerTemplate;
    public Template? postcards;
    public Template? draftFilesAddLayerTemplate;

    /// <summary>The notice board.</summary>
    public Template? boardTheZyrel;

    /// <summary>Tells what an odd thing in the journal is.</summary>
    public Template? storyGadgetTooltipBoxTemplate;

    private TooltipBox? storyGadgetTooltipBoxInstance;

    /// <summary>Whether the player has the open page before them: nothing lies over it, and nobody leads them elsewhere.</summary>
    public bool IsPageFree => HasNoAddLayer() && ZyrelUINaviHandler.Instance is { IsBlocked: false, ActiveGroupPriority: <= ZyrelUINaviGroup.Priority_Bookmark };

    public bool HasNoAddLayer() => addLayerContainer.GetLayerCount() + (addLayerContainer_Zoomed?.GetLayerCount() ?? 0) == 0;

    public AddLayerContainer GetAddLayerContainerByZoom() => ZyrelUI.IsZoomed && addLayerContainer_Zoomed is { } zoomed ? zoomed : addLayerContainer;

    public AddLayerContent AttachAddLayer(Template template, bool zoomable)
    {
        var layer = template.Make<AddLayerContent>();
        (zoomable ? GetAddLayerContainerByZoom() : addLayerContainer).AttachLayerContent(layer);
        return layer;
    }

    /// <summary>Opens what there is to think about.</summary>
    [Callable]
    public void AttachDraftFilesLayer()
    {
        var isOpen = Stacks.Any(static stack => stack.FindInstance<AddLayerContentDraftFiles>() is not null);
        if (!isOpen && draftFilesAddLayerTemplate is not null) AttachAddLayer(draftFilesAddLayerTemplate, zoomable: true);
    }

    /// <summary>Opens the notice board.</summary>
    [Callable]
    public void AttachBoardTheZyrelLayer()
    {
        if (boardTheZyrel is not null) AttachAddLayer(boardTheZyrel, zoomable: false);
    }

    /// <summary>Opens the post.</summary>
    public void AttachPostcardAddLayer()
    {
        if (postcards is not null && ZData.Config.memoriesConfig.GetPostcardPageCount() > 0) AttachAddLayer(postcards, zoomable: true);
    }

    /// <summary>Shows something closely. It lies over the journal without being one of its screens, so whoever opens it puts it away with <see cref="DetachAddLayers"/>.</summary>
    public ItemDetailPopup AttachItemDetailPopupToAddLayer(Template template)
    {
        var stack = GetAddLayerContainerByZoom();
        stack.ForceEnableBlur();
        return template.Make<ItemDetailPopup>(stack.Object);
    }

    /// <summary>Opens the menu.</summary>
    [Callable]
    public void AttachSettingsAddLayer() => AttachAddLayer(settingsAddLayerTemplate, zoomable: false);

    /// <summary>One box for all odd things. It goes with the page on which it was seen last.</summary>
    public TooltipBox? GetStoryGadgetTooltipBox()
    {
        if (storyGadgetTooltipBoxInstance.Alive() is { } known) return known;
        storyGadgetTooltipBoxInstance = storyGadgetTooltipBoxTemplate?.Make<TooltipBox>();
        storyGadgetTooltipBoxInstance?.Initialize();
        return storyGadgetTooltipBoxInstance;
    }

    public void DetachAddLayers()
    {
        addLayerContainer.DetachAll();
        addLayerContainer_Zoomed?.DetachAll();
    }

    /// <summary>Shows the whole journal again.</summary>
    public void ResetZoom(bool animate, ZyrelVoidDelegate? onEnd = null)
    {
        if (UINavigator.GetBookBaseRootPanel() is { } root)
        {
            if (animate && root.IsScaleZoomed)
            {
                root.AnimateZoom(1, Vector2.Zero, 1, onEnd);
                return;
            }
            root.BreakAnimateZoom();
            root.SetZoomed(Vector2.Zero, 1);
        }
        onEnd?.Invoke();
    }

    private IEnumerable<AddLayerContainer> Stacks => addLayerContainer_Zoomed is { } zoomed ? [addLayerContainer, zoomed] : [addLayerContainer];

    private void OnAddLayerChange(AddLayerContainer stack) => RefreshPageControlUI(refreshPageButtonOffset: true);
}
