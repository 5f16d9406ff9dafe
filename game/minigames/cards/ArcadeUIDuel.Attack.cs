using System.Collections;

namespace Zyrel;

/// <summary>One of the two cards that meet, and what is left of it when it is beaten.</summary>
public sealed class DuelCard
{
    public Image card;

    /// <summary>They fall apart by themselves as soon as one sees them.</summary>
    public SceneObject pieces;
    public Image upperPiece;
    public Image lowerPiece;
}

/// <summary>How somebody looks who plays cards.</summary>
public sealed class DuelFaces
{
    public Image face;
    public Sprite calm;
    public Sprite beaten;
    public Sprite glad;
}

/// <remarks>How two cards meet.</remarks>
public sealed partial class ArcadeUIDuel
{
    public DuelCard acting = new();
    public DuelCard enemyActing = new();
    public SceneObject cardFightFlash;
    public DuelFaces? enemyFaces;

    public string cardClickSoundEvent = "emo_card";
    public string cardBreakSoundEvent = "";
    public string turnWinSoundEvent = "";
    public string turnLoseSoundEvent = "";
    public string turnDrawSoundEvent = "";
    public string gameWinSoundEvent = "";
    public string gameLoseSoundEvent = "";

    private void ResetActingCards()
    {
        foreach (var side in (ReadOnlySpan<DuelCard>)[acting, enemyActing])
            side.card.Object.Active = side.pieces.Active = false;
        cardFightFlash.Active = false;
        if (enemyFaces is not null) enemyFaces.face.Sprite = enemyFaces.calm;
    }

    private IEnumerator AniCardAttack(string key)
    {
        Show(acting, cardConfig.playerDeck, key);
        Show(enemyActing, cardConfig.enemyDeck, game.CurrentEnemyCard);
        yield return RoutineYields.WaitForSeconds(0.5f);

        cardFightFlash.Active = true;
        var (sound, beaten, face) = game.CurrentResult switch
        {
            ZyrelCardComparisonResult.Win => (turnWinSoundEvent, enemyActing, enemyFaces?.beaten),
            ZyrelCardComparisonResult.Lose => (turnLoseSoundEvent, acting, enemyFaces?.glad),
            _ => (turnDrawSoundEvent, null, enemyFaces?.calm),
        };
        ZyrelSoundManager.TriggerSound(sound);
        if (beaten is not null) Break(beaten);
        if (enemyFaces is not null) enemyFaces.face.Sprite = face;
        yield return RoutineYields.WaitForSeconds(1);

        cardFightFlash.Active = false;
        RefreshHP();
        yield return RoutineYields.WaitForSeconds(0.5f);
        if (game.IsOver) ZyrelSoundManager.TriggerSound(game.IsWin ? gameWinSoundEvent : gameLoseSoundEvent);
    }

    /// <summary>A blank card looks the same on both sides.</summary>
    private void Show(DuelCard side, ZyrelCardDeckPreset deck, string key)
    {
        var card = deck.Get(PictureOf(key)) ?? cardConfig.playerDeck.Get(Blank);
        side.card.Sprite = card?.GetSprite();
        side.card.Object.Name = card?.key ?? "";
        side.card.Object.Active = true;
    }

    private void Break(DuelCard side)
    {
        var pieces = cardConfig.resultDeck.Get(side.card.Object.Name);
        (side.upperPiece.Sprite, side.lowerPiece.Sprite) = (pieces?.image, pieces?.counterpart);
        (side.upperPiece.Enabled, side.lowerPiece.Enabled) = (pieces?.image is not null, pieces?.counterpart is not null);
        side.card.Object.Active = false;
        side.pieces.Active = true;
        ZyrelSoundManager.TriggerSound(cardBreakSoundEvent);
    }
}
