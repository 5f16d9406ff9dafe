using System.Collections;

namespace Zyrel;

/// <remarks>Toys that are brought home. Each is an event of the stage, which is told when the game is closed.</remarks>
public sealed partial class MinigameUI_Arcade
{
    private const float TimeOfJoy = 1;

    private readonly RoutineStub rejoicing = new();

    public ZyrelCardToyInfo[] toyInfos = [];

    /// <summary>Happens when all toys are at home and nobody has beaten the machine this time; 0 for nothing.</summary>
    public int eventIdOnAllImported;

    /// <summary>The places for the toys' cards, in the same order.</summary>
    public List<Image> importableCards = [];
    public Image toyImage;
    public Text info;

    /// <summary>Tells whoever has lost what the toys are good for.</summary>
    public Text advice;
    public MinigameUIElement btnImport;
    public MinigameUIElement btnYes;
    public MinigameUIElement btnNo;
    public Text labelNo;

    private bool IsAllImported => Array.TrueForAll(toyInfos, static toy => toy.HasImported);
    private ZyrelCardToyInfo? AvailableToy => Array.Find(toyInfos, static toy => toy is { HasInventory: true, HasImported: false });

    /// <summary>One after the other; only then the stage goes on.</summary>
    protected override void Conclude(ZyrelVoidDelegate onEnd)
    {
        var queue = new DelegateQueue();
        foreach (var toy in toyInfos) queue.Enqueue(() => toy.ActivateStoryEventIfImported(Next));
        if (!hasWin && IsAllImported && eventIdOnAllImported > 0) queue.Enqueue(() => ZyrelCardToyInfo.ActivateEvent(eventIdOnAllImported, Next));
        queue.Enqueue(onEnd);
        queue.Execute();

        void Next() => queue.Dequeue(executeNext: true);
    }

    private void Advise(bool isWon) =>
        advice.Words = isWon || IsAllImported ? "" : AvailableToy is null ? "$<Arcade-Lost-Missing>" : "$<Arcade-Lost-Carried>";

    private void ShowCards()
    {
        btnImport.Object.Active = !IsAllImported;
        for (var i = 0; i < Math.Min(toyInfos.Length, importableCards.Count); i++)
            importableCards[i].Sprite = toyInfos[i].HasImported ? duel.cardConfig.playerDeck.Get(toyInfos[i].key)!.GetSprite() : toyInfos[i].outline;
    }

    private void OfferToy(bool isAfterImport)
    {
        var toy = AvailableToy;
        if (toy is null) ZyrelSoundManager.TriggerSound("arcade_no");
        toyImage.Object.Active = toy is not null;
        toyImage.Sprite = toy?.image;
        info.Words = toy is not null ? "$<Arcade-Import>" : isAfterImport ? "" : "$<Arcade-Import-None>";
        btnYes.Object.Active = toy is not null;
        btnNo.Object.Active = true;
        labelNo.Words = toy is not null ? "$<Arcade-Import-No>" : "$<Arcade-Import-Back>";
    }

    private void ImportToyCard()
    {
        AvailableToy!.SetImported();
        info.Words = "$<Arcade-Import-Done>";
        btnYes.Object.Active = btnNo.Object.Active = false;
        ZyrelSoundManager.TriggerSound("arcade_import");
        rejoicing.Start(Rejoice(), this);
    }

    private IEnumerator Rejoice()
    {
        yield return RoutineYields.WaitForSeconds(TimeOfJoy);
        OfferToy(isAfterImport: true);
    }
}
