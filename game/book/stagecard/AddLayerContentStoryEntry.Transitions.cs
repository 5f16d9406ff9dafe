using System.Collections;

namespace Zyrel;

/// <remarks>How the card comes and goes, and how it tells what a visit has changed.</remarks>
public sealed partial class AddLayerContentStoryEntry
{
    private const float ZoomTime = 0.4f;
    private const float CoverTime = 0.3f;
    private const float LeaveTime = 0.1f;
    private const float ReturnTime = 0.2f;
    private const float NearScale = 1.5f;

    /// <summary>Lies over the card while another story is written on it.</summary>
    public CanvasGroup closeMaskCanvasGroup;

    // Where things go while they change, and come from when they are new.
    public Vector2[] taskOffsets = [new(-80, -40), new(-100, -20)];
    public Vector2[] clueOffsets = [new(80, 40), new(90, 30), new(100, 20), new(110, 10), new(0, 60), new(0, 60)];
    public Vector2 statusOffset = new(0, -80);
    public Vector2 butterflyOffset = new(60, 60);

    public void Popup() => Start(ShowRoutine());

    [Callable]
    public void Dismiss()
    {
        if (isDismissed || !canvasGroup.Interactable) return;
        isDismissed = true;
        Start(HideRoutine());
    }

    /// <summary>The journal may not go on looking at the place of a card that somebody took away.</summary>
    public override void OnPostLayerDetach()
    {
        base.OnPostLayerDetach();
        if (!isDismissed) RefStoryEntry.Alive()?.AnimateZoom(ZoomTime, zoomIn: false);
    }

    private IEnumerator ShowRoutine()
    {
        canvasGroup.Interactable = false;
        stageBoardRoot.Object.Active = false;
        RefStoryEntry?.AnimateZoom(ZoomTime, zoomIn: true);
        layerContainer!.AnimateLightAndShadowGroup(shadowCanvasGroup, showAddLayer: true);
        yield return RoutineYields.WaitForSeconds(ZoomTime);
        layerContainer.RefreshBlurEffect();
        stageBoardRoot.Object.Active = true;
        ZyrelSoundManager.TriggerSound("stagecard_open");
        ScaleBoard(SmallScale, 1, ZoomTime, ZyrelAnimationCurves.Presets.ExpoEaseOut);
        yield return RoutineYields.WaitForSeconds(ZoomTime);
        if (isUsingBackupSave) yield return ShowNewDataRoutine();
        canvasGroup.Interactable = true;
        NotifyPopupEnd();
    }

    private IEnumerator HideRoutine()
    {
        canvasGroup.Interactable = false;
        ZyrelSoundManager.TriggerSound("stagecard_close");
        ScaleBoard(1, SmallScale, ZoomTime, ZyrelAnimationCurves.Presets.ExpoEaseIn);
        yield return RoutineYields.WaitForSeconds(ZoomTime / 2);
        // It shrinks only a little, and would be gone at once.
        yield return Board.AnimateAlphaFade(ZoomTime / 2, fadeIn: false);
        stageBoardRoot.Object.Active = false;
        layerContainer!.PreDetachLayerContent(this);
        layerContainer.RefreshBlurEffect();
        RefStoryEntry.Alive()?.AnimateZoom(ZoomTime, zoomIn: false);
        layerContainer.AnimateLightAndShadowGroup(shadowCanvasGroup, showAddLayer: false, DetachFromContainer);
    }

    /// <summary>What has changed leaves and comes back; what is new comes last.</summary>
    private IEnumerator ShowNewDataRoutine()
    {
        var (before, now) = (GetDisplaySaveData()!, stageIDPair.StageSave!);
        List<ZyrelCanvasGroupTweener> changed = [], added = [];
        Note(stageStatusCanvasGroup.Object, before.stageStatus != now.stageStatus, isNew: false, statusOffset);
        Note(butterflyInfoCanvasGroup.Object, now.butterflyEffect_Save.HasNewActive(before.butterflyEffect_Save), isNew: true, butterflyOffset);
        var stage = stageIDPair.StageInfo!;
        for (var i = 0; i < stage.tasks.Length; i++)
        {
            var (old, status) = (before.GetToldTaskStatus(stage.tasks[i].localTaskID), now.GetToldTaskStatus(stage.tasks[i].localTaskID));
            Note(taskBarGroup.GetContainer(i + 1), old != status, old == StageTaskStatus.NotAvailable, taskOffsets.ElementAtOrDefault(i));
        }
        for (var i = 0; i < stage.clues.Length; i++)
            Note(clueBarGroup.GetContainer(i + 1), now.IsClueCollected(stage.clues[i].localClueID) && !before.IsClueCollected(stage.clues[i].localClueID), isNew: true, clueOffsets.ElementAtOrDefault(i));
        yield return RoutineYields.WaitForSeconds(LeaveTime);

        var cover = new ZyrelCanvasGroupTweener(closeMaskCanvasGroup, this);
        yield return cover.AnimateAlphaFade(CoverTime, fadeIn: true);
        RefreshUIWithRealSaveData();
        OfferChoices();
        RefStoryEntry.Alive()?.RefreshUI();
        yield return cover.AnimateAlphaFade(CoverTime, fadeIn: false);
        foreach (var items in (List<ZyrelCanvasGroupTweener>[])[changed, added])
        {
            foreach (var item in items)
            {
                item.AnimateAlphaFade(LeaveTime, fadeIn: true);
                item.AnimateRestoreRT(ReturnTime);
            }
            yield return RoutineYields.WaitForSeconds(ReturnTime);
        }

        void Note(SceneObject? thing, bool hasChanged, bool isNew, Vector2 offset)
        {
            if (thing is null || !hasChanged) return;
            var item = new ZyrelCanvasGroupTweener(thing, this) { AutoActivateSceneObject = false };
            (isNew ? added : changed).Add(item);
            item.AnimateRT(isNew ? 0 : LeaveTime, NearScale, offset);
            item.AnimateAlphaFade(isNew ? 0 : LeaveTime, fadeIn: false);
        }
    }
}
