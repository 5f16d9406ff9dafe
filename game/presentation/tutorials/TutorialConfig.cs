namespace Zyrel;

/// <summary>The tips of each stage.</summary>
[Config("tutorials")]
public sealed class TutorialConfig
{
    public List<TutorialGroup> tutorialGroups = [];

    public TutorialGroup? GetGroup(int id) => tutorialGroups.Find(group => group.groupID == id);
}

public sealed class TutorialGroup
{
    [Id] public int groupID;
    public List<TutorialNote> notes = [];

    public TutorialNote? GetNote(int localID) => notes.Find(note => note.localID == localID);
}

/// <summary>One tip, in words that may depend on what the player holds in hand.</summary>
public sealed partial class TutorialNote
{
    [Id] public int localID;
    public string info = "";

    /// <summary>Tells what to do now: it opens the board each time, and stands out until the next one.</summary>
    public bool alwaysPopup;
    public TutorialNoteVariationContent[] variations = [];

    public string GetInfoByVariation(TutorialNoteVariation variation) =>
        Array.Find(variations, content => content.variation == variation)?.info ?? info;
}

public sealed partial class TutorialNoteVariationContent
{
    public TutorialNoteVariation variation;
    public string info = "";
}

public enum TutorialNoteVariation { Undefined, PCMouse, Touch, PCKeyboard, Controller, MouseOrTouch, KeyboardOrController }
