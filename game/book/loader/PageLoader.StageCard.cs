namespace Zyrel;

/// <remarks>The card of a stage over the journal. There is one at most.</remarks>
public sealed partial class PageLoader
{
    private const float ReturnTime = 0.4f;

    public Template stageInfoAddLayerTemplate;

    /// <summary>For those who like everything larger.</summary>
    public Template? stageInfoAddLayerTemplate_Zoomed;

    /// <summary>Opens the card of a stage, or goes on to that stage on the open one.</summary>
    /// <param name="gridStamp">The stamp that the journal looks at meanwhile.</param>
    public AddLayerContentStageInfo? AttachStageInfoAddLayer(StageIDPair stage, StoryGridStamp? gridStamp, bool skipPopup)
    {
        TryGetCurrentStoryGridPage()?.DismissRoleSpeechBubbles();
        var card = GetStageInfoAddLayerInstance();
        if (!stage.IsValid) return card;
        if (card is null)
        {
            var template = ZyrelUI.Choose(stageInfoAddLayerTemplate, stageInfoAddLayerTemplate_Zoomed);
            card = template.Make<AddLayerContentStageInfo>();
            card.RefStoryGridStamp = gridStamp;
            (template == stageInfoAddLayerTemplate ? addLayerContainer : GetAddLayerContainerByZoom()).AttachLayerContent(card);
        }
        card.InitWithStageIDPair(stage);
        card.Popup(!skipPopup);
        return card;
    }

    public AddLayerContentStageInfo? GetStageInfoAddLayerInstance() =>
        addLayerContainer_Zoomed?.FindInstance<AddLayerContentStageInfo>() ?? addLayerContainer.FindInstance<AddLayerContentStageInfo>();

    public void DismissStageInfoLayer()
    {
        GetStageInfoAddLayerInstance()?.Dismiss();
        ResetZoom(animate: true);
    }

    /// <summary>Whoever comes back from a stage finds its card open, as it was before.</summary>
    public void ShowLastStageSession()
    {
        var stage = ZData.Runtime.GetSaveCopyStageIDPair();
        if (stage.IsNull || TryGetCurrentStoryGridPage() is not { } page) return;
        var stamp = page.GetStamp(stage);
        AttachStageInfoAddLayer(stage, stamp, skipPopup: true);
        // The journal below the card goes on where the player left it.
        if (stamp is not null) page.Navi?.designatedFirstSelectable = stamp.GetAvailableButton();
        if (UINavigator.GetUIGuideLayerInstance() is not { } dark) return;
        dark.SetMaskAlpha(1);
        dark.AnimateMaskFade(ReturnTime, fadeIn: false);
    }

    /// <summary>Lets the open card tell what the visit has changed.</summary>
    public void ShowStageInfoUpdate(ZyrelVoidDelegate? onEnd)
    {
        if (GetStageInfoAddLayerInstance() is { } card) card.AnimateInfoUpdate(onEnd, HasNewUnlockableStagesOrPosterPieces());
        else onEnd?.Invoke();
    }

    public static bool HasNewUnlockableStagesOrPosterPieces()
    {
        var stages = ZData.Save.storylinesSave;
        return stages.GetCheckedCompleteStorylineCount() < stages.GetCurrentCompletedStorylineCount() || stages.GetNewlyUnlockedStages().Count > 0;
    }
}
