using System.Collections;

namespace Zyrel;

/// <summary>A ring, such as the one that holds a sock in the speaking tube. It turns a quarter, and back.</summary>
public sealed class MinigameUI_Valve : MinigameUI_Base
{
    private const float TurnTime = 1.5f;

    private bool isOpen;
    private bool hasFallenOut;

    public Animator animator;

    /// <summary>The two buttons, which rest while the ring turns.</summary>
    public CanvasGroup arrows;

    /// <summary>Whoever turns it back does not put back in what has fallen out.</summary>
    public bool staysOpen;

    protected override string CurrentData => (staysOpen ? hasFallenOut : isOpen) ? "open" : "closed";

    [Callable] public void TurnClockwise() => Start(Ani_TurnValve(clockwise: true));
    [Callable] public void TurnCounterclockwise() => Start(Ani_TurnValve(clockwise: false));

    protected override void InitWithData(string data)
    {
        isOpen = hasFallenOut = data == "open";
        if (isOpen) animator.SetTrigger("open");
    }

    /// <summary>Clockwise opens it. Where it can go no further, it only trembles.</summary>
    private IEnumerator Ani_TurnValve(bool clockwise)
    {
        arrows.Interactable = false;
        animator.SetTrigger(clockwise == isOpen ? "shake" : clockwise ? "open" : "close");
        ZyrelSoundManager.TriggerSound("ratchet_click");
        isOpen = clockwise;
        hasFallenOut |= isOpen;
        SaveData();
        yield return RoutineYields.WaitForSeconds(TurnTime);
        arrows.Interactable = true;
    }
}
