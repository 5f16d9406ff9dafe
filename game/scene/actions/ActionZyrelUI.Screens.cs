namespace Zyrel;

/// <remarks>Screens that take their time. A screen that is gone is done with, whatever became of it.</remarks>
public sealed partial class ActionZyrelUI
{
    private Func<bool>? TriggerUIGuide()
    {
        if (!UIGuideLayer.TriggerGuide(intParam1, triggerOnlyOnce: false) || !waitUntilFinished) return null;
        // Another guide may take the place of this one; then the end of that one counts.
        var layer = UINavigator.GetUIGuideLayerInstance();
        return () => layer.Alive() is { IsGuiding: true };
    }

    private Func<bool>? GoToBookPage()
    {
        var index = intParam1 - 1;
        if (UINavigator.GetPageLoaderInstance() is not { } journal || index < 0 || index > PageLoader.PageCount) return null;
        var isThere = !boolParam1 || !waitUntilFinished || index == PageLoader.PageCount;
        if (!isThere) journal.ExecuteAfterLoadingPageByIndex(index, () => isThere = true);
        journal.FlipToPageIndex(index, skipAnimation: !boolParam1);
        return () => !isThere && journal.Alive() is not null;
    }

    private Func<bool>? OpenStageEntrance()
    {
        var stage = new StageIDPair(intParam1, intParam2);
        if (UINavigator.GetPageLoaderInstance() is not { } journal || !stage.IsValid) return null;
        if (journal.GetStageInfoAddLayerInstance() is { } open)
        {
            open.InitWithStageIDPair(stage);
            return null;
        }
        var isThere = false;
        var card = journal.AttachStageInfoAddLayer(stage, gridStamp: null, skipPopup: false);
        card?.SetPopupAnimationEndDelegate(() => isThere = true);
        return () => !isThere && card.Alive() is not null;
    }

    private static Func<bool>? ShowUnlockedPages()
    {
        if (UINavigator.GetPageLoaderInstance() is not { } journal) return null;
        var isOver = false;
        journal.AnimateUnlock(() => isOver = true);
        return () => !isOver && journal.Alive() is not null;
    }

    private Func<bool>? FadeCanvas()
    {
        var canvas = boolUseDefault ? StageUI.Current?.defaultBlackoutCanvas : refCanvas;
        if (canvas.Alive() is null) return null;
        ZyrelUINaviHandler.Instance.HasCanvasBlackout = true;
        var fade = ZyrelBlackoutCanvasHelper.Fade(canvas, floatParam1, boolParam1 ? 1 : 0, onEnd: () =>
        {
            if (!boolParam1) ZyrelUINaviHandler.Instance.HasCanvasBlackout = false;
        });
        return () => fade is { IsRunning: true };
    }

    private Func<bool>? ShowItemDetailPopup()
    {
        var details = ZData.Config.itemDetailPageConfig;
        if (details.GetInfo(intParam1) is not { } info || StageUI.Current is not { } hud
            || (info.overrideTemplate ?? details.defaultPopupTemplate)?.Make<ItemDetailPopup>(hud.Object) is not { } popup) return null;
        popup.InitWithInfo(info);
        var isOver = false;
        if (waitUntilFinished) popup.SetOnClose(() => isOver = true);
        popup.Popup(waitUntilFinished ? null : () => isOver = true);
        return () => !isOver && popup.Alive() is not null;
    }

    private Func<bool>? ShowMinigame()
    {
        if (ZData.Config.minigameConfig.GetMinigameVar(stringParam1) is not { } minigame || FrameworkEventHandler.Instance is not { StageUI: { } hud } bridge) return null;
        var isOpen = true;
        bridge.InteractionSystem?.isInMinigame = true;
        // Bubbles and names are still on their way out, and would lie over it.
        hud.Start(ZyrelTweenHelper.WaitBeforeRoutine(ZyrelCommonPopupTweener.PopTime, () => minigame.AttachToStageUIAsync(rewrite: boolParam1, (_, rules) =>
        {
            isOpen = false;
            rules?.TriggerCutscene();
            bridge.InteractionSystem?.isInMinigame = false;
        })));
        return () => isOpen && hud.Alive() is not null;
    }
}
