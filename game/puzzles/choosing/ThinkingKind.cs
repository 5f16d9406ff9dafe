namespace Zyrel;

/// <summary>One way of thinking: its flap on the sheet, and the board that one thinks on.</summary>
public sealed class ThinkingKind
{
    public enum What { Mindmap, Reason, Draft }

    public What what;
    public Button flap;

    /// <summary>The two looks of the flap.</summary>
    public SceneObject openFlap;
    public SceneObject closedFlap;
    public Template screen;

    /// <summary>Said of a person who has nothing to think about in this way.</summary>
    public string nothing = "";

    /// <summary>What the player can ask about one person.</summary>
    public IEnumerable<IThinkingTopic> TopicsOf(int storylineID) => what switch
    {
        What.Reason => ZData.Config.reasonConfig.EnumerateTopicsByStoryline(storylineID, checkUnlock: true),
        What.Draft => ZData.Config.draftConfig.EnumerateTopicsByStoryline(storylineID, checkUnlock: true),
        _ => ZData.Config.mindmapConfig.EnumerateByStoryline(storylineID, checkUnlock: true),
    };

    public bool IsFor(IThinkingTopic topic) => what == topic switch { ReasonTopic => What.Reason, DraftSave => What.Draft, _ => What.Mindmap };

    public void ShowOpen(bool isOpen) => (openFlap.Active, closedFlap.Active) = (isOpen, !isOpen);
}
