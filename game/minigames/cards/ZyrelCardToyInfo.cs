namespace Zyrel;

/// <summary>A toy that becomes a card when it is brought home to the machine.</summary>
public sealed class ZyrelCardToyInfo
{
    private bool shouldSaveImport;

    public string key = "";
    public Sprite image;

    /// <summary>Hangs in the place of the card while the toy is somewhere else.</summary>
    public Sprite outline;
    public int inventoryID;
    public int storyEventID;

    public bool HasInventory => Inventory.Find(inventoryID) is not null;

    /// <summary>Now, or in an earlier game: it never gets lost again.</summary>
    public bool HasImported => shouldSaveImport || ZData.Runtime.CurrentStage.StageSave?.IsStoryEventActive(storyEventID, 0) == true;

    /// <summary>The news of it wait until the machine is left. Whoever closes the game before that has brought it home all the same.</summary>
    public void SetImported()
    {
        shouldSaveImport = true;
        Inventory.Remove(inventoryID);
        ZData.Runtime.CurrentStage.StageSave?.eventSave.DecideStoryEvent(storyEventID);
        ZyrelDataManager.Instance.SaveCurrentPlayerData();
    }

    /// <param name="onEnd">Called when the player has read of it; at once when there is nothing new.</param>
    public void ActivateStoryEventIfImported(ZyrelVoidDelegate onEnd)
    {
        if (shouldSaveImport) ActivateEvent(storyEventID, onEnd);
        else onEnd();
    }

    public static void ActivateEvent(int id, ZyrelVoidDelegate onEnd)
    {
        var stage = ZData.Runtime.CurrentStage;
        ZData.Save.storylinesSave.SetStageStoryEventActive(stage.storylineID, stage.localStageID, id, 0, onEnd, NewEventPopup.CallbackPhase.Disappear);
    }
}
