namespace Zyrel;

/// <summary>Only one piece moves by itself: it changes places with a neighbour that is pressed.</summary>
public abstract class MinigameUI_Sliding : MinigameUI_Places
{
    private MinigameUIElement? sent;

    /// <summary>The piece that moves.</summary>
    protected MinigameUIElement mover => board.Find(MoverKey)!;

    protected abstract string MoverKey { get; }

    protected abstract bool AreNeighbours(int place, int other);

    /// <summary>Whatever is too far away says no.</summary>
    protected override void OnClickElement(MinigameUIElement element)
    {
        // The second half of a double click does not send it back.
        if (element == sent && board.IsMoving) return;
        if (!AreNeighbours(board.PlaceOf(element), board.PlaceOf(mover)))
        {
            element.SayNo();
            return;
        }
        ZyrelSoundManager.TriggerSound("typewriter_click");
        Swap(sent = element, mover);
        if (ZyrelUI.IsController) navi.Select(mover);
    }
}
