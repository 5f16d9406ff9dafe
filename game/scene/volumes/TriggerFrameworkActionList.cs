namespace Zyrel;

/// <summary>Runs a list when somebody or something comes into the volume on the same object, or leaves it.</summary>
public sealed class TriggerFrameworkActionList : Component
{
    public enum TriggerReaction { OnlyDuringGameplay, OnlyDuringCutscenes, Both }
    public enum TriggerType { OnEnter, OnExit }
    public enum TriggerFilter { AnySceneObject, FrameworkPlayer, FrameworkCharacter, SpecifiedSceneObject }

    public bool isTriggerEnabled = true;
    public ActionList? actionList;
    public TriggerReaction triggerReacts;
    public TriggerType triggerType;
    public TriggerFilter filterTarget = TriggerFilter.FrameworkPlayer;
    public SceneObject? optionalFilterTarget;

    /// <summary>Lets a run under way come to its end.</summary>
    public bool onlyTriggerWhenIdle = true;

    /// <summary>Ends the list when the opposite happens of what began it.</summary>
    public bool stopActionListWhenLeavingTrigger;
    public bool cancelInteractionsOnTrigger = true;

    /// <summary>Tells the list which volume began it.</summary>
    public bool writeFirstActionParam;
    public bool triggerOnlyOnce;

    /// <summary>How often the list has run because of this volume.</summary>
    [Runtime] public int triggeredTime;

    [Callable]
    public void EnableTrigger() => isTriggerEnabled = true;

    [Callable]
    public void DisableTrigger() => isTriggerEnabled = false;

    public bool CheckActionListRunning() => actionList.Alive() is { GoesOn: true };

    public void TriggerActionList()
    {
        if (!isTriggerEnabled || actionList.Alive() is not { } list) return;
        if (triggerOnlyOnce && triggeredTime > 0 || onlyTriggerWhenIdle && list.GoesOn) return;
        if (cancelInteractionsOnTrigger && filterTarget == TriggerFilter.FrameworkPlayer) Hotspot.StopApproach();
        if (!list.InBackground) Hotspot.Active = null;
        if (writeFirstActionParam && list.Parameters is [{ Kind: ParameterKind.SceneObject } first, ..]) first.Object = Object;
        list.Run();
        triggeredTime++;
    }

    public void StopActionList()
    {
        if (CheckActionListRunning()) actionList!.End();
    }

    protected override void OnTriggerEnter(Collider other) => React(other, TriggerType.OnEnter);
    protected override void OnTriggerExit(Collider other) => React(other, TriggerType.OnExit);

    private void React(Collider other, TriggerType happened)
    {
        if (!IsMeant(other.Object)) return;
        if (happened == triggerType) TriggerActionList();
        else if (stopActionListWhenLeavingTrigger) StopActionList();
    }

    private bool IsMeant(SceneObject other)
    {
        if (triggerReacts != TriggerReaction.Both && StateHandler.InGameplay != (triggerReacts == TriggerReaction.OnlyDuringGameplay)) return false;
        return filterTarget switch
        {
            TriggerFilter.FrameworkPlayer => other == Player.Current?.Object,
            TriggerFilter.FrameworkCharacter => other.Get<Character>() is not null,
            TriggerFilter.SpecifiedSceneObject => other == optionalFilterTarget,
            _ => true,
        };
    }
}
