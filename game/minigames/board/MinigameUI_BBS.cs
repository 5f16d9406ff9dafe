using System.Collections;

namespace Zyrel;

/// <summary>The notice board: asleep until somebody wants to read.</summary>
public sealed class MinigameUI_BBS : MinigameUI_Base
{
    private const float FadeTime = 0.5f;

    private readonly RoutineStub segueStub = new();
    private bool isShowingContents;

    public CanvasGroup lockscreenGroup;
    public CanvasGroup bbsGroup;

    [Callable]
    public void OnClickEnter()
    {
        ZyrelSoundManager.TriggerSound("typewriter_click");
        ShowContents(true);
    }

    [Callable]
    public void OnClickBack()
    {
        ZyrelSoundManager.TriggerSound("typewriter_select");
        ShowContents(false);
    }

    public override bool StepBack()
    {
        if (!isShowingContents) return false;
        OnClickBack();
        return true;
    }

    /// <summary>Whoever only touches the mouse wants to read on.</summary>
    protected override void OnInputMethodChange() { }

    protected override void InitWithData(string data) => RefreshInputTips();

    protected override void OnUpdate()
    {
        if (!isShowingContents && layer.Takes(ZyrelInput.confirm)) OnClickEnter();
    }

    private void ShowContents(bool show)
    {
        isShowingContents = show;
        RefreshInputTips();
        segueStub.Start(show ? AniShowContents(lockscreenGroup, bbsGroup) : AniShowContents(bbsGroup, lockscreenGroup), this);
    }

    private void RefreshInputTips() =>
        navi.SetInputTips(isShowingContents ? "Move:$<Btip-Scroll>" : "Confirm:$<Btip-Enter>/Cancel:$<Btip-Exit>");

    /// <summary>One page fades out, then the other one in.</summary>
    private IEnumerator AniShowContents(CanvasGroup outgoing, CanvasGroup incoming)
    {
        canvasGroup.Interactable = false;
        yield return ZyrelTweenHelper.Tween(FadeTime, ZyrelAnimationCurves.Linear, part => outgoing.Alpha = 1 - part);
        outgoing.Object.Active = false;
        incoming.Object.Active = true;
        yield return ZyrelTweenHelper.Tween(FadeTime, ZyrelAnimationCurves.Linear, part => incoming.Alpha = part);
        canvasGroup.Interactable = true;
    }
}
