namespace Zyrel;

/// <summary>A machine that plays cards, and that likes to have its toys back.</summary>
public sealed partial class MinigameUI_Arcade : MinigameUI_Cards
{
    public enum ModalState { Title, Deck, Import, Duel }

    private ModalState state;
    private bool hasWin;

    /// <summary>What is on the glass, one view for each state.</summary>
    public SceneObject title;
    public SceneObject deck;
    public SceneObject import;
    public ArcadeUIDuel duel;

    /// <summary>One step back; on the first page it leads out of the game.</summary>
    public override bool StepBack()
    {
        if (base.StepBack()) return true;
        if (state == ModalState.Title) return false;
        SetModalState(state == ModalState.Import ? ModalState.Deck : ModalState.Title);
        return true;
    }

    /// <summary>The sheet leads back to the first page, which then leads on.</summary>
    protected override bool IsSolved => state == ModalState.Title && hasWin;

    protected override bool? Ending => state == ModalState.Duel ? duel.Ending : null;
    protected override void Prepare() => duel.Init(luck, () => Tell());
    protected override void Begin() => SetModalState(ModalState.Title);

    protected override void StartNewGame()
    {
        SetModalState(ModalState.Duel);
        duel.ResetGame([.. toyInfos.Where(static toy => toy.HasImported).Select(static toy => toy.key)], IsAllImported);
    }

    protected override void OnClickElement(MinigameUIElement element)
    {
        ZyrelSoundManager.TriggerSound("arcade_click");
        switch (element.key)
        {
            case "play" or "again": Again(); break;
            case "toys": SetModalState(ModalState.Deck); break;
            case "bring": SetModalState(ModalState.Import); break;
            case "yes": ImportToyCard(); break;
            default: StepBack(); break;
        }
    }

    /// <summary>Whoever has won once has won, also when another game is lost.</summary>
    protected override void NotifyGameResult(bool isWon)
    {
        base.NotifyGameResult(isWon);
        Advise(isWon);
        // The next press of whoever has won goes on, and begins no other game.
        if (isWon && ZyrelUI.IsController) navi.Select(elements.Find(static button => button.key == "enough"));
        if (hasWin |= isWon) outcome = true;
    }

    private void SetModalState(ModalState next)
    {
        state = next;
        rejoicing.Stop(this);
        ShowResult(null);
        title.Active = state == ModalState.Title;
        deck.Active = state == ModalState.Deck;
        import.Active = state == ModalState.Import;
        duel.Object.Active = state == ModalState.Duel;
        if (state == ModalState.Deck) ShowCards();
        if (state == ModalState.Import) OfferToy(isAfterImport: false);
    }
}
