namespace Zyrel;

/// <summary>The easing curves that all screens share; authors may bend them.</summary>
public sealed partial class ZyrelAnimationCurves
{
    public static readonly Curve EaseInOut = Eases.Smooth;
    public static readonly Curve Linear = Eases.Linear;
    public static readonly Curve Instant = Eases.Instant;

    public Curve CubicEaseInOut = Eases.Find("cubicInOut")!;
    public Curve QuartEaseIn = Eases.Find("quartIn")!;
    public Curve QuartEaseOut = Eases.Find("quartOut")!;
    public Curve QuartEaseInOut = Eases.Find("quartInOut")!;
    public Curve ExpoEaseIn = Eases.Find("expoIn")!;
    public Curve ExpoEaseOut = Eases.Find("expoOut")!;
    public Curve ElasticEaseOut = Eases.Find("elasticOut")!;
    public Curve Shake = Eases.Find("shake")!;

    public static ZyrelAnimationCurves Presets => ZData.Config.globalVarConfig.animationCurves;
}
