namespace Zyrel;

/// <summary>The cards that the player holds. While they rest, they are dim, and none is lit.</summary>
public sealed class CardHand(CanvasGroup group)
{
    public List<MinigameUIElement> Cards { get; } = group.Object.GetAllBelow<MinigameUIElement>(withInactive: true);

    /// <summary>Told of the card that is clicked, or thrown towards its place.</summary>
    public Action<MinigameUIElement> OnPlay
    {
        set
        {
            foreach (var card in Cards) (card.onClick, card.IsCard) = (value, true);
        }
    }

    /// <summary>Whether a card can be played.</summary>
    public bool IsOpen
    {
        set
        {
            group.Interactable = value;
            foreach (var card in Cards)
            {
                // A finger has left the card that it played.
                if (ZyrelUI.IsTouch) card.ForceCancelHover(notify: true);
                else card.RefreshHoverState();
            }
        }
    }
}
