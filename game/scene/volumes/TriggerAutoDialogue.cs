namespace Zyrel;

/// <summary>Lets people talk among themselves while the player stands in the volume on the same object. The list beside it says what.</summary>
public sealed class TriggerAutoDialogue : Component
{
    private ActionList? actionList;

    public bool isTriggerEnabled = true;

    [Callable]
    public void EnableTrigger() => isTriggerEnabled = true;

    [Callable]
    public void DisableTrigger() => isTriggerEnabled = false;

    protected override void OnCreate()
    {
        actionList = Get<ActionList>();
        actionList?.InBackground = true;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (isTriggerEnabled && IsPlayerAtPlay(other) && actionList is { GoesOn: false } list) list.Run();
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (!IsPlayerAtPlay(other)) return;
        actionList?.End();
        ResetAutoDialogueBubbles();
    }

    /// <summary>Puts away what the talks of this area have left on the screen.</summary>
    public void ResetAutoDialogueBubbles()
    {
        if (actionList is null || DialogueUIZyrel.Current is not { } screen) return;
        foreach (var talk in actionList.Actions.OfType<ActionZyrelTranscript>().SelectMany(static talk => talk.EnumerateBuiltContexts()))
            foreach (var group in talk.Act.GetAutoDialogueGroupIDs()) screen.FindContext(group)?.ResetAllAutoBubbles();
    }

    private static bool IsPlayerAtPlay(Collider other) => StateHandler.InGameplay && other.Object == Player.Current?.Object;
}
