namespace Zyrel;

/// <summary>Who carries the eleventh bowl: one of the cards hangs on the hook beside it, or none.</summary>
public sealed class MinigameUI_Worksheet : MinigameUI_Places
{
    /// <summary>Where everything belongs. On the hook beside the bowl, which is the first place, that is nothing.</summary>
    private IReadOnlyList<MinigameUIElement> home;

    /// <summary>The bowl, which stays where it is.</summary>
    public MinigameUIElement staticCard;
    public MinigameInfoBox infoBox;

    private MinigameUIElement Hung => board.Order[0];

    protected override IEnumerable<MinigameUIElement> Pieces => elements.Where(card => card != staticCard);
    protected override string CurrentData => Hung.key;

    protected override void InitWithData(string data)
    {
        home = board.Order;
        if (board.Find(data) is { } left) board.Arrange(With(left), atOnce: true);
        infoBox.Name(elements, elements.IndexOf);
        // The bowl is only there to be looked at.
        var tips = navi.inputTips;
        navi.SetOnSelectedDelegate(() => navi.SetInputTips(navi.LocalSelected == staticCard ? "Move:$<Btip-Select>" : tips));
        infoBox.SetInfoBoxText(ZyrelUI.IsTouch ? elements.IndexOf(Hung) : -1);
    }

    protected override void OnClickElement(MinigameUIElement element)
    {
        if (board.IsMoving) return;
        if (ZyrelUI.IsTouch) infoBox.SetInfoBoxText(element == Hung ? -1 : elements.IndexOf(element));
        ZyrelSoundManager.TriggerSound(element == staticCard ? "typewriter_feed" : "typewriter_click");
        if (element == staticCard) return;
        element.Object.MoveToFront();
        Arrange(With(element == Hung ? home[0] : element));
    }

    /// <summary>Everything at home but this card.</summary>
    private List<MinigameUIElement> With(MinigameUIElement card) =>
        [.. home.Select(piece => piece == card ? home[0] : piece == home[0] ? card : piece)];
}
