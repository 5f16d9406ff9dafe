namespace Zyrel;

/// <summary>A slip on a minigame that names what the player looks at.</summary>
public sealed class MinigameInfoBox : Component
{
    /// <summary>What stands on it, by places of the game.</summary>
    public List<string> displayLabels = [];

    /// <summary>Follows the player's eyes. Fingers have none: the game itself says what they are told.</summary>
    public void Name(IEnumerable<MinigameUIElement> pieces, Func<MinigameUIElement, int> placeOf)
    {
        foreach (var piece in pieces)
            piece.hoverDelegate = (_, isIn) =>
            {
                if (!ZyrelUI.IsTouch) SetInfoBoxText(isIn ? placeOf(piece) : -1);
            };
    }

    /// <summary>Without a label there is no slip.</summary>
    public void SetInfoBoxText(int index)
    {
        Object.Active = index >= 0 && index < displayLabels.Count && displayLabels[index] != "";
        if (!Object.Active) return;
        var box = Get<TooltipBox>()!;
        box.Initialize();
        box.SetText(displayLabels[index], animatePopup: false);
    }
}
