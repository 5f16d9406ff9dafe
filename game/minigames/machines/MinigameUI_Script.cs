namespace Zyrel;

/// <summary>A knob with a few stations, always turned forward and round again. Nobody can turn it but whoever changes the past; all others see where it stands.</summary>
public sealed class MinigameUI_Script : MinigameUI_Base
{
    private const float TurnTime = 0.5f;

    private readonly RoutineStub aniRotate = new();
    private SlidingPart listeners;
    private int switchValue;
    private bool isTurning;

    /// <summary>In the order in which they come.</summary>
    public List<SwitchStation> stations = [];
    public MinigameUIElement btnSwitch;

    /// <summary>The part of the knob that points at a station.</summary>
    public Rectangle pivot;
    public AudioSource loudspeaker;

    /// <summary>Whoever comes to hear the last station.</summary>
    public Rectangle audience;

    protected override string CurrentData => stations[switchValue].key;

    /// <summary>Pulled anywhere, a knob turns as if it was pressed.</summary>
    protected override IEnumerable<MinigameUIElement> Pulled => elements;

    protected override void InitWithData(string data)
    {
        Restore(data, TryPoint);
        pivot.Angle = stations[switchValue].angle;
        btnSwitch.Interactable = IsRewrite;
        if (!IsRewrite) navi.SetInputTips("");
        listeners = new(audience, new(audience.Size.X, 0), this);
        Tune(animate: false);
    }

    protected override void OnClickElement(MinigameUIElement element)
    {
        if (isTurning) return;
        isTurning = true;
        ZyrelSoundManager.TriggerSound("typewriter_select");
        switchValue = (switchValue + 1) % stations.Count;
        // The short way round: from the last station back over the others.
        var (from, way) = (pivot.Angle, MathF.IEEERemainder(stations[switchValue].angle - pivot.Angle, 360));
        aniRotate.Start(ZyrelTweenHelper.Tween(TurnTime, ZyrelAnimationCurves.EaseInOut, part => pivot.Angle = from + way * part, () => isTurning = false), this);
        Tune(animate: true);
        SaveData();
    }

    private bool TryPoint(string key)
    {
        var place = stations.FindIndex(station => station.key == key);
        switchValue = Math.Max(0, place);
        return place >= 0;
    }

    private void Tune(bool animate)
    {
        loudspeaker.Clip = stations[switchValue].sound;
        loudspeaker.Play();
        listeners.Show(switchValue == stations.Count - 1, animate);
    }
}

/// <summary>Where a knob can point, and what is heard there.</summary>
public sealed class SwitchStation
{
    public string key = "";
    public float angle;
    public SoundClip? sound;
}
