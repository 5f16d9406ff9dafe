using System.Collections;

namespace Zyrel;

/// <summary>What is told about the cards, and what the board answers.</summary>
public sealed partial class ZyrelMindmapUI
{
    private readonly RoutineStub responseBarRoutine = new();
    private int lastHoverId;
    private int lastInfoMatchSourceId;
    private int lastInfoMatchTargetId;

    public ZyrelMindmapInfocard infoCard;

    /// <summary>The card that what is held would go with.</summary>
    public ZyrelMindmapInfocard infoCardTarget;

    /// <summary>What else there is to say about a conclusion, a line each.</summary>
    public Rectangle qedExtraInfoBox;

    /// <summary>Beside the sheet with the conclusion: there is more over there.</summary>
    public Image qedExtraInfoArrow;

    public CanvasGroup responseBar;
    public Text responseText;
    public string responseOverlap = "";
    public string responseMismatch = "";
    public string responseQuestions = "";
    public string responseAnswers = "";
    public string responseInfer = "";

    /// <summary>Says how to begin, as long as nothing was laid on the mat. Whoever never came to a conclusion reads it until the first thought.</summary>
    public string responseBegin = "";

    /// <summary>The same for those who have nothing to drag with.</summary>
    public string responseBegin_Keys = "";

    private bool isBeginning;

    private PoppingPart ExtraLines => field ??= new(qedExtraInfoBox, this);

    private static bool IsBeginner => !ZData.Save.mindmapSave.maps.Exists(static map => map.HasConclusion());

    private string HowToBegin => ZyrelUI.IsController ? responseBegin_Keys : responseBegin;
    private bool isKeyLockInfoMatch => lastInfoMatchSourceId != 0;

    private void OnHoverNode(int id)
    {
        if (isKeyLockInfoMatch || !canvasGroup.Interactable) return;
        lastHoverId = id;
        if (ShowNode(infoCard, id)) infoCard.AnimatePopup();
        ShowExtraLines(refSave.Has(id) && refMap.FindNode(id) is { HasQedExtraInfo: true } node ? node.extra.qedExtraInfos : []);
    }

    /// <summary>A question and an answer side by side, each with the card on which it hangs.</summary>
    private void OnKeyLockInfoMatch(int source, int target)
    {
        if (source == lastInfoMatchSourceId && target == lastInfoMatchTargetId) return;
        var isSourceShown = source == lastInfoMatchSourceId;
        (lastInfoMatchSourceId, lastInfoMatchTargetId) = (source, target);
        if (source == 0) OnHoverNode(lastHoverId);
        else ShowExtraLines([]);
        foreach (var (card, id) in ((ZyrelMindmapInfocard, int)[])[(infoCard, isSourceShown ? 0 : source), (infoCardTarget, target)])
        {
            if (id == 0 && card == infoCard || !ShowNode(card, id)) continue;
            card.SetKeyLockMatch(true);
            card.AnimatePopup();
        }
    }

    /// <summary>Fills a sheet, or takes it away where there is nothing to tell. What is only a question or an answer is shown with the card that it hangs on.</summary>
    private bool ShowNode(ZyrelMindmapInfocard card, int id)
    {
        if (refMap.FindNode(id) is not { } node)
        {
            card.AnimatedDeactivate();
            return false;
        }
        ZyrelSoundManager.TriggerSound("event_focus");
        if (!refSave.Has(id)) card.SetUnrevealed(node);
        else if (node.IsKeyOrLock && refMap.GetParentNode(id) is { } parent) card.SetInfo(parent, node);
        else card.SetInfo(node, null);
        return true;
    }

    private void ForgetInfo()
    {
        lastHoverId = lastInfoMatchSourceId = lastInfoMatchTargetId = 0;
        // Whoever opens the next map would see them go.
        infoCard.Object.Active = infoCardTarget.Object.Active = qedExtraInfoBox.Object.Active = qedExtraInfoArrow.Enabled = false;
        Say("");
    }

    private void ShowExtraLines(string[] lines)
    {
        var box = qedExtraInfoBox.Object;
        qedExtraInfoArrow.Enabled = lines.Length > 0;
        if (lines.Length == 0)
        {
            ExtraLines.Show(false);
            return;
        }
        if (lines.Length > box.Children.Count) Log.Error("MindmapUI: Check QEDExtraInfoBox child count");
        for (var i = 0; i < box.Children.Count; i++)
        {
            box.Children[i].Active = i < lines.Length;
            if (i < lines.Length) box.Children[i].GetBelow<Text>(withInactive: true)!.Words = lines[i];
        }
        ExtraLines.Show(true);
    }

    private void Answer(DropResponseType type)
    {
        if (type == DropResponseType.None) return;
        Say(type switch
        {
            DropResponseType.Infer => responseInfer,
            DropResponseType.Mismatch => responseMismatch,
            DropResponseType.Questions => responseQuestions,
            DropResponseType.Answers => responseAnswers,
            _ => responseOverlap,
        });
    }

    private void InviteToBegin()
    {
        var isUntouched = !refSave.Pieces.Any(piece => refMap.FindNode(piece.id)!.IsEvent);
        isBeginning = isUntouched ? shelf.EnumeratePieces().Any(static piece => !piece.IsFlipped) : IsBeginner;
        if (isBeginning) responseBarRoutine.Start(ShowHowToBegin(), this);
    }

    private void Say(string words)
    {
        responseText.Words = words;
        if (words != "") responseBarRoutine.Start(ShowAnswer(), this);
        else
        {
            responseBarRoutine.Stop(this);
            responseBar.Alpha = 0;
        }
    }

    private IEnumerator ShowAnswer()
    {
        var from = responseBar.Alpha;
        yield return ZyrelTweenHelper.DelegateTweenRoutine((1 - from) * 0.1f, time => responseBar.Alpha = float.Lerp(from, 1, time));
        yield return RoutineYields.WaitForSeconds(2);
        yield return ShowHowToBegin();
    }

    /// <summary>It lies over the lowest row, and makes way for cards.</summary>
    private IEnumerator ShowHowToBegin()
    {
        while (isBeginning || responseBar.Alpha > 0)
        {
            var isIn = isBeginning && !grid.HasCardInRow(2);
            if (isIn) responseText.Words = HowToBegin;
            responseBar.Alpha = Math.Clamp(responseBar.Alpha + (isIn ? 1 : -1) * Clock.Delta / 0.2f, 0, 1);
            yield return null;
        }
    }
}
