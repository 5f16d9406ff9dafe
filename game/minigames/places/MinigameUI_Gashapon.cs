namespace Zyrel;

/// <summary>The capsules in Sir Rattle's chest. He keeps an eye on whichever is picked.</summary>
public sealed class MinigameUI_Gashapon : MinigameUI_Reorder
{
    private const float LookTime = 0.2f;

    /// <summary>How far his eyes turn for a capsule that lies further out.</summary>
    private const float Glance = 0.14f;

    private ZyrelUITweener gaze;

    public Rectangle eyes;

    /// <summary>Lies where a picked capsule is missing.</summary>
    public Image gap;

    protected override Vector2 Forward => Vector2.UnitX;

    /// <summary>The knob gives what falls first. As long as that has nothing to add, or one is in hand, it says no.</summary>
    [Callable]
    public void Turn()
    {
        if (selectedElement is null && MatchRuleset() is not null)
        {
            OnClickLeave();
            return;
        }
        (selectedElement ?? board.Order[0]).SayNo();
    }

    protected override void SetSelectedElement(MinigameUIElement? element)
    {
        base.SetSelectedElement(element);
        Look();
    }

    protected override void ShowOrder()
    {
        base.ShowOrder();
        Look();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        gaze = new(eyes, this);
    }

    private void Look()
    {
        gap.Enabled = selectedElement is not null;
        var place = selectedElement is { } picked ? board.PositionOf(picked) : Vector2.Zero;
        gap.Rect.Anchored = place;
        gaze.AnimateRT(LookTime, 1, new(place.X * Glance, 0));
    }
}
