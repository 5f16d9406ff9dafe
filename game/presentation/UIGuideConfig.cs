namespace Zyrel;

/// <summary>Guides that explain a screen step by step, each shown once.</summary>
[Config("guides")]
public sealed class UIGuideConfig
{
    public int rewriteSuccessGuideGroup = 309;
    public int minigameRewriteEndGuideGroup;
    public int runOutOfPenGuideGroup;
    public int currencyDropGuideGroup;
    public int geoNoteRevealGuideGroup;
    public int firstBookCoverOpenedGuideGroup;
    public int firstMemoryRunnerGetGuideGroup;
    public List<UIGuideGroup> guideGroups = [];

    public void TryTriggerFirstDropGuideGroup() => UIGuideLayer.TriggerGuide(currencyDropGuideGroup, triggerOnlyOnce: true);
    public void TryTriggerFirstGeoNoteGuideGroup() => UIGuideLayer.TriggerGuide(geoNoteRevealGuideGroup, triggerOnlyOnce: true);
    public void TryTriggerRewriteSuccessGuide() => UIGuideLayer.TriggerGuide(rewriteSuccessGuideGroup, triggerOnlyOnce: true);
    public void TryTriggerMinigameRewriteEndGuide() => UIGuideLayer.TriggerGuide(minigameRewriteEndGuideGroup, triggerOnlyOnce: true);
    public void TryTriggerFirstBookCoverOpenedGuide() => UIGuideLayer.TriggerGuide(firstBookCoverOpenedGuideGroup, triggerOnlyOnce: true);
    public void TryTriggerFirstMemoryRunnerGetGuide() => UIGuideLayer.TriggerGuide(firstMemoryRunnerGetGuideGroup, triggerOnlyOnce: true);

    public UIGuideGroup? GetGuideGroup(int id) => guideGroups.Find(group => group.guideGroupID == id);
}

public sealed class UIGuideGroup
{
    public int guideGroupID;
    public string guideGroupComment = "";
    public List<UIGuideStep> steps = [];
}

/// <summary>Lifts one thing out of a darkened screen, and says something about it.</summary>
public sealed class UIGuideStep
{
    public UIGuideStepVariation variation;
    public bool keepLastTargetUI;

    /// <summary>The path of names to the thing.</summary>
    public string highlightUIName = "";
    public string infoBoxText = "";
    public UIAnchorMode infoBoxAnchorMode;
    public Vector2 infoBoxPosition;
    public bool infoBox_AdaptForZoomed;
    public UIAnchorMode infoBoxAnchorMode_Zoomed;
    public Vector2 infoBoxPosition_Zoomed;
    public bool showIndicator;
    public UIAnchorMode indicatorAnchorMode;
    public Vector2 indicatorPosition;
    public float indicatorZRotationAngle;
    public bool indicator_AdaptForZoomed;
    public UIAnchorMode indicatorAnchorMode_Zoomed;
    public Vector2 indicatorPosition_Zoomed;
    public float indicatorZRotationAngle_Zoomed;
}

/// <summary>For whom a step is meant.</summary>
public enum UIGuideStepVariation { Common, PCMouse, Touch, PCKeyboard, Controller, MouseOrTouch, KeyboardOrController }

public enum UIAnchorMode { Center, Top, Bottom, Left, Right, TopLeft, TopRight, BottomLeft, BottomRight, TargetRelative }
