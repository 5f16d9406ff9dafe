using System.Collections;

namespace Zyrel;

/// <summary>The drain of the oil tank: a cover that drops off, a board that only creaks, and a handle that was painted over.</summary>
public sealed class MinigameUI_Pipe : MinigameUI_Base
{
    private const float MoveTime = 1;
    private const float LookTime = 0.5f;

    private readonly RoutineStub delayedBlockInteraction = new();
    private bool isCoverBroken;
    private bool isPipeBroken;

    public Animator animator;
    public MinigameUIElement btnCover;
    public MinigameUIElement btnBoard;
    public MinigameUIElement btnHandle;

    protected override string CurrentData => isPipeBroken ? "x/x/break" : "x/x/pipe";

    /// <summary>Boards and handles ask to be pulled off.</summary>
    protected override IEnumerable<MinigameUIElement> Pulled => elements;

    /// <summary>Nobody keeps a broken pipe: whoever comes again finds it whole.</summary>
    protected override void InitWithData(string data) { }

    protected override void OnClickElement(MinigameUIElement element)
    {
        isCoverBroken |= element == btnCover;
        isPipeBroken |= element == btnHandle;
        animator.SetTrigger(element == btnCover ? "cover" : element == btnBoard ? "board" : "handle");
        delayedBlockInteraction.Start(DelayedBlockInteraction(), this);
    }

    private IEnumerator DelayedBlockInteraction()
    {
        btnCover.Interactable = btnBoard.Interactable = btnHandle.Interactable = false;
        yield return RoutineYields.WaitForSeconds(MoveTime);
        btnCover.Interactable = !isCoverBroken && !isPipeBroken;
        btnBoard.Interactable = btnHandle.Interactable = !isPipeBroken;
        // Keys let go of what has come off, and find the next part.
        if (navi.LocalSelected is { IsInteractable: false }) navi.Select(null);
        if (!isPipeBroken) yield break;
        // Nothing is left to choose or to use.
        navi.SetInputTips("");
        ShowWayOn();
        yield return RoutineYields.WaitForSeconds(LookTime);
        BeginEndGuide();
    }
}
