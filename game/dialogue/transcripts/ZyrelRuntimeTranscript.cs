namespace Zyrel;

/// <summary>Plays talks that are written while the game runs. Each has a list of its own, so that none cuts off another, and ends with its scene.</summary>
public static class ZyrelRuntimeTranscript
{
    public static void RunActionListWithTranscript(string transcript) =>
        Scenes.Active.Make(nameof(ZyrelRuntimeTranscript)).Add<ActionList>(list =>
            list.Actions = [new ActionZyrelTranscript { transcript = transcript }, new GoAway(list)]).Run();

    private sealed class GoAway(ActionList list) : ListAction
    {
        public override float Run()
        {
            list.Object.Destroy();
            return Done;
        }
    }
}
