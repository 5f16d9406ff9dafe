namespace Zyrel;

/// <summary>Keeps the player's game.</summary>
[ShortForm("save")]
public sealed class ActionZyrelDataSave : OneFrameAction
{
    public override string Title => "Zyrel Data Save";
    public override string Description => "Save Zyrel Player Data to persistent file storage.";

    protected override void Act() => ZyrelDataManager.Instance.SaveCurrentPlayerData();
}
