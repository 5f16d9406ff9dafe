namespace Zyrel;

/// <summary>Lets the player play somebody else from now on.</summary>
[ShortForm("become {targetPlayer}")]
public sealed class ActionZyrelPlayer : ListAction
{
    public enum ActionIntent { SwitchPlayerInScene }

    public ActionIntent actionIntent;
    public Character? targetPlayer;

    public override string Title => "Zyrel Player";
    public override string Description => "Zyrel Player Management";

    public override float Run()
    {
        if (targetPlayer.Alive() is { } next) Player.Current = next;
        return Done;
    }
}
