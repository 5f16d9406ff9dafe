using System.Collections;

namespace Zyrel;

/// <summary>A sheet with events that unfolds over a dimmed picture. What it is about and what its cards say is up to the component beside it.</summary>
public sealed class EventSheet : Component
{
    private const float Time = 0.2f;
    private const float Dimmed = 0.4f;

    private readonly RoutineStub showing = new();
    private readonly RoutineStub unfolding = new();
    private Vector2 gridMaskInitSize;
    private Layer layer;

    public GridPanelFlex grid;
    public Image closeMask;

    /// <summary>The paper behind the cards; its size leaves no room for them yet.</summary>
    public Image gridMask;

    /// <summary>Called when the sheet begins to fold, so that whoever explains a card falls silent.</summary>
    [Runtime] public ZyrelVoidDelegate? closing { get; set; }

    /// <summary>Called when the sheet has been put away. Without it the sheet goes by itself.</summary>
    [Runtime] public ZyrelVoidDelegate? dismissDelegate { get; set; }

    public bool IsOpen => canvasGroup.Interactable;
    private CanvasGroup canvasGroup => field ??= Object.GetOrAdd<CanvasGroup>();

    /// <summary>Lets keys and pads choose among the cards, and unfolds the sheet around them.</summary>
    public void Open(IEnumerable<StageEventStamp> stamps, ZyrelVoidDelegate? onEnd = null)
    {
        layer.Navi.SetCandidates(stamps);
        AnimatePopup(popup: true, () =>
        {
            onEnd?.Invoke();
            StageEventStamp.TellOfLit(stamps);
        });
    }

    [Callable]
    public void Dismiss()
    {
        if (IsOpen) AnimatePopup(popup: false, dismissDelegate ?? Object.Destroy);
    }

    protected override void OnCreate()
    {
        layer = Get<Layer>()!;
        gridMaskInitSize = gridMask.Rect.Size;
        canvasGroup.Interactable = false;
    }

    protected override void OnDestroy() => Foreground.Leave(this);

    /// <summary>Confirming puts it away as well, unless there is more to see behind the chosen card.</summary>
    protected override void OnUpdate()
    {
        var isAskingForMore = layer.Navi.LocalSelected is StageEventStamp { IsEffectButtonEnabled: true };
        if (!isAskingForMore && layer.Takes(ZyrelInput.confirm)) Dismiss();
    }

    private void AnimatePopup(bool popup, ZyrelVoidDelegate? onEnd)
    {
        canvasGroup.Interactable = false;
        Foreground.Cover(this, popup);
        showing.Start(AnimatePopupRoutine(popup, onEnd), this);
    }

    private IEnumerator AnimatePopupRoutine(bool popup, ZyrelVoidDelegate? onEnd)
    {
        var (backdrop, sheet) = (new ZyrelImageTweener(closeMask, this), new ZyrelImageTweener(gridMask, this));
        ZyrelSoundManager.TriggerSound(popup ? "paper_cut1" : "paper_cut2");
        unfolding.Start(ZyrelCommonPopupTweener.UnfoldRoutine(gridMask.Rect, gridMaskInitSize + new Vector2(0, grid.GetGridHeight()), popup), this);
        backdrop.SetAlpha(popup ? 0 : Dimmed);
        backdrop.AnimateAlphaFadeTo(Time, popup ? Dimmed : 0);
        grid.AnimateGridFade(popup);
        if (!popup)
        {
            closing?.Invoke();
            yield return RoutineYields.WaitForSeconds(0.1f);
        }
        sheet.AnimateAlphaFade(0.1f, popup);
        yield return RoutineYields.WaitForSeconds(popup ? 0.2f : 0.1f);
        canvasGroup.Interactable = popup;
        onEnd?.Invoke();
    }
}
