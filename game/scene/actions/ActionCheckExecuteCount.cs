namespace Zyrel;

/// <summary>Goes on differently each time the list comes by: one ending after another, or by chance.</summary>
[ShortForm("in turn: {endings}")]
[ShortForm("by chance: {endings}", "randomBranch: true")]
public sealed class ActionCheckExecuteCount : BranchAction
{
    private int executionCount;
    private int recentBranch = -1;

    public bool randomBranch;

    /// <summary>Chance never picks the same ending twice running.</summary>
    public bool nonRepeat = true;

    public override string Title => "Check Action Execution Count";

    protected override int Choose() =>
        recentBranch = randomBranch ? GetRandomBranchIndex(nonRepeat) : Math.Min(executionCount++, Endings.Count - 1);

    public int GetRandomBranchIndex(bool nonRepeat)
    {
        if (!nonRepeat || recentBranch < 0 || Endings.Count < 2) return Chance.Below(Endings.Count);
        // Any but the last one, all equally likely.
        var pick = Chance.Below(Endings.Count - 1);
        return pick < recentBranch ? pick : pick + 1;
    }
}
