using System.Collections;

namespace Zyrel;

/// <remarks>How names and people change places on the map, and one part of the day gives way to another.</remarks>
public sealed partial class PageContentStoryTimeline
{
    private static readonly Vector2 dayPanelAway = new(-200, 0);
    private static readonly Vector2 mapGroupAway = new(0, 40);
    private const float DayPanelTilt = -6;

    private readonly RoutineStub aniToggleTimelineViewRoutine = new();
    private readonly RoutineStub aniSwitchDaypartRoutine = new();
    private readonly RoutineStub coShowMapCanvasGroup = new();
    private readonly RoutineStub coShowNewMarks = new();
    private Vector2 mapLabelRootInitAp;
    private Vector2 mapSlotRootInitAp;
    private Vector2 daypanelInitAp;
    private float daypanelInitAngle;
    private ZyrelCanvasGroupTweener? daypartImageTweener;

    private static ZyrelAnimationCurves Curves => ZyrelAnimationCurves.Presets;

    /// <summary>Goes to the part of the day before or after this one of which something is known.</summary>
    public void AnimateSelectAdjacentDaypart(bool isNext)
    {
        ZyrelSoundManager.TriggerSound("typewriter_click");
        if (GetAdjacentDaypartSave(isNext) is null) return;
        ShowMarkInfo(null);
        aniSwitchDaypartRoutine.Start(SubAni_SwitchDaypart(isNext), this);
    }

    private void AnimateToggleTimelineView(bool show) => aniToggleTimelineViewRoutine.Start(AniToggleTimelineView(show), this);

    private void RememberPlaces()
    {
        (mapLabelRootInitAp, mapSlotRootInitAp) = (mapLabelRoot.Object.Rect!.Anchored, mapSlotRoot.Object.Rect!.Anchored);
        (daypanelInitAp, daypanelInitAngle) = (dayPanel.Object.Rect!.Anchored, dayPanel.Object.Rect.Angle);
    }

    private IEnumerator AniToggleTimelineView(bool show)
    {
        canvasGroup.Interactable = false;
        if (!show) ShowAllTimemarks();
        Start(SubAni_DayPanelSlide(show));
        var (leaving, coming) = show ? (mapLabelRoot, mapSlotRoot) : (mapSlotRoot, mapLabelRoot);
        coming.Object.Active = false;
        Start(SubAni_ShowMapCanvasGroup(leaving, show: false));
        yield return RoutineYields.WaitForSeconds(0.4f);
        yield return SubAni_ShowMapCanvasGroup(coming, show: true);
        if (show) coShowNewMarks.Start(SubAni_ShowNewTimemarks(), this);
        else yield return RoutineYields.WaitForSeconds(0.3f);
        BeReady();
    }

    private IEnumerator SubAni_SwitchDaypart(bool isNext)
    {
        coShowNewMarks.Stop(this);
        canvasGroup.Interactable = false;
        var icon = daypartImageTweener ??= new(daypartImage.Object, this);
        var side = isNext ? -1 : 1;
        icon.Leave(new(40 * side, 0), 0.2f);
        coShowMapCanvasGroup.Start(SubAni_ShowMapCanvasGroup(mapSlotRoot, show: false), this);
        yield return RoutineYields.WaitForSeconds(0.1f);
        icon.AnimateAlphaFade(0.1f, fadeIn: false);
        yield return RoutineYields.WaitForSeconds(0.2f);

        SelectDaypart(GetAdjacentDaypartSave(isNext));
        icon.SetRT(1, new(-80 * side, 0), offsetFromInitAp: false);
        icon.ComeHome(0.2f);
        yield return icon.AnimateAlphaFade(0.1f, fadeIn: true);
        coShowMapCanvasGroup.Start(SubAni_ShowMapCanvasGroup(mapSlotRoot, show: true), this);
        yield return RoutineYields.WaitForSeconds(0.3f);
        coShowNewMarks.Start(SubAni_ShowNewTimemarks(), this);
        BeReady();
    }

    /// <summary>Whoever came to lie under the pointer meanwhile is now looked at.</summary>
    private void BeReady()
    {
        canvasGroup.Interactable = true;
        if (hoveringMark is { Object.ActiveInTree: true }) hoveringMark.RefreshHoverState();
    }

    /// <summary>One after the other, they spring out of the map.</summary>
    private IEnumerator SubAni_ShowNewTimemarks()
    {
        if (currentNewTimemarkIDs.Count == 0) yield return RoutineYields.WaitForSeconds(0.2f);
        foreach (var stamp in timemarkStampPool)
        {
            if (stamp is not { MapSlot: { } slot, RoleKey: { } role } || !currentNewTimemarkIDs.Exists(stamp.HasRefID)) continue;
            Start(stamp.Ani_NewTimemark());
            GetTimemarkGroup(slot).GetIndicator(role)?.SetAlpha(1);
            yield return RoutineYields.WaitForSeconds(0.2f);
        }
        currentNewTimemarkIDs.Clear();
    }

    /// <summary>Whoever leaves while people still appear finds all of them later.</summary>
    private void ShowAllTimemarks()
    {
        coShowNewMarks.Stop(this);
        currentNewTimemarkIDs.Clear();
        foreach (var stamp in timemarkStampPool) stamp.SetAlpha(1);
        foreach (var indicator in timemarkIndicatorPool) indicator.SetAlpha(1);
    }

    /// <summary>Sinks into the map, or rises from it and is gone.</summary>
    private IEnumerator SubAni_ShowMapCanvasGroup(CanvasGroup group, bool show)
    {
        group.Object.Active = true;
        if (show) ZyrelSoundManager.TriggerSound("paper_cut2");
        var curve = show ? Curves.QuartEaseOut : Curves.QuartEaseIn;
        var home = group == mapSlotRoot ? mapSlotRootInitAp : mapLabelRootInitAp;
        yield return ZyrelTweenHelper.DelegateTweenRoutine(0.3f, part =>
        {
            var time = part * 0.3f;
            TweenChildrenScale(group, float.Lerp(1, 1.2f, Away(curve.At(part))));
            group.Object.Rect!.Anchored = home + mapGroupAway * Away(curve.At(Math.Min(time / 0.2f, 1)));
            group.Alpha = 1 - Away(Math.Min(time / 0.1f, 1));
        });
        if (!show) group.Object.Active = false;

        float Away(float part) => show ? 1 - part : part;
    }

    private static void TweenChildrenScale(CanvasGroup parent, float scale)
    {
        foreach (var child in parent.Object.Children) child.Transform.LocalScale = new(scale, scale, 1);
    }

    private IEnumerator SubAni_DayPanelSlide(bool show)
    {
        Start(SubAni_DayPanelFade(show, show ? 0 : 0.5f));
        var (panel, curve) = (dayPanel.Object.Rect!, show ? Curves.ExpoEaseOut : Curves.ExpoEaseIn);
        yield return ZyrelTweenHelper.DelegateTweenRoutine(show ? 0.9f : 0.6f, part =>
        {
            var away = show ? 1 - curve.At(part) : curve.At(part);
            (panel.Anchored, panel.Angle) = (daypanelInitAp + dayPanelAway * away, daypanelInitAngle + DayPanelTilt * away);
        });
    }

    private IEnumerator SubAni_DayPanelFade(bool show, float delay)
    {
        yield return RoutineYields.WaitForSeconds(delay);
        dayPanel.Interactable = false;
        yield return ZyrelTweenHelper.DelegateTweenRoutine(0.1f, part => dayPanel.Alpha = show ? part : 1 - part);
        SetDaypanelEnabled(show);
    }
}
