namespace Zyrel;

/// <summary>A question to think about: a mind map, a thought or a draft.</summary>
public interface IThinkingTopic
{
    /// <summary>The key of the question itself. Several can be asked about one stage.</summary>
    string Question { get; }
    StageIDPair RefStage { get; }
    bool IsThoughtThrough { get; }

    /// <summary>At least one answer was found; there may be others.</summary>
    bool HasAnswer => IsThoughtThrough;

    /// <summary>The player has come far enough to ask it.</summary>
    bool IsRevealed() => true;

    /// <summary>Something has come to it that the player has not looked at.</summary>
    bool IsNew => false;
}
