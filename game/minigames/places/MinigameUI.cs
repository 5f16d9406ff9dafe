namespace Zyrel;

/// <summary>Any two pieces change places: one is picked, then the other.</summary>
public class MinigameUI : MinigameUI_Places
{
    private const float LiftTime = 0.2f;
    private const float Sway = 8;
    private const float SwayFrequency = 4;

    private string tips;
    private Dictionary<MinigameUIElement, ZyrelUIFloatingTweener> floating;

    /// <summary>How far a picked piece leaves its place, to the right or up.</summary>
    public Vector2 lift = new(0, 32);

    /// <summary>What the buttons do while a piece is picked.</summary>
    protected virtual string TipsHolding => "Confirm:$<Btip-Place>/Move:$<Btip-Select>";

    /// <summary>For a button on the screen: tells the scene how it stands before it is closed.</summary>
    [Callable]
    public void ForceSave() => RefreshSceneVar();

    public override bool StepBack()
    {
        if (selectedElement is null) return false;
        ZyrelSoundManager.TriggerSound("typewriter_type");
        SetSelectedElement(null);
        return true;
    }

    protected override void OnClickElement(MinigameUIElement element)
    {
        var picked = selectedElement;
        base.OnClickElement(element);
        if (picked is null) return;
        if (picked != element) Swap(picked, element);
        SetSelectedElement(null);
    }

    /// <summary>With keys one goes on from the piece that was put down.</summary>
    protected override void SetSelectedElement(MinigameUIElement? element)
    {
        var last = selectedElement;
        base.SetSelectedElement(element);
        navi.SetInputTips(element is null ? tips : TipsHolding);
        if (element is null && last is not null && ZyrelUI.IsController) navi.Select(last);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        tips = navi.inputTips;
        floating = elements.ToDictionary(static piece => piece, piece => new ZyrelUIFloatingTweener(piece.rectTransform, this)
        {
            Direction = lift.X != 0 ? ZyrelUIFloatingTweener.FloatingDirection.X : ZyrelUIFloatingTweener.FloatingDirection.Y,
            FloatingBaseOffsetOnDirection = lift.X + lift.Y, FloatingOffsetRangeOnDirection = Sway, FloatingFreq = SwayFrequency,
        });
        foreach (var piece in elements) (piece.onSwappingDelegate, piece.GoesAlong) = (Lift, true);
    }

    /// <summary>A picked piece stays lit, before all others.</summary>
    private void Lift(MinigameUIElement piece, bool isPicked)
    {
        piece.manualControlFocusImage = isPicked;
        floating[piece].SetInitAPos(board.PositionOf(piece));
        if (isPicked)
        {
            piece.SetFocusImage(true);
            piece.Object.SiblingIndex = elements.Max(static other => other.Object.SiblingIndex);
            floating[piece].AnimateFloating(LiftTime);
        }
        else
        {
            piece.RefreshHoverState();
            floating[piece].StopFloating(LiftTime);
        }
    }
}
