using System.Collections;

namespace Zyrel;

/// <remarks>Shows the player which stages have become possible.</remarks>
public sealed partial class PageContentStoryGrid
{
    /// <summary>Usually a piece falls when the player comes back from the hour that won it. But the game may have been closed before that was written down.</summary>
    public override void OnPostPageContentLoad()
    {
        if (IsFinalChaper) WhenSettled(TellNews);
    }

    public void AnimateUnlockStages(ZyrelVoidDelegate? onEnd)
    {
        if (IsFinalChaper) finalChapterInfo.AnimateUnlock(() => Start(AniFocusUnlockableStages(onEnd)));
        else Start(AniFocusUnlockableStages(onEnd));
    }

    /// <summary>Looks at a stage at once.</summary>
    public void SetZoomedStageIDPair(StageIDPair stage) => UINavigator.GetBookBaseRootPanel()?.SetZoomed(GetStamp(stage), deepZoom: false);

    /// <summary>The journal stays near the last one; whoever began this sits back again.</summary>
    private IEnumerator AniFocusUnlockableStages(ZyrelVoidDelegate? onEnd)
    {
        if (UINavigator.GetBookBaseRootPanel() is { } book)
            foreach (var stamp in gridStamps)
            {
                if (stamp.RefStageIDPair.StageSave is not { IsUnlockableJustNow: true } save) continue;
                save.MarkAsRead_FocusNew();
                book.AnimateZoom(1, stamp, deepZoom: true);
                yield return RoutineYields.WaitForSeconds(2);
            }
        onEnd?.Invoke();
        RefreshNaviGroup();
    }

    private void TellNews()
    {
        if (!finalChapterInfo.HasNewPieces) return;
        SetTelling(true);
        AnimateUnlockStages(() => SetTelling(false));
    }
}
