using System.Collections;

namespace Zyrel;

/// <summary>News that wait until the player has read them. Nothing invites to hurry meanwhile.</summary>
public abstract class NewsPopup : PopupBox
{
    private readonly RoutineStub showing = new();

    protected Layer layer { get; private set; }
    protected bool hasClickedMask { get; set; }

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

    /// <summary>A stage may end in the midst of it.</summary>
    protected override void OnDestroy() => Foreground.Leave(this);

    /// <summary>From the first sound to the last.</summary>
    protected abstract IEnumerator AnimatePopupRoutine();
}
