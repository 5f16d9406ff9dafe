namespace Zyrel;

/// <summary>A part of a screen that pops up, and away again. It can be used as soon as it comes, and no longer once it goes.</summary>
public sealed class PoppingPart(Rectangle part, Component host)
{
    private readonly RoutineStub popping = new();
    private readonly CanvasGroup group = part.Object.GetOrAdd<CanvasGroup>();

    /// <summary>Not for what only tells something.</summary>
    private readonly bool blocksPointer = part.Object.Get<CanvasGroup>()!.BlocksPointer;

    public bool IsShown => part.Object.Active && group.Interactable;

    /// <summary>What is there already pops up anew: it has other words, or another place.</summary>
    public void Show(bool show)
    {
        if (!show && !IsShown) return;
        (group.Interactable, group.BlocksPointer) = (show, show && blocksPointer);
        // Nobody sees what happens on a screen that is closed.
        part.Object.Active = show || host.IsActive;
        if (host.IsActive) popping.Start(ZyrelCommonPopupTweener.TweenPopupRoutine(part, show, () => part.Object.Active = show), host);
    }
}
