using System.Collections;

namespace Zyrel;

public sealed partial class PageLoader
{
    /// <summary>Opens the journal. The very first time it leads to the stages, and explains itself.</summary>
    public void OnClickOpenCover()
    {
        AnimateOpenCoverButton(false);
        if (isFirstGame) Start(FirstOpenGuideRoutine());
        else FlipToNextPage();
        isFirstGame = false;
    }

    protected override void OnUpdate()
    {
        if (ZyrelUINaviHandler.Instance.HasCanvasBlackout) return;
        AdvanceLoadTimer();
        if (!IsPageFree) return;
        var claimsCancel = !isPageControlHidden && ReadPageButtons();
        if (ZyrelInput.opensMenu && !(claimsCancel && ZyrelInput.cancel) && !ZyrelInput.IsConsumed && ZyrelInput.Take(this)) AttachSettingsAddLayer();
    }

    /// <summary>Turns pages; true when the open page wants the "back" button for itself.</summary>
    private bool ReadPageButtons()
    {
        if (Bookmarks is { IsNaviFocus: true } bookmarks)
        {
            if ((ZyrelInput.cancel || ZyrelInput.bookNavigator) && ZyrelInput.Take(this)) bookmarks.SetNaviFocus(false);
            return true;
        }
        var isClosed = bookCover?.IsCoverOpen() == false;
        var claimsCancel = ZyrelUINaviHandler.Instance.BlockBookPageLR;
        if (!claimsCancel)
        {
            if (ZyrelInput.switchL && ZyrelInput.Take(this)) FlipToPrevPage();
            else if (ZyrelInput.switchR && ZyrelInput.Take(this)) TurnOn();
            claimsCancel = pageContainer.GetCurrentPageContent() is { IsCancellable: true };
        }
        if (isClosed && ZyrelInput.confirm && ZyrelInput.Take(this)) OnClickOpenCover();
        // While the cover turns there are no bookmarks yet.
        if (ZyrelInput.bookNavigator && areSideButtonsShown && Bookmarks is { Object.Active: true } offered && ZyrelInput.Take(this)) offered.SetNaviFocus(true);
        return claimsCancel;

        void TurnOn()
        {
            if (isClosed) OnClickOpenCover();
            else FlipToNextPage();
        }
    }

    private IEnumerator FirstOpenGuideRoutine()
    {
        UINavigator.SetUIBlock(true);
        StopMultiflipRoutine();
        yield return FlipToPageRoutine(Book.GetStoryPageStartIndex());
        StopMultiflipRoutine();
        yield return RoutineYields.WaitForSeconds(0.5f);
        UINavigator.SetUIBlock(false);
        ZData.Config.uiGuideConfig.TryTriggerFirstBookCoverOpenedGuide();
    }
}
