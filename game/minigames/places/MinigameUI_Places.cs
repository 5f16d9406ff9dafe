namespace Zyrel;

/// <summary>A game about which piece lies in which place.</summary>
public abstract class MinigameUI_Places : MinigameUI_Base
{
    /// <summary>Shows on the panel whether an ending is reached, by its "solved".</summary>
    public Animator? aim;

    protected SlotBoard board { get; private set; }
    protected override string CurrentData => board.State;
    protected override IEnumerable<MinigameUIElement> Pulled => Pieces;

    /// <summary>Those that have a place.</summary>
    protected virtual IEnumerable<MinigameUIElement> Pieces => elements;

    protected override void InitWithData(string data)
    {
        Restore(data, board.TryArrange);
        ShowOrder();
    }

    /// <summary>Lets every piece slide to where it belongs now.</summary>
    protected void Arrange(IReadOnlyList<MinigameUIElement> order)
    {
        board.Arrange(order);
        SaveData();
        ShowOrder();
    }

    protected void Swap(MinigameUIElement one, MinigameUIElement other) =>
        Arrange([.. board.Order.Select(piece => piece == one ? other : piece == other ? one : piece)]);

    /// <summary>Called at first, and after each change.</summary>
    protected virtual void ShowOrder() => aim?.SetBool("solved", MatchRuleset() is not null);

    protected override void OnCreate()
    {
        base.OnCreate();
        board = new(this, Pieces);
    }
}
