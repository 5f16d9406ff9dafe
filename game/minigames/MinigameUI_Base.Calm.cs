using System.Collections;

namespace Zyrel;

/// <remarks>It opens in the midst of a talk. No press that was meant for the talk is a move.</remarks>
public abstract partial class MinigameUI_Base
{
    /// <summary>So long whoever presses a talk away may still be doing so.</summary>
    private const float ArrivalTime = 1;

    /// <summary>Whoever ends a talk by a press or two has not chosen anything here, nor clicked beside it to leave.</summary>
    private void BeginCalmly()
    {
        var calm = Object.Find("Calm")!;
        calm.MoveToFront();
        calm.Rect!.Anchored = Object.Rect!.FromScreen(UIEvents.LastPressPosition);
        // Nobody reads on by going back.
        var calmLayer = calm.Get<Layer>()!;
        (calmLayer.onBack, calmLayer.IsBackLocked) = (layer.onBack, layer.IsBackLocked);
        Start(StayCalm(calm));
        if (Object.Find("Beside it")?.Get<Button>() is not { } besideIt) return;
        besideIt.Enabled = false;
        Start(ZyrelTweenHelper.WaitBeforeRoutine(ArrivalTime, () => besideIt.Enabled = true));
    }

    /// <summary>Until a press would be an answer, but some games do not wait. Whoever steers, or clicks elsewhere, has seen the game.</summary>
    private static IEnumerator StayCalm(SceneObject calm)
    {
        var openedAt = Clock.RealTime;
        var seenAt = Math.Max(openedAt, (DialogueUIZyrel.Current?.LastReadOn ?? 0) + ArrivalTime);
        while (ZyrelUI.ReadinessToAnswer(seenAt) < 1 && Clock.RealTime - openedAt < ZyrelUI.LongestHaste
            && ZyrelUINaviHandler.Instance.GetNaviInput() == Vector2.Zero && calm.Rect!.Covers(UIEvents.LastPressPosition))
            yield return null;
        calm.Destroy();
    }
}
