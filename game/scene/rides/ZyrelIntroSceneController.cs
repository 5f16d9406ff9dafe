using System.Collections;

namespace Zyrel;

/// <summary>A storm that goes by, with lightning now and then.</summary>
public sealed class ZyrelIntroSceneController : Component
{
    private int triggerSoundReducer;

    public List<MoveGroup> moveGroups = [];
    public List<MoveTriggerGroup> triggerGroups = [];

    /// <summary>How far the scenery goes in a frame, before both multipliers.</summary>
    public Vector3 moveVector;
    public float speedMultiplier = 0.1f;

    /// <summary>Heard from indoors: softer, and only every third time.</summary>
    public bool dimTriggerSound;

    /// <summary>Lets all marked groups flash at the same moment.</summary>
    [Callable]
    public void GrandTrigger()
    {
        foreach (var group in triggerGroups)
            if (group.triggerThisOnGrandTrigger) TriggerTriggerGroup(group);
    }

    protected override void OnStart() => moveGroups.ForEach(row => row.InitInstances(moveVector));
    protected override void OnEnable() => triggerGroups.ForEach(group => Start(KeepTriggering(group)));
    protected override void OnDisable() => StopAll();

    protected override void OnUpdate()
    {
        foreach (var row in moveGroups) row.UpdateMove(moveVector * speedMultiplier);
    }

    private IEnumerator KeepTriggering(MoveTriggerGroup group)
    {
        while (true)
        {
            yield return RoutineYields.WaitForSeconds(group.GetRandomTriggerInterval());
            TriggerTriggerGroup(group);
        }
    }

    private void TriggerTriggerGroup(MoveTriggerGroup group)
    {
        if (!dimTriggerSound) ZyrelSoundManager.TriggerSound("thunder_near");
        else
        {
            if (triggerSoundReducer == 0) ZyrelSoundManager.TriggerSound("thunder_outside");
            triggerSoundReducer = (triggerSoundReducer + 1) % 3;
        }
        foreach (var row in moveGroups)
            if (row.moveTriggerGroup == group.triggerGroup) row.SetAnimatorTrigger(group.animatorTriggerName);
    }

    /// <summary>One row of scenery.</summary>
    public sealed class MoveGroup : SceneryRow
    {
        private readonly List<Animator> animatorList = [];

        /// <summary>Whose lightning it shows.</summary>
        public int moveTriggerGroup;

        public void SetAnimatorTrigger(string name) => SetAnimator(animator => animator.SetTrigger(name));
        public void SetAnimator(Action<Animator> set) => animatorList.ForEach(set);

        protected override void OnAdded(SceneObject piece, bool isCopy)
        {
            if (piece.Get<Animator>() is { } animator) animatorList.Add(animator);
        }
    }

    /// <summary>Something that happens at random to all rows of a number.</summary>
    public sealed class MoveTriggerGroup
    {
        public int triggerGroup;

        /// <summary>Seconds.</summary>
        public float triggerIntervalMin = 3;
        public float triggerIntervalMax = 8;
        public string animatorTriggerName = "";
        public bool triggerThisOnGrandTrigger;

        public float GetRandomTriggerInterval() => Chance.Between(triggerIntervalMin, triggerIntervalMax);
    }
}
