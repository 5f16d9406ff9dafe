namespace Zyrel;

/// <summary>How far a stage was opened, seen and entered.</summary>
public enum StageLockState { Locked, UnlockableJustNow, UnlockableNew, UnlockedNew, Visited, Discarded }

public sealed partial class StageInfo_SaveData
{
    public StageLockState GetStageLockState() => stageLockState;
    public bool IsLocked => stageLockState == StageLockState.Locked;
    public bool IsDiscarded => stageLockState == StageLockState.Discarded;

    /// <summary>It was lived, and then did not happen. Its page is kept.</summary>
    public bool IsKept => IsDiscarded && HasFinishedRecord;

    public bool IsVisited => stageLockState == StageLockState.Visited;
    public bool IsUnlockableJustNow => stageLockState == StageLockState.UnlockableJustNow;
    public bool IsUnlockable => stageLockState is StageLockState.UnlockableJustNow or StageLockState.UnlockableNew;
    public bool IsAlreadyUnlocked => stageLockState is StageLockState.UnlockedNew or StageLockState.Visited;
    public bool IsAvailableNew => IsUnlockable || stageLockState == StageLockState.UnlockedNew;
    public bool IsAvailable => IsAvailableNew || IsVisited;

    /// <summary>Something that was done in another hour is felt here, and nobody has seen how it ends since. An hour may even have been undone by it.</summary>
    public bool IsChanged => (IsVisited || IsKept) && CountChanges() > knownChanges;

    /// <summary>It was won, and is as it was then: nobody has to live it to its end again.</summary>
    public bool IsSettled => IsFinishedSuccess && !IsChanged;

    /// <summary>There is something to see that the player has not seen. Nobody has to go back to an hour that did not happen.</summary>
    public bool IsWaiting => IsAvailableNew || IsVisited && IsChanged;

    public void SetStageUnlockable() => SetStageLockState(StageLockState.UnlockableJustNow);
    public void SetStageDiscarded() => SetStageLockState(StageLockState.Discarded);

    public void SetStageLockState(StageLockState state)
    {
        Log.Info($"StageSave {IDPair} LockState: {stageLockState} --> {state}");
        stageLockState = state;
    }

    /// <summary>The player has seen that the stage can be opened.</summary>
    public void MarkAsRead_FocusNew()
    {
        if (IsUnlockableJustNow) stageLockState = StageLockState.UnlockableNew;
    }

    /// <summary>The player has seen the stage open.</summary>
    public void MarkAsRead_Unlock()
    {
        if (!IsUnlockable) return;
        stageLockState = StageLockState.UnlockedNew;
        ZData.Save.metaData.SetLastUnlockedStage(IDPair);
    }

    public void MarkAsRead_Enter()
    {
        // Whoever comes back to an hour that was undone hears so at once.
        if (IsKept) knownChanges = CountChanges();
        if (!IsAvailableNew) return;
        // Nobody wakes an hour that is entered from the page of its person.
        MarkAsRead_Unlock();
        stageLockState = StageLockState.Visited;
        knownChanges = CountChanges();
    }

    /// <summary>Of the good ends of one hour, any is enough: another one changes nothing here.</summary>
    private int CountChanges() => IDPair.StageInfo?.changedBy.Where(static change => change.Evaluate())
        .DistinctBy(static change => (change.stageIDPair, change.conditionType == ZyrelConditionType.QuestEventActive ? 0 : change.intParam1)).Count() ?? 0;
}
