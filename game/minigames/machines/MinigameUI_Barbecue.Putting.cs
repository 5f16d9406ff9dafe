using System.Collections;

namespace Zyrel;

/// <remarks>One piece at a time: choose it, let it fall, wait for it.</remarks>
public sealed partial class MinigameUI_Barbecue
{
    private const float SlideTime = 0.5f;
    private const float FallTime = 0.4f;

    /// <summary>Down into the hopper, to where it cannot be seen any more.</summary>
    private static readonly Vector2 fallWay = new(20, -230);

    private readonly RoutineStub putElementRoutine = new();
    private FuelPiece? preparingElem;
    private FuelPiece? falling;

    /// <summary>Where a chosen piece hangs.</summary>
    public Rectangle fuelPutSlot;

    /// <summary>Keeps the place of a chosen piece on the rack.</summary>
    public Rectangle taken;
    public MinigameUIElement confirmPut;
    public Animator bladeAnimator;
    public Animator sparks;

    private PoppingPart Confirming => field ??= new(confirmPut.rectTransform, this);

    protected override bool IsHolding => preparingElem is not null;

    /// <summary>What hangs over the fire goes back to the rack.</summary>
    public override bool StepBack()
    {
        if (preparingElem is not { } piece) return false;
        Choose(null);
        if (ZyrelUI.IsController) navi.Select(piece.element);
        return true;
    }

    /// <summary>The empty place on the rack takes it back. No key means that, though the mouse may still rest there.</summary>
    [Callable]
    public void ClickTaken()
    {
        if (ZyrelUI.IsController) OnClickElement(confirmPut);
        else StepBack();
    }

    /// <summary>Whoever leaves has let go: it is in the fire.</summary>
    protected override void FinishMoves()
    {
        if (falling is not null) EndFall();
    }

    protected override void OnClickElement(MinigameUIElement element)
    {
        if (falling is not null) return;
        var piece = fuel.Find(piece => piece.element == element);
        if (piece is not null && piece != preparingElem) Choose(piece);
        // Whoever clicks the hopper or the fire means the same as "Let it fall". The second half of a double click finds the piece still on its way.
        else if (preparingElem is not null && (piece is null || Vector2.Distance(element.GetAnchoredPosition(), fuelPutSlot.Anchored) < 1))
            putElementRoutine.Start(AniPutElement(), this);
    }

    /// <summary>A piece that is pulled into the fire falls. Anywhere else it stays over the hopper.</summary>
    private void LetGo(MinigameUIElement? onto)
    {
        if (onto is not null && !fuel.Exists(piece => piece.element == onto && piece != preparingElem)) OnClickElement(onto);
    }

    /// <summary>Hangs a piece over the hopper, and takes down the one that hung there.</summary>
    private void Choose(FuelPiece? piece)
    {
        preparingElem?.Moving.AnimateRestoreRT(SlideTime);
        preparingElem?.element.SetFloating(false, lift: 0);
        preparingElem?.element.SetSwappingImage(false);
        ZyrelSoundManager.TriggerSound(piece is null ? "light_metal_up_ui" : "light_metal_down_ui");
        bladeAnimator.SetBool("open", piece is not null);
        piece?.Moving.AnimateRT(SlideTime, 1, fuelPutSlot.Anchored - piece.Moving.InitAnchoredPosition, static () => ZyrelSoundManager.TriggerSound("rewrite_unable"));
        piece?.element.SetFloating(true, lift: 0);
        piece?.element.SetSwappingImage(true);
        ShowChosen(piece);
    }

    private void ShowChosen(FuelPiece? piece)
    {
        preparingElem = piece;
        taken.Object.Active = piece is not null;
        if (Confirming.IsShown != IsHolding) Confirming.Show(IsHolding);
        if (piece is not null) taken.Anchored = piece.Moving.InitAnchoredPosition;
        var others = fuel.FindAll(each => each != falling);
        navi.SetInputTips(piece is not null ? "Confirm:$<Barbecue-Confirm>/Cancel:$<Barbecue-Cancel>" : others.Exists(static each => !each.IsUsed) ? "Confirm:$<Btip-Pick>/Move:$<Btip-Select>" : "");
        navi.SetCandidates(piece is null ? others.Select(static each => each.element) : [confirmPut]);
        ShowWayOn();
        // Also for whoever takes up the keys only now.
        if (piece is not null) navi.Select(confirmPut);
    }

    private IEnumerator AniPutElement()
    {
        var piece = falling = preparingElem!;
        ShowChosen(null);
        ZyrelSoundManager.TriggerSound("whoosh_ui");
        yield return piece.Moving.AnimateRT(FallTime, 0.4f, fuelPutSlot.Anchored + fallWay - piece.Moving.InitAnchoredPosition, () => piece.element.Object.Active = false);
        bladeAnimator.SetBool("open", false);
        yield return RoutineYields.WaitForSeconds(FallTime);
        ZyrelSoundManager.TriggerSound("light_metal_up_ui");
        yield return RoutineYields.WaitForSeconds(FallTime);
        EndFall();
    }

    private void EndFall()
    {
        putElementRoutine.Stop(this);
        falling!.IsUsed = true;
        falling = null;
        ZyrelSoundManager.TriggerSound("fire_wood_ui");
        sparks.SetTrigger("fly");
        ShowFire();
        SaveData();
    }
}
