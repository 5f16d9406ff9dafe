namespace Zyrel;

public sealed partial class StageStorylinesConfig
{
    private Dictionary<(int, int), StageIDPair>? originals;

    /// <summary>The own name of a stage that is named as another storyline shows it.</summary>
    public StageIDPair StageIDPairFromAlias(StageIDPair stage)
    {
        // Every comparison of two stages asks this.
        if (originals is null)
        {
            originals = [];
            foreach (var row in stageIdAliases) originals.TryAdd((row.alias.storylineID, row.alias.localStageID), row.original);
        }
        return originals.GetValueOrDefault((stage.storylineID, stage.localStageID), stage);
    }

    public StageIDPair StageIDPairAlias(StageIDPair stage) => FindAlias(stage)?.alias ?? stage;
    public StageIDPair StageIDPairDisplayAlias(StageIDPair stage) => FindAlias(stage)?.displayedAs ?? stage;

    private StageIDAlias? FindAlias(StageIDPair stage) => stageIdAliases.Find(stage, static (row, stage) => row.original.RawEquals(stage));
}
