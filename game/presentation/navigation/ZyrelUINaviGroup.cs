namespace Zyrel;

/// <summary>What keys and pads can select on one screen, and how the selection moves there.</summary>
public sealed partial class ZyrelUINaviGroup : Component
{
    public const int Priority_Default = 0;
    public const int Priority_HeldPage = 9;
    public const int Priority_Bookmark = 10;
    public const int Priority_AddLayer = 20;
    public const int Priority_Prompt = 30;
    public const int Priority_UIGuide = 31;
    public const int Priority_UIGuideInteractive = 32;
    public const int Priority_TopPrompt = 33;

    public enum FirstFrom { ListIndex, Left, Right, Up, Down }
    public enum NaviDimension { XY, X, Y }

    /// <summary>To the nearest one in the direction; through the list and round again; or to a neighbour on a dial.</summary>
    public enum NaviRule { InputVector, ListIndex, Ring }

    /// <summary>Names the group in the log.</summary>
    public string key = "";

    /// <summary>Of all groups that are on, the highest leads.</summary>
    public int priority;
    public bool activateOnEnable;

    /// <summary>Keys and pads always find something selected here, so that the confirm button never does nothing.</summary>
    public bool alwaysSelects;

    /// <summary>Offers every control on it, whichever there are at the moment. A list of candidates ends that.</summary>
    public bool offersAll;

    /// <summary>Works also while navigation is blocked.</summary>
    public bool ignoreBlock;
    public FirstFrom firstFrom;
    public NaviDimension naviDimension;
    public NaviRule naviRule;

    /// <summary>Makes down the way forward in a list.</summary>
    public bool InvertNaviListIndexY;

    /// <summary>The buttons that are explained while this group leads. The way back explains itself.</summary>
    public string inputTips = "";
    public List<Selectable> selectables = [];

    private ZyrelVoidDelegate? onSelected;
    private bool isNaviUpdateLocked;

    [Runtime] public bool isGroupEnabled { get; internal set; }
    [Runtime] public Selectable? localCurrentSelectable { get; private set; }

    /// <summary>The one to begin with, wherever it lies.</summary>
    [Runtime] public Selectable? designatedFirstSelectable { get; set; }

    /// <summary>The direction that moved the selection in the last step; zero when it stayed.</summary>
    [Runtime] public Vector2 AppliedNaviVector { get; private set; }

    public bool HasNoValidNaviMoveOnFrame => AppliedNaviVector == Vector2.Zero;
    public bool IsNothingSelected => LocalSelected is null;
    public Selectable? LocalSelected => localCurrentSelectable.Alive();

    private static ZyrelUINaviHandler Handler => ZyrelUINaviHandler.Instance;

    /// <summary>Whether the screen of this group may act on buttons.</summary>
    public bool IsActiveGroup => Handler.ActiveGroup == this && (ignoreBlock || !Handler.IsBlocked);

    public void SetActive(bool active)
    {
        if (isGroupEnabled != active) Log.Info($"UINaviGroup {key}: {active}");
        Handler.SetGroup(this, active);
    }

    public void SetCandidates(IEnumerable<Selectable>? candidates, bool keepDesignatedFirstSelectable = false)
    {
        offersAll = false;
        selectables.Clear();
        if (!keepDesignatedFirstSelectable) designatedFirstSelectable = null;
        if (candidates is not null) selectables.AddRange(candidates);
    }

    public void AddCandidate(Selectable? selectable)
    {
        if (selectable.Alive() is { } living && !selectables.Contains(living)) selectables.Add(living);
    }

    /// <summary>Null selects nothing. A screen in the back takes nothing from the one in front: what it selects is lit once it leads.</summary>
    public void Select(Selectable? selectable)
    {
        if (selectable is null && LocalSelected is HoverableUI left) left.ForceSetNormalState();
        localCurrentSelectable = selectable;
        if (selectable is null ? Handler.ActiveGroup == this || priority > Handler.ActiveGroupPriority : priority >= Handler.ActiveGroupPriority) UIEvents.Selected = selectable.Alive()?.Object;
        if (WayOn is not null) RefreshInputTips();
        NotifyOnSelected();
    }

    public void SelectIndex(int index)
    {
        if (index >= 0 && index < selectables.Count) Select(selectables[index]);
    }

    public void SelectFirstSelectable() => Select(GetFirstAvailableSelectable());
    public void SelectRecorded() => Select(localCurrentSelectable);
    public void Cancel() => Select(null);

    /// <summary>Goes on from what the mouse has lit, or else from what was lit before. Where it was left while fingers played, it lights nothing.</summary>
    public void SelectLit()
    {
        Gather();
        var over = UIEvents.Find(Pointer.Mouse)?.Over;
        var lit = selectables.Find(candidate => candidate is { Interactable: true, State: not ControlState.Normal } && over?.IsWithin(candidate.Object) == true);
        Select(lit ?? localCurrentSelectable);
        if (!ZyrelInput.confirm || !IsActiveGroup) return;
        // Some buttons are for the mouse alone. Whoever sees one lit and confirms means it all the same, and at once: many of them go with the mouse.
        if ((over?.GetAbove<IStateView>() as Component)?.Get<Selectable>() is not { IsInteractable: true, State: not ControlState.Normal } button || button == lit) return;
        ZyrelInput.MarkConsumed();
        UIEvents.Submit(button.Object);
    }

    /// <summary>Puts out what keys have lit.</summary>
    public void ClearLocalSelectedWithoutAffectingEventSystem()
    {
        if (LocalSelected is HoverableUI left) left.ForceSetNormalState();
        RememberLit();
        localCurrentSelectable = null;
    }

    /// <summary>Whoever takes up the keys again begins with what is lit now.</summary>
    public void RememberLit() => designatedFirstSelectable = LocalSelected ?? designatedFirstSelectable;

    public void SetOnSelectedDelegate(Action? callback) => onSelected = callback;
    public void NotifyOnSelected() => onSelected?.Invoke();

    /// <summary>Keeps the selection where it is.</summary>
    public void SetLockNaviUpdate(bool isLocked)
    {
        Log.Info($"NaviGroup: SetLockNaviUpdate: {isLocked}");
        isNaviUpdateLocked = isLocked;
    }

    protected override void OnEnable()
    {
        if (activateOnEnable) SetActive(true);
    }

    protected override void OnDisable() => SetActive(false);
    protected override void OnDestroy() => Handler.RemoveGroup(this);
}
