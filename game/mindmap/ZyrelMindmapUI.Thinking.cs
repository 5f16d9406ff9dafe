using System.Collections;

namespace Zyrel;

/// <summary>Tells what came of laying one card on another. All of it stands in the save before the first word.</summary>
public sealed partial class ZyrelMindmapUI
{
    public Template endPopupTemplate;

    /// <summary>Darkens all but the sheet that tells of a new thought.</summary>
    public CanvasGroup newInferMask;

    /// <summary>Has the keys while the screen tells something, and says when a press goes on.</summary>
    public ZyrelUINaviGroup listening;

    private void OnDrop(IReadOnlyCollection<int> laid)
    {
        isBeginning &= IsBeginner;
        NoteChange();
        // Whoever takes away what lay between a question and its answer has brought them together, too.
        var overlaps = refSave.Overlaps().FindAll(overlap => overlap.answer == DropResponseType.Infer || overlap.cards.Exists(laid.Contains));
        if (overlaps.Count == 0) return;
        var thoughts = refSave.Think(overlaps);
        if (overlaps.Count > thoughts.Count) ZyrelSoundManager.TriggerSound("typewriter_feed");
        var answer = overlaps.Exists(static overlap => overlap.answer == DropResponseType.Mismatch) ? DropResponseType.Mismatch : overlaps.Max(static overlap => overlap.answer);
        Answer(thoughts.Count > 0 ? DropResponseType.Infer : answer);
        if (thoughts.Count > 0) Start(Tell(thoughts));
    }

    private IEnumerator Tell(List<int> thoughts)
    {
        isBeginning = false;
        var followers = refSave.Follow();
        var conclusions = followers.FindAll(id => refMap.FindNode(id)!.IsQED);
        foreach (var id in conclusions) Log.Info($"Infer will derive qed#{id}");
        LetGo();
        OnHoverNode(0);
        canvasGroup.Interactable = false;
        listening.Object.Active = true;
        grid.Refresh();
        foreach (var id in followers) grid.SetShown(id, false);
        foreach (var id in thoughts) grid.GetPiece(id)!.AnimateFlash();
        ZyrelSoundManager.TriggerSound("typewriter_bell");
        writing.Stop(this);
        this.SaveChanges();
        yield return RoutineYields.WaitForSeconds(0.8f);

        foreach (var id in thoughts) yield return TellThought(id, isLeadingOn: conclusions.Count > 0 && id == thoughts[^1]);
        foreach (var id in conclusions) yield return Celebrate(id);
        if (conclusions.Count > 0) Start(LiftDusk());

        foreach (var id in followers.OrderBy(conclusions.Contains))
        {
            if (IsToldLater(id) && conclusions.Count > 0) yield return ShowFromFar(id);
            else yield return Show(id);
        }
        listening.Object.Active = false;
        shelf.RefreshCandidates();
        Unlock();
        if (conclusions.Count > 0) NoteConclusion();
        // What follows may come to lie on something.
        OnDrop([.. thoughts, .. followers]);
    }

    private IEnumerator TellThought(int id, bool isLeadingOn)
    {
        ShowNode(infoCard, id);
        infoCard.AnimateNewInfer();
        ZyrelSoundManager.TriggerSound("event_fadein_bfx");
        newInferMask.Object.Active = true;
        Start(ZyrelTweenHelper.DelegateTweenRoutine(0.3f, time => newInferMask.Alpha = Math.Max(newInferMask.Alpha, time)));
        yield return RoutineYields.WaitForSeconds(0.3f);
        yield return WaitForPress(atMost: 1.5f);
        if (isLeadingOn)
        {
            infoCard.AnimateQedPopoff();
            yield return RoutineYields.WaitForSeconds(0.4f);
            yield break;
        }
        infoCard.AnimatedDeactivate();
        yield return LiftDusk();
    }

    private IEnumerator LiftDusk() => ZyrelTweenHelper.DelegateTweenRoutine(0.2f, time => newInferMask.Alpha = 1 - time, () => newInferMask.Object.Active = false);

    private IEnumerator Celebrate(int id)
    {
        var isOver = false;
        PopupBox.InstantiatePopup(endPopupTemplate, Object, popup => ((ZyrelMindmapEndPopup)popup).SetInfo(refMap, id), () => isOver = true);
        while (!isOver) yield return null;
    }

    private IEnumerator WaitForPress(float atMost)
    {
        listening.SetInputTips("Confirm:$<Btip-GoOn>");
        for (var time = 0f; time < atMost && !ZyrelUI.TakeAnyPress(this); time += Clock.Delta) yield return null;
        listening.SetInputTips("");
    }

    private IEnumerator ShowFromFar(int id)
    {
        yield return grid.Ani_MakeNodeCenter(id);
        controllerCursorXY = default;
        grid.SetShown(id, false);
        yield return Show(id);
    }

    private IEnumerator Show(int id)
    {
        grid.SetShown(id, true);
        grid.GetPiece(id)?.AnimateShowUp(pitchShift: 1);
        grid.GetLink(id)?.AnimatePopup();
        yield return RoutineYields.WaitForSeconds(0.2f);
    }

    private void NoteConclusion()
    {
        ExplainConclusions();
        ZData.Config.achievementConfig.ReEvaluateType(ZyrelAchievementType.MindmapComplete, submit: true);
        ZyrelEventManager.Instance.NotifyMindmapQED(refMap.id, isNew: true);
    }
}
