using System.Collections;

namespace Zyrel;

/// <summary>What comes before the sheet when something great has happened: a large sign among clouds, and light behind it.</summary>
public sealed partial class NewEventPopup
{
    private const float FlyTime = 2.2f;
    private const float LeaveTime = 0.3f;

    private readonly List<(ZyrelUITweener Tweener, Vector2 Below)> clouds = [];

    /// <summary>Two behind and two in front. Each has a child for a failure, a success and a butterfly effect, as has the light.</summary>
    public Rectangle? cloudBL;
    public Rectangle? cloudBR;
    public Rectangle? cloudFL;
    public Rectangle? cloudFR;
    public CanvasGroup? raylightGroup;

    public Image? logoButterfly;
    public Image? logoQuestStart;
    public Image? logoQuestComplete;
    public Image? logoQuestFailed;

    private ZyrelCanvasGroupTweener lightTweener;
    private ZyrelImageTweener? logoTweener;

    private (Image? Logo, int Child, string Sound) Sign => popupType switch
    {
        PopupType.QuestFailed => (logoQuestFailed, 0, "quest_failed"),
        PopupType.QuestComplete => (logoQuestComplete, 1, "quest_complete"),
        PopupType.Butterfly => (logoButterfly, 2, "butterfly_effect"),
        PopupType.QuestStart => (logoQuestStart, -1, "quest_start"),
        _ => (null, -1, ""),
    };

    private void PrepareSign()
    {
        lightTweener = new(raylightGroup!, this);
        lightTweener.SetAlpha(0);
        ShowOnly(raylightGroup!.Object, Sign.Child);
        Add(cloudBL!, new(-150, -600));
        Add(cloudBR!, new(150, -600));
        Add(cloudFL!, new(-200, -1000));
        Add(cloudFR!, new(200, -1000));
        foreach (var logo in (Image?[])[logoButterfly, logoQuestStart, logoQuestComplete, logoQuestFailed]) logo!.Object.Active = false;
        if (Sign.Logo is { } shown) logoTweener = new(shown, this);

        void Add(Rectangle cloud, Vector2 from)
        {
            clouds.Add((new(cloud, this), from));
            ShowOnly(cloud.Object, Sign.Child);
            cloud.Object.Active = false;
        }
    }

    private static void ShowOnly(SceneObject group, int child)
    {
        for (var i = 0; i < group.Children.Count; i++) group.Children[i].Active = i == child;
    }

    /// <param name="impact">With clouds and light.</param>
    private IEnumerator OpenWithSign(bool impact)
    {
        var dark = impact ? 0.4f : 0.3f;
        FadeBackground(0, 1, dark);
        yield return RoutineYields.WaitForSeconds(dark);

        ZyrelSoundManager.TriggerSound(Sign.Sound);
        Foreground.SetBlur(this, true);
        FadeBackground(1, Dimmed, impact ? 0.6f : 0.2f);
        if (impact && layoutType == LayoutType.Full) FlyInClouds();
        FlyInLogo(impact);
        yield return RoutineYields.WaitForSeconds(impact ? 1.8f : 1.1f);

        FadeInBanner();
        yield return RoutineYields.WaitForSeconds(0.2f);
        yield return infoGroupTweener.AnimateAlphaFade(0.1f, fadeIn: true);
        PopInStamps();
        yield return RoutineYields.WaitForSeconds(0.4f);
        ZyrelSoundManager.TriggerSound("event_popup");
    }

    private void FlyInLogo(bool impact)
    {
        if (logoTweener is not { } logo) return;
        logo.AniCurve = ZyrelAnimationCurves.Presets.ExpoEaseOut;
        logo.SetRT(1.8f, new(0, -1400), offsetFromInitAp: true);
        logo.AnimateRestoreRT(impact ? FlyTime : 1.7f);
        logo.AnimateBrightness(impact ? 0.6f : 0.2f, 0, 1);
    }

    private void FlyInClouds()
    {
        var curve = ZyrelAnimationCurves.Presets.ExpoEaseOut;
        foreach (var (cloud, below) in clouds)
        {
            cloud.AniCurve = curve;
            cloud.SetRT(1.1f, below, offsetFromInitAp: true);
            cloud.AnimateRestoreRT(FlyTime);
            foreach (var sheet in cloud.RefRectTransform.Object.GetAllBelow<Image>()) new ZyrelImageTweener(sheet, this).AnimateBrightness(0.5f, 0, 1);
        }
        lightTweener.AniCurve = curve;
        lightTweener.SetRT(0.6f, Vector2.Zero, offsetFromInitAp: true);
        lightTweener.AnimateRestoreRT(FlyTime);
        lightTweener.AnimateAlphaFade(0.6f, fadeIn: true);
        Start(ZyrelTweenHelper.AniRotation(lightTweener.RefRectTransform, -5));
    }

    /// <summary>The sign leaves upwards, the clouds to where they came from.</summary>
    private void LeaveSign()
    {
        if (layoutType != LayoutType.Full) return;
        var curve = ZyrelAnimationCurves.Presets.QuartEaseIn;
        logoTweener?.AniCurve = curve;
        logoTweener?.AnimateRTAndDeactivate(LeaveTime, 1, new(0, 800));
        if (popupType == PopupType.QuestStart) return;
        lightTweener.AnimateAlphaFade(LeaveTime, fadeIn: false);
        foreach (var (cloud, below) in clouds)
        {
            cloud.AniCurve = curve;
            cloud.AnimateRTAndDeactivate(LeaveTime, 1, below with { X = 0 });
        }
    }
}
