namespace Zyrel;

/// <summary>Names a stage by its storyline and its number there: 1-2. In the final chapter a stage has a second name.</summary>
public partial struct StageIDPair(int storylineID, int localStageID) : IEquatable<StageIDPair>
{
    public int storylineID = storylineID;
    public int localStageID = localStageID;

    /// <summary>Reads "1-2". What is no number counts as 0.</summary>
    public StageIDPair(string? text) : this(0, 0)
    {
        if (string.IsNullOrEmpty(text)) return;
        var parts = text.Split('-');
        if (parts.Length != 2) Log.Error($"StageIDPair invalid string format: {text}");
        _ = int.TryParse(parts[0], out storylineID);
        _ = parts.Length > 1 && int.TryParse(parts[1], out localStageID);
    }

    public static StageIDPair Null => default;
    public static StageIDPair Prologue => new(0, 1);
    public readonly bool IsNull => storylineID == 0 && localStageID == 0;

    /// <summary>The name under which config and saves keep the stage.</summary>
    public readonly StageIDPair OriginalIDP => ZData.Config.storylines.StageIDPairFromAlias(this);
    public readonly StageIDPair idpAsInStorylineConfig => OriginalIDP;

    /// <summary>Its name in the final chapter, if it has one.</summary>
    public readonly StageIDPair AliasIDP => ZData.Config.storylines.StageIDPairAlias(this);

    /// <summary>The numbers printed for it.</summary>
    public readonly StageIDPair DisplayAlias => ZData.Config.storylines.StageIDPairDisplayAlias(this);
    public readonly bool IsStageFromFinalChapter => AliasIDP.storylineID == ZData.Config.storylines.finalChapterStorylineID;

    /// <summary>Whether both name the same stage, by whichever of its names.</summary>
    public readonly bool Equals(StageIDPair other) => OriginalIDP.RawEquals(other.OriginalIDP);
    public readonly bool Equals(int storylineID, int localStageID) => Equals(new StageIDPair(storylineID, localStageID));
    public readonly bool RawEquals(StageIDPair other) => storylineID == other.storylineID && localStageID == other.localStageID;
    public override readonly bool Equals(object? other) => other is StageIDPair stage && Equals(stage);

    public override readonly int GetHashCode()
    {
        var own = OriginalIDP;
        return HashCode.Combine(own.storylineID, own.localStageID);
    }

    public override readonly string ToString() => $"{storylineID}-{localStageID}";

    /// <summary>Reads "1-2" from a content file; null for anything else.</summary>
    public static StageIDPair? Parse(string text) =>
        text.Split('-') is [var storyline, var stage] && int.TryParse(storyline, out var storylineID) && int.TryParse(stage, out var localStageID)
            ? new(storylineID, localStageID)
            : null;
}
