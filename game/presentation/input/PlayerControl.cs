namespace Zyrel;

/// <summary>Tells the adventure what the player wants, whatever is in their hands.</summary>
internal sealed class PlayerControl : IPlayerControl
{
    public Vector2 Move
    {
        get
        {
            var move = ZyrelUI.GetCharacterMoveInput();
            return move.LengthSquared() > 1 ? Vector2.Normalize(move) : move;
        }
    }

    public Vector2 Pointer => ZyrelUI.GetPointerPosition();
    public bool IsClicked => ZyrelUI.CheckPointerUp() && !ZyrelUI.IsPointerOverSceneObject();
    public bool IsHeld => ZyrelUI.CheckPointerHold() && !ZyrelUI.IsPointerOverSceneObject();
    public bool IsConfirmed => ZyrelUI.CheckPointerClickOrButtonA(restrictButtonMode: false);
}
