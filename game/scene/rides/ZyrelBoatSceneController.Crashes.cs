using System.Collections;

namespace Zyrel;

public sealed partial class ZyrelBoatSceneController
{
    /// <summary>Sends a rock; when it meets the boat, there is a crash.</summary>
    [Callable]
    public void DelayedTriggerRockCrashKorrin() => TriggerRockCrash(0, aniKorrinBoat);

    [Callable]
    public void DelayedTriggerRockCrashPlimm() => TriggerRockCrash(1, aniPlimmBoat);

    /// <summary>Lets a boat that has had a crash fall behind, as far as the border of the picture.</summary>
    [Callable]
    public void DecelerateKorrin() => DecelerateOnCrash(npcTrails.ElementAtOrDefault(0));

    [Callable]
    public void DeceleratePlimm() => DecelerateOnCrash(npcTrails.ElementAtOrDefault(1));

    private void TriggerRockCrash(int index, Animator? boatAnimator)
    {
        if (triggerRocks.ElementAtOrDefault(index) is not { } group || npcTrails.ElementAtOrDefault(index) is not { } boat) return;
        group.SpawnSingle(this);
        if (group.latestInstance.Alive() is { } rock) Start(WaitForRockCollision(rock, boat.boatTransform, boatAnimator));
    }

    private IEnumerator WaitForRockCollision(SceneObject rock, Transform boat, Animator? boatAnimator)
    {
        while (Vector3.Distance(rock.Transform.Position, boat.Position) >= rockCollisionDistance)
        {
            yield return null;
            if (rock.IsGone || !rock.Active) yield break;
        }
        Log.Info("Rock collision");
        boatAnimator.Alive()?.SetTrigger(aniTriggerCrash);
        ZData.RunCutscene(cutsceneOnCrash);
    }

    private void DecelerateOnCrash(NpcTrailGroup? boat)
    {
        if (boat is null) return;
        var (place, from, to) = (boat.boatTransform, boat.boatTransform.LocalPosition.X, boatScreenLeftBorderLocalPosition.X);
        var speed = crashBoatDeceleratedSpeed.X;
        boat.SetYOffsetFreqMultiplier(crashedYOffsetFreqMultiplier);
        Start(ZyrelTweenHelper.DelegateTweenRoutine(
            speed == 0 ? 0 : (to - from) / speed,
            part => place.LocalPosition = place.LocalPosition with { X = from + (to - from) * part },
            () => boat.SetYOffsetFreqMultiplier(1)));
    }
}
