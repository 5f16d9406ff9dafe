namespace Zyrel;

/// <summary>A peg on the line, and the card that hangs from it. When the card is taken, the peg stays, crooked.</summary>
public sealed class MindmapHook : Component
{
    public ZyrelMindmapPiece piece;
    public Rectangle peg;

    public void SetEmpty(bool isEmpty) => peg.Angle = isEmpty ? 98 : 90;
}
