using System.Collections;

namespace Zyrel;

/// <remarks>What one sees of a turn. All places are seen from where a card lies at rest.</remarks>
public sealed partial class CardTable
{
    /// <summary>Food is put before a guest, who makes a face; cards of a battle rush at each other.</summary>
    public enum AniStyle { Cooking, Battle }

    /// <summary>Where one sees what came of an answer: always in its place, or in that of the card that was beaten.</summary>
    public enum ResultMode { ResultReplacePlayerCard, ResultReplaceFailedCard }

    private ZyrelUITweener questionTweener;
    private ZyrelUITweener answerTweener;
    private ZyrelCanvasGroupTweener handTweener;
    private ZyrelCanvasGroupTweener matchTweener;

    public AniStyle aniStyle;
    public ResultMode resultMode;
    public Image question;
    public Image answer;

    /// <summary>Those of the deck who do not ask now.</summary>
    public List<Image> others = [];

    /// <summary>Where the cards meet.</summary>
    public SceneObject? attackBlast;

    /// <summary>What is said to the right card, and to a wrong one. Whoever got none says nothing.</summary>
    public SceneObject? praise;
    public SceneObject? complaint;

    /// <summary>By the card that won the turn; "*" is for all others.</summary>
    public Dictionary<string, string> resultSounds = [];
    public string turnWinSoundEvent = "";
    public string turnLoseSoundEvent = "";

    /// <summary>Heard when the match has burnt down.</summary>
    public string turnTimeoutSoundEvent = "";

    private void PrepareMoves()
    {
        questionTweener = new(question.Rect, this) { AutoActivateSceneObject = false };
        answerTweener = new(answer.Rect, this) { AutoActivateSceneObject = false };
        (handTweener, matchTweener) = (new(hand, this), new(match, this));
    }

    private void ClearTable()
    {
        question.Object.Active = answer.Object.Active = false;
        foreach (var effect in (SceneObject?[])[attackBlast, praise, complaint]) effect?.Active = false;
        handTweener.SetAlpha(0);
        matchTweener.SetAlpha(0);
    }

    private IEnumerator Ask()
    {
        Log.Info($"CurrentEnemyKey: {Game.CurrentQuestionKey}");
        Shuffle();
        timeBar.SetProgress(1);
        Show(question, cardConfig.enemyDeck.Get(Game.CurrentQuestionKey));
        SetOthers(areThere: true);
        yield return Arrive(questionTweener, new(-30, 0));
        FadeHand(isIn: true);
        yield return RoutineYields.WaitForSeconds(MoveTime);
        playerHand.IsOpen = true;
    }

    private void SetOthers(bool areThere)
    {
        var waiting = Array.FindAll(cardConfig.enemyDeck.cards, card => card.key != Game.CurrentQuestionKey);
        for (var i = 0; i < others.Count; i++)
        {
            others[i].Object.Active = areThere && i < waiting.Length;
            if (others[i].Object.Active) others[i].Sprite = waiting[i].GetSprite();
        }
    }

    private IEnumerator Fight()
    {
        // At another table, the next turn may be over before this hit is seen.
        var (isWon, score) = (Game.IsTurnWon, host.Score);
        if (Game.CurrentTurnInputKey is { } key) yield return PlayCard(key);
        else yield return GoOut();
        if (aniStyle == AniStyle.Battle) yield return Clash();
        else yield return Taste();
        yield return Hit(isWon, score);
        FadeHand(isIn: false);
        answerTweener.AnimateRT(MoveTime, 1, new(-30, 0));
        yield return questionTweener.AnimateRT(MoveTime, 1, new(30, 0));
        ClearTable();
    }

    private IEnumerator PlayCard(string key)
    {
        Show(answer, cardConfig.optionalPlayerAttackCards.Get(key) ?? cardConfig.playerDeck.Get(key));
        yield return Arrive(answerTweener, new(0, 40));
        if (aniStyle == AniStyle.Cooking) ZyrelSoundManager.TriggerSound("cook_put");
        yield return Move(answerTweener, new(0, 20));
        yield return Move(answerTweener, Vector2.Zero);
        yield return RoutineYields.WaitForSeconds(0.4f);
    }

    /// <summary>The match blinks twice.</summary>
    private IEnumerator GoOut()
    {
        for (var blink = 0; blink < 4; blink++)
        {
            matchTweener.SetAlpha(blink % 2);
            yield return RoutineYields.WaitForSeconds(blink < 3 ? 0.2f : 0.1f);
        }
    }

    private IEnumerator Clash()
    {
        questionTweener.AnimateRT(MoveTime, 1, new(-30, 0));
        yield return Move(answerTweener, new(30, 0));
        SoundResult();
        attackBlast?.Active = true;
        questionTweener.AnimateRestoreRT(MoveTime);
        answerTweener.AnimateRestoreRT(MoveTime);
        yield return RoutineYields.WaitForSeconds(0.4f);
        attackBlast?.Active = false;
    }

    private IEnumerator Taste()
    {
        ZyrelSoundManager.TriggerSound("cook_hit");
        yield return questionTweener.Shake(MoveTime, 10);
        yield return RoutineYields.WaitForSeconds(MoveTime);
        SoundResult();
    }

    /// <summary>The beaten card hops and is gone; so does food that is welcome.</summary>
    private IEnumerator Hit(bool isWon, (float Player, float Enemy) score)
    {
        host.ShowHit(isWon, score);
        ZyrelSoundManager.TriggerSound(isWon ? turnWinSoundEvent : Game.IsTimeout ? turnTimeoutSoundEvent : turnLoseSoundEvent);
        var isBattle = aniStyle == AniStyle.Battle;
        var (card, tweener) = isWon && isBattle ? (question, questionTweener) : (answer, answerTweener);
        yield return Move(tweener, new(0, 40));
        tweener.AnimateRestoreRT(MoveTime);
        if (isWon || isBattle) card.Object.Active = false;
        ShowResult(isWon);
        praise?.Active = isWon;
        complaint?.Active = !isWon && !Game.IsTimeout;
        yield return RoutineYields.WaitForSeconds(0.5f);
    }

    /// <summary>Also a wrong answer may come to something.</summary>
    private void ShowResult(bool isWon)
    {
        if (cardConfig.resultDeck.Get(Game.CurrentMatchResult?.resultKey) is not { } result) return;
        var replacesQuestion = isWon && resultMode == ResultMode.ResultReplaceFailedCard;
        Show(replacesQuestion ? question : answer, result);
        if (!replacesQuestion || result.counterpart is null) return;
        answer.Object.Active = true;
        SetPicture(answer, result.counterpart);
    }

    private void SoundResult()
    {
        var winner = Game.IsTurnWon ? Game.CurrentTurnInputKey! : Game.CurrentQuestionKey;
        ZyrelSoundManager.TriggerSound(resultSounds.GetValueOrDefault(winner) ?? resultSounds.GetValueOrDefault(ZyrelCardKeyMatchPair.Any, ""));
    }

    /// <summary>The picture bears the name of what it shows.</summary>
    private static void Show(Image place, ZyrelCardInfo? card)
    {
        if (card is null) return;
        place.Object.Active = true;
        place.Object.Name = card.key;
        SetPicture(place, card.GetSprite());
    }

    /// <summary>Each picture lies there in its own size.</summary>
    private static void SetPicture(Image place, Sprite? picture)
    {
        place.Sprite = picture;
        if (picture is null) return;
        place.UseNativeSize();
        place.Rect.Pivot = picture.Pivot;
    }

    private static Wait? Arrive(ZyrelUITweener card, Vector2 from)
    {
        card.SetRT(1, from, offsetFromInitAp: true);
        return Move(card, Vector2.Zero);
    }

    private static Wait? Move(ZyrelUITweener card, Vector2 offset) => card.AnimateRT(MoveTime, 1, offset);

    private void FadeHand(bool isIn)
    {
        handTweener.AnimateAlphaFadeTo(MoveTime, isIn ? 1 : 0);
        matchTweener.AnimateAlphaFadeTo(MoveTime, isIn ? 1 : 0);
    }
}
