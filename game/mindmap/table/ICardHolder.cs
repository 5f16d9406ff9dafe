namespace Zyrel;

/// <summary>Where cards are, and can be taken up: the line, or the mat. Places are pixels, where the hand is.</summary>
public interface ICardHolder
{
    void Take(ZyrelMindmapPiece piece, Vector2 pixel);
    void Carry(Vector2 pixel);

    /// <summary>Lays down what is held, or puts it back where it was.</summary>
    void LetGo(bool isCancelled);
}
