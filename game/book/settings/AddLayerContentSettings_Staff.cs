namespace Zyrel;

/// <summary>The sheet that says who made this.</summary>
public sealed class AddLayerContentSettings_Staff : MenuSheet
{
    /// <summary>Opens the whole night to those who made it. Whoever has begun to find hours goes on finding them.</summary>
    [Callable]
    public void UnlockAllStages()
    {
        foreach (var stage in ZData.Config.storylines.EnumerateStages().Select(static stage => stage.IDPair).Where(static stage => !stage.IsNull))
        {
            var save = stage.GetOrCreateStageSave!;
            if (save.IsAlreadyUnlocked) return;
            save.SetStageLockState(StageLockState.UnlockedNew);
        }
        // The poster is whole already, so no piece falls while the pages are turned.
        ZData.Save.storylinesSave.SetCheckedCompleteStorylineCount(4);
    }
}
