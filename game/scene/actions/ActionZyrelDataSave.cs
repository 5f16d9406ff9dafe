namespace Zyrel;

/// <summary>Keeps the player's game.</summary>
public sealed class ActionZyrelDataSave : ListAction
{
    public override string Title => "Zyrel Data Save";
    public override string Description => "Save Zyrel Player Data to persistent file storage.";

    public override float Run()
    {
        if (IsRunning) return Done;
        IsRunning = true;
        ZyrelDataManager.Instance.SaveCurrentPlayerData();
        return NextFrame;
    }
}
