namespace Zyrel;

/// <summary>Tells screens what has just happened in the story.</summary>
public sealed partial class ZyrelEventManager
{
    public static ZyrelEventManager Instance { get; } = new();

    public void NotifyStoryGadgetCollected(int storyGadgetID, bool isNew) => Log.Info($"StoryGadget#{storyGadgetID} (isNew:{isNew})");
    public void NotifyGeographyNoteReveal(int geoNoteID, bool isNew) => Log.Info($"GeographyNote#{geoNoteID}: (isNew:{isNew})");
    public void NotifyTutorialTriggered(int tutorialGroupID, int tutorialNoteID, bool isNew) =>
        Log.Info($"Tutorial#{tutorialGroupID}.{tutorialNoteID} (isNew:{isNew})");
}
