namespace Zyrel;

/// <summary>Lets somebody stay up where there is no floor, or fall again.</summary>
public sealed class ActionSetCharacterGravity : OneFrameAction
{
    private Character? target;

    public bool isPlayer;
    public Character? character;
    public int characterParameterID = -1;
    public int characterConstantID;
    public bool ignoreGravity;

    public override string Title => "SetCharacterGravity";
    public override string Description => "Toggles whether gravity is ignored by a character.";
    public override string Category => "Character";

    public override void AssignParameters(ActionList list) =>
        target = isPlayer ? Player.Current : list.Resolve(characterParameterID, characterConstantID, character);

    protected override void Act() => target.Alive()?.IgnoresGravity = ignoreGravity;
}
