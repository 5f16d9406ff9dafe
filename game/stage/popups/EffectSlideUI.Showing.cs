using System.Collections;

namespace Zyrel;

/// <summary>Screen and projector come in, click from slide to slide, and leave again.</summary>
public sealed partial class EffectSlideUI
{
    /// <summary>The change takes a part of it, and what stands on the slide wants to be read.</summary>
    private const float SlideTime = 2.8f;

    private static readonly Vector2 screenOutside = new(-400, 0);
    private static readonly Vector2 projectorOutside = new(600, 0);
    private static readonly Vector2 buttonsOutside = new(0, -200);
    private static readonly Vector2 slideInProjector = new(700, 0);

    private readonly RoutineStub showing = new();
    private bool isInAniPopup;
    private bool isInAniSlide;

    /// <summary>Over the whole stage, and the darker one behind the projector.</summary>
    public Image blackMaskFull;
    public Image blackMaskSub;
    public Image imgFloor;
    public CanvasGroup grpScreen;
    public Image imgScreenLight;

    /// <summary>Its machine has a state "switch".</summary>
    public Animator spProjector;
    public CanvasGroup imgLight;
    public CanvasGroup grpSlide;

    private ZyrelSoundActor soundActor;
    private ZyrelImageTweener trBlackFull;
    private ZyrelImageTweener trBlackSub;
    private ZyrelImageTweener trFloor;
    private ZyrelImageTweener trScreenLight;
    private ZyrelCanvasGroupTweener trScreen;
    private ZyrelCanvasGroupTweener trLight;
    private ZyrelCanvasGroupTweener trProjector;
    private ZyrelCanvasGroupTweener trSlide;
    private ZyrelCanvasGroupTweener trButtons;

    private bool IsInteractable => !isInAniPopup && !isInAniSlide;

    public void AnimatePopup(bool popup, ZyrelVoidDelegate? onEnd)
    {
        SetBusy(inPopup: true, inSlide: false);
        showing.Start(popup ? Open(onEnd) : Close(onEnd), this);
    }

    private void SetBusy(bool inPopup, bool inSlide)
    {
        (isInAniPopup, isInAniSlide) = (inPopup, inSlide);
        Object.GetOrAdd<CanvasGroup>().Interactable = IsInteractable;
        RefreshInputTips();
    }

    private void PrepareUI()
    {
        (trBlackFull, trBlackSub, trFloor, trScreenLight) = (new(blackMaskFull, this), new(blackMaskSub, this), new(imgFloor, this), new(imgScreenLight, this));
        (trScreen, trLight, trSlide) = (new(grpScreen, this), new(imgLight, this), new(grpSlide, this));
        trProjector = new(spProjector.Object, this);
        trButtons = new(btnGroup, this) { AutoActivateSceneObject = false };
        foreach (var image in (ZyrelImageTweener[])[trBlackFull, trBlackSub, trFloor, trScreenLight]) image.SetAlpha(0);
        foreach (var group in (ZyrelCanvasGroupTweener[])[trScreen, trLight, trProjector, trSlide, trButtons]) group.SetAlpha(0);
    }

    private IEnumerator Open(ZyrelVoidDelegate? onEnd)
    {
        trBlackFull.AnimateAlphaFadeTo(0.2f, 0.4f);
        trBlackSub.AnimateAlphaFade(0.2f, fadeIn: true);
        trFloor.AnimateAlphaFade(0.2f, fadeIn: true);
        if (openMode == OpenMode.Auto) ZyrelSoundManager.TriggerSound("quest_start");
        yield return RoutineYields.WaitForSeconds(0.2f);

        if (openMode == OpenMode.Auto) Foreground.SetBlur(this, true);
        ZyrelSoundManager.SetBGMLowpass(lowpass: true, 1);
        ZyrelSoundManager.TriggerSound("drawer_open");
        trProjector.ComeFrom(projectorOutside, 0.4f);
        trScreen.ComeFrom(screenOutside, 0.4f);
        trProjector.AnimateAlphaFade(0.2f, fadeIn: true);
        trScreen.AnimateAlphaFade(0.2f, fadeIn: true);
        yield return RoutineYields.WaitForSeconds(0.8f);

        ZyrelSoundManager.TriggerSound("projector_on");
        ZyrelSoundManager.TriggerSound("typewriter_click");
        SetLight(1);
        soundActor.TriggerSound2D("projector_loop");
        yield return RoutineYields.WaitForSeconds(openMode == OpenMode.Auto ? SlideTime : 0.8f);

        while (openMode == OpenMode.Auto && HasNext)
        {
            NavigateSlide(currentIndex + 1);
            yield return RoutineYields.WaitForSeconds(SlideTime);
        }
        trButtons.SetAlpha(1);
        yield return trButtons.ComeFrom(buttonsOutside, 0.2f);

        Foreground.ShowCursor(this, true);
        SetBusy(inPopup: false, inSlide: false);
        onEnd?.Invoke();
    }

    private IEnumerator Close(ZyrelVoidDelegate? onEnd)
    {
        Foreground.ShowCursor(this, false);
        ZyrelSoundManager.TriggerSound("projector_off");
        ZyrelSoundManager.TriggerSound("typewriter_click");
        SetLight(0);
        soundActor.StopSoundEvent("projector_loop");
        yield return RoutineYields.WaitForSeconds(0.4f);

        ZyrelSoundManager.SetBGMLowpass(lowpass: false, 1);
        ZyrelSoundManager.TriggerSound("drawer_open");
        trProjector.Leave(projectorOutside, 0.4f);
        trScreen.Leave(screenOutside, 0.4f);
        yield return trButtons.Leave(buttonsOutside, 0.2f);

        trProjector.AnimateAlphaFade(0.2f, fadeIn: false);
        yield return trScreen.AnimateAlphaFade(0.2f, fadeIn: false);

        trBlackSub.AnimateAlphaFade(0.2f, fadeIn: false);
        trFloor.AnimateAlphaFade(0.2f, fadeIn: false);
        // The news that the slides belong to follow at once, on the same dark and blurred stage.
        if (openMode == OpenMode.Manual) trBlackFull.AnimateAlphaFadeTo(0.2f, 0);
        yield return RoutineYields.WaitForSeconds(0.2f);
        // They only begin after a frame. What is destroyed earlier is missing in that one already, and the stage would flash up.
        yield return RoutineYields.WaitForEndOfFrame;
        onEnd?.Invoke();
    }

    private void NavigateSlide(int index)
    {
        if (index < 0 || index >= refChain.sequence.Length) return;
        SetBusy(isInAniPopup, inSlide: true);
        Start(ChangeSlide(index));
    }

    /// <summary>The old slide goes back into the projector, and the next one comes out.</summary>
    private IEnumerator ChangeSlide(int index)
    {
        spProjector.Play("switch");
        trSlide.Leave(slideInProjector, 0.166f, () =>
        {
            trSlide.SetAlpha(0);
            LoadIndex(index);
        });
        ZyrelSoundManager.TriggerSound("projector_slide");
        ZyrelSoundManager.TriggerSound("drawer_close");
        yield return RoutineYields.WaitForSeconds(0.2f);

        ZyrelSoundManager.TriggerSound("typewriter_select");
        yield return RoutineYields.WaitForSeconds(0.233f);

        trSlide.SetAlpha(1);
        trSlide.ComeHome(0.166f);
        yield return RoutineYields.WaitForSeconds(0.267f);
        SetBusy(isInAniPopup, inSlide: false);
    }

    private void SetLight(float alpha)
    {
        trScreenLight.SetAlpha(alpha);
        trLight.SetAlpha(alpha);
        trSlide.SetAlpha(alpha);
    }
}
