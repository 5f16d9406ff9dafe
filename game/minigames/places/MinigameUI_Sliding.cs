namespace Zyrel;

/// <summary>Only one piece moves by itself: it changes places with a neighbour that is pressed.</summary>
public abstract class MinigameUI_Sliding : MinigameUI_Places
{
    /// <summary>The piece that moves.</summary>
    protected MinigameUIElement mover => board.Find(MoverKey)!;

    protected abstract string MoverKey { get; }

    protected abstract bool AreNeighbours(int place, int other);

    /// <summary>Whatever is too far away says no.</summary>
    protected override void OnClickElement(MinigameUIElement element)
    {
        if (!AreNeighbours(board.PlaceOf(element), board.PlaceOf(mover)))
        {
            ZyrelSoundManager.TriggerSound("typewriter_feed");
            element.AnimateShakeFocusImage(null);
            return;
        }
        ZyrelSoundManager.TriggerSound("typewriter_click");
        Swap(element, mover);
        if (ZyrelUI.IsController) navi.Select(mover);
    }
}
