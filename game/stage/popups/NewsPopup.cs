using System.Collections;

namespace Zyrel;

/// <summary>News that wait until the player has read them. Nothing invites to hurry meanwhile.</summary>
public abstract class NewsPopup : PopupBox, IPointerClick
{
    private const float ReadingTime = 1.2f;

    private readonly RoutineStub showing = new();
    private bool hasClickedMask;

    protected Layer layer { get; private set; }
    protected bool IsWayOnOpen { get; private set; }

    public override void Initialize()
    {
        base.Initialize();
        layer = Get<Layer>()!;
    }

    public override void Popup()
    {
        StageUI.Current?.ForceHideFastForwardIndicator();
        showing.Start(AnimatePopupRoutine(), this);
    }

    /// <summary>What comes next can still be hurried. Further news hide that again.</summary>
    public override void Dismiss()
    {
        StageUI.Current?.RefreshFastForwardIndicator();
        base.Dismiss();
    }

    /// <summary>Whoever has read them puts them away.</summary>
    [Callable]
    public void OnClickMask() => hasClickedMask = true;

    /// <summary>Words and pictures on them leave the click to them.</summary>
    public virtual void OnPointerClick(Pointer pointer) => OnClickMask();

    /// <summary>A stage may end in the midst of it.</summary>
    protected override void OnDestroy() => Foreground.Leave(this);

    /// <summary>Waits for whoever puts them away. A press as the words appear is none: nobody has read them yet.</summary>
    protected IEnumerator WaitForReader(bool hasWords)
    {
        if (hasWords) yield return RoutineYields.WaitForSeconds(ReadingTime);
        hasClickedMask = false;
        SetWayOn(true);
        while (!hasClickedMask) yield return null;
        SetWayOn(false);
    }

    /// <summary>How to go on is explained as long as a press does.</summary>
    protected void SetWayOn(bool isOpen)
    {
        IsWayOnOpen = isOpen;
        ExplainButtons();
    }

    protected virtual void ExplainButtons() => layer.Navi.SetInputTips(IsWayOnOpen ? "Confirm:$<Btip-GoOn>" : "");

    /// <summary>From the first sound to the last.</summary>
    protected abstract IEnumerator AnimatePopupRoutine();
}
