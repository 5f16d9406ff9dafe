namespace Zyrel;

/// <summary>Brings the stage to where the player wants to begin. The list that does so runs beside this one.</summary>
[Question("checkpoint")]
public sealed class ActionZyrelDataLoadCheckpoint : ConditionAction
{
    public override string Title => "Zyrel Data Load Checkpoint";
    public override string Description => "Run the list of the checkpoint at which the stage was entered.";

    protected override bool Check()
    {
        if (ZData.Runtime.GetCurrentStageSessionCheckpoint() is not { } checkpoint) return false;
        Log.Info($"Load checkpoint#{checkpoint.localCheckpointID}");
        if (checkpoint.checkpointActionList is { } list) ActionList.Of(list).Run();
        return true;
    }
}
