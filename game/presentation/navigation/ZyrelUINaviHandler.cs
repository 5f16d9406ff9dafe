namespace Zyrel;

/// <summary>Decides which screen the keys and pads are for, and moves the selection there.</summary>
public sealed class ZyrelUINaviHandler
{
    private readonly List<ZyrelUINaviGroup> naviStack = [];
    private ZyrelUINaviGroup? activeGroup;
    private Vector2 lastDirectionInput;
    private bool hasTriggeredMove;
    private long takenUpFrame;

    private ZyrelUINaviHandler()
    {
        ZyrelUI.OnInputMethodChange += RefreshSelection;
        // Not before: the old scene may still block it while the new one is on its way.
        Scenes.Changing += _ => ResetBlockOnZyrelSceneLoad();
        // A question that outlives its scene still says how it is answered.
        Scenes.Started += _ => ActiveGroup?.RefreshInputTips();
    }

    public static ZyrelUINaviHandler Instance { get; } = new();

    /// <summary>Raised when what leads now is more or less urgent than what led before.</summary>
    public event Action? OnPriorityChange;

    public ZyrelUINaviGroup? ActiveGroup => activeGroup.Alive();
    public int ActiveGroupPriority => ActiveGroup?.priority ?? 0;
    public bool IsBlocked { get; private set; }

    /// <summary>The player takes up keys or a pad by this press. It is for what the mouse has lit, and else only lights something.</summary>
    public bool IsFirstKey => takenUpFrame == Frame.Number;

    /// <summary>The screen is black: no page may be turned behind it.</summary>
    public bool HasCanvasBlackout
    {
        get;
        set
        {
            field = value;
            Log.Info($"NaviGroup: CanvasBlackout {value}");
        }
    }

    /// <summary>A page uses left and right for itself, so they do not turn it.</summary>
    public bool BlockBookPageLR
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            UINavigator.GetPageLoaderInstance()?.RefreshPageControlUI(refreshPageButtonOffset: false);
        }
    }

    /// <summary>What can be done on every page of the journal, beside what the page itself explains.</summary>
    public string PageTips
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            ActiveGroup?.RefreshInputTips();
        }
    } = "";

    /// <summary>Once a frame, before any screen acts on buttons.</summary>
    public void Update()
    {
        var direction = ZyrelUI.GetTriggerDirectionInput();
        // A stick that has turned round from one frame to the next has passed its middle in between.
        hasTriggeredMove = direction == Vector2.Zero != (lastDirectionInput == Vector2.Zero) || Vector2.Dot(direction, lastDirectionInput) < 0;
        lastDirectionInput = direction;

        if (FindLeader() is { } leader && leader != activeGroup) Activate(leader);
        if (ActiveGroup is not { IsActiveGroup: true } group) return;
        group.NoteChoice();
        if (hasTriggeredMove && ZyrelUI.IsController) group.UpdateNavi(direction);
        // What was selected may have left the screen: the last card of a hand.
        if (group.LocalSelected is { Object.ActiveInTree: true }) return;
        group.Gather();
        if (group.alwaysSelects && ZyrelUI.IsController && !IsFirstKey && group.GetFirstAvailableSelectable() is { } first) group.Select(first);
    }

    /// <summary>The direction in the frame in which it was pressed, for screens that move something themselves.</summary>
    public Vector2 GetNaviInput() => hasTriggeredMove ? lastDirectionInput : Vector2.Zero;

    /// <summary>The same, unless the selection has moved by it: one press, one effect.</summary>
    public Vector2 GetSpareNaviInput() => ActiveGroup is { HasNoValidNaviMoveOnFrame: false } ? Vector2.Zero : GetNaviInput();

    public bool IsSelected(Selectable selectable) => ActiveGroup?.LocalSelected == selectable;

    public void SetGroup(ZyrelUINaviGroup group, bool enable)
    {
        group.isGroupEnabled = enable;
        // A screen that ends is switched off once more after it was forgotten.
        if (enable && !naviStack.Contains(group)) naviStack.Add(group);
    }

    public void RemoveGroup(ZyrelUINaviGroup group) => naviStack.Remove(group);
    public void Clear() => naviStack.Clear();

    /// <summary>Takes the selection away while something plays that must not be disturbed.</summary>
    public void SetBlock(bool isBlocked)
    {
        Log.Info($"UINavi SetBlock: {isBlocked}");
        IsBlocked = isBlocked;
        ZyrelUI.SetIconTips(isBlocked ? "" : ActiveGroup?.ShownTips ?? "");
        if (!isBlocked) return;
        if (ActiveGroup is { } group) group.Select(null);
        else UIEvents.Selected = null;
    }

    /// <summary>A new scene does not stay blocked by what the old one never finished.</summary>
    public void ResetBlockOnZyrelSceneLoad()
    {
        if (HasCanvasBlackout) HasCanvasBlackout = false;
        if (!IsBlocked) return;
        Log.Info("ZyrelUINaviHandler.ResetBlockOnZyrelSceneLoad");
        SetBlock(false);
    }

    public void NotifyPriorityChange()
    {
        if (OnPriorityChange is null) return;
        Log.Info($"NaviHandler: ActivePriorityChange: {ActiveGroupPriority}");
        OnPriorityChange();
    }

    /// <summary>Among equals the one that came later.</summary>
    private ZyrelUINaviGroup? FindLeader()
    {
        ZyrelUINaviGroup? leader = null;
        for (var i = naviStack.Count - 1; i >= 0; i--)
            if (naviStack[i] is { IsGone: false, isGroupEnabled: true } group && !(group.priority <= leader?.priority)) leader = group;
        return leader;
    }

    /// <summary>With a mouse or finger only what is pointed at is lit, and the confirm key uses nothing that is not. Whoever takes up the keys goes on from there.</summary>
    private void RefreshSelection()
    {
        if (!ZyrelUI.IsController)
        {
            // What lies behind a question would be lit again after it.
            foreach (var group in naviStack) group.ClearLocalSelectedWithoutAffectingEventSystem();
            ActiveGroup?.Cancel();
            return;
        }
        takenUpFrame = Frame.Number;
        ActiveGroup?.SelectLit();
    }

    private void Activate(ZyrelUINaviGroup group)
    {
        var last = ActiveGroup;
        activeGroup = group;
        if (last?.priority != group.priority) NotifyPriorityChange();
        // What was lit before a question came is lit again after it.
        group.SelectRecorded();
        if (!IsBlocked) ZyrelUI.SetIconTips(group.ShownTips);
    }
}
