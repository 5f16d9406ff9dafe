namespace Zyrel;

/// <summary>The drinks machine. Its front sells what the lit tape stands for; who changes the past sees the tapes behind it.</summary>
public sealed class MinigameUI_Dispenser : MinigameUI_Sliding
{
    /// <summary>One for each place of the tapes, and what follows when it is pressed.</summary>
    public List<MinigameUIElement> normalButtons = [];
    public List<string> normalButtonTriggerCutscenes = [];

    /// <summary>What follows when nobody buys anything.</summary>
    public string normalLeaveTriggerCutscene = "";

    public SceneObject front;
    public SceneObject inside;

    /// <summary>The lights over the tapes, one for each place.</summary>
    public List<SceneObject> signs = [];
    public MinigameInfoBox infoBox;

    protected override IEnumerable<MinigameUIElement> Pieces => elements.Except(normalButtons);
    protected override string MoverKey => "o";
    protected override bool AreNeighbours(int place, int other) => GridXY.IsAdjacent(CellOf(place), CellOf(other));

    protected override void InitWithData(string data)
    {
        base.InitWithData(data);
        (front.Active, inside.Active) = (!IsRewrite, IsRewrite);
        navi.SetCandidates(IsRewrite ? Pieces : normalButtons);
        navi.SetInputTips(IsRewrite ? "Confirm:$<Btip-SwapTape>/Move:$<Btip-SelectSlot>" : "Confirm:$<Btip-Confirm>");
        infoBox.Name(Pieces, board.PlaceOf);
        infoBox.Name(normalButtons, normalButtons.IndexOf);
        if (!ZyrelUI.IsTouch) infoBox.SetInfoBoxText(-1);
    }

    /// <summary>What the lit tape stands for can be had.</summary>
    protected override void ShowOrder()
    {
        base.ShowOrder();
        var lit = board.PlaceOf(mover);
        for (var place = 0; place < normalButtons.Count; place++) normalButtons[place].Interactable = place == lit;
        for (var place = 0; place < signs.Count; place++) signs[place].Active = place == lit;
        if (ZyrelUI.IsTouch) infoBox.SetInfoBoxText(lit);
    }

    protected override void OnClickElement(MinigameUIElement element)
    {
        if (IsRewrite)
        {
            if (!board.IsMoving) base.OnClickElement(element);
            return;
        }
        if (normalButtonTriggerCutscenes.ElementAtOrDefault(normalButtons.IndexOf(element)) is not { } cutscene) return;
        ZyrelSoundManager.TriggerSound("typewriter_select");
        Close(() => ZData.RunCutscene(cutscene));
    }

    protected override void Leave() => Close(IsRewrite ? null : () => ZData.RunCutscene(normalLeaveTriggerCutscene));

    private static GridXY CellOf(int place) => new(place / 2 + 1, place % 2 + 1);
}
