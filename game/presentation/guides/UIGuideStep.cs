namespace Zyrel;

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

    /// <summary>Whether the step is meant for what the player has in hand.</summary>
    public bool IsApplicable() => variation == UIGuideStepVariation.Common || ZyrelUI.IsInHand((InputVariation)variation);

    public Vector2 GetInfoBoxAnchor(bool isZoomed) => GetAnchorFromMode(InfoBoxMode(isZoomed));
    public bool IsInfoBoxAnchorRelative(bool isZoomed) => InfoBoxMode(isZoomed) == UIAnchorMode.TargetRelative;
    public Vector2 GetInfoBoxPosition(bool isZoomed) => isZoomed && infoBox_AdaptForZoomed ? infoBoxPosition_Zoomed : infoBoxPosition;

    public Vector2 GetIndicatorAnchor(bool isZoomed) => GetAnchorFromMode(IndicatorMode(isZoomed));
    public bool IsIndicatorAnchorRelative(bool isZoomed) => IndicatorMode(isZoomed) == UIAnchorMode.TargetRelative;
    public Vector2 GetIndicatorPosition(bool isZoomed) => isZoomed && indicator_AdaptForZoomed ? indicatorPosition_Zoomed : indicatorPosition;
    public float GetIndicatorZRotationAngle(bool isZoomed) =>
        isZoomed && indicator_AdaptForZoomed ? indicatorZRotationAngle_Zoomed : indicatorZRotationAngle;

    public static Vector2 GetAnchorFromMode(UIAnchorMode mode) => mode switch
    {
        UIAnchorMode.Top => new(0.5f, 1),
        UIAnchorMode.Bottom => new(0.5f, 0),
        UIAnchorMode.Left => new(0, 0.5f),
        UIAnchorMode.Right => new(1, 0.5f),
        UIAnchorMode.TopLeft => new(0, 1),
        UIAnchorMode.TopRight => new(1, 1),
        UIAnchorMode.BottomLeft => new(0, 0),
        UIAnchorMode.BottomRight => new(1, 0),
        _ => new(0.5f, 0.5f),
    };

    private UIAnchorMode InfoBoxMode(bool isZoomed) => isZoomed && infoBox_AdaptForZoomed ? infoBoxAnchorMode_Zoomed : infoBoxAnchorMode;
    private UIAnchorMode IndicatorMode(bool isZoomed) => isZoomed && indicator_AdaptForZoomed ? indicatorAnchorMode_Zoomed : indicatorAnchorMode;
}

/// <summary>For whom a step is meant.</summary>
public enum UIGuideStepVariation { Common, PCMouse, Touch, PCKeyboard, Controller, MouseOrTouch, KeyboardOrController }

public enum UIAnchorMode { Center, Top, Bottom, Left, Right, TopLeft, TopRight, BottomLeft, BottomRight, TargetRelative }
