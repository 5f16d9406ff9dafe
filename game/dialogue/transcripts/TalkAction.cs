namespace Zyrel;

/// <summary>A step of a list in which somebody speaks.</summary>
public abstract class TalkAction : ListAction
{
    /// <summary>More lines than any talk has: acts that wait for each other would never end.</summary>
    private const int MostSkipped = 10_000;

    /// <summary>Lets everything happen that the talk would have brought about.</summary>
    public sealed override void Skip()
    {
        for (var left = MostSkipped; Run() != Done; left--)
        {
            if (left == 0)
            {
                Log.Error($"{ParentList}: a talk does not end by being skipped");
                return;
            }
            DialogueUIZyrel.Current?.SkipAll();
        }
    }
}
