using System.Collections;

namespace Zyrel;

/// <summary>A hedge of rings that hides a path. Each lever turns some of them; where two paths meet, they glow.</summary>
public sealed class MinigameUI_Fakebush : MinigameUI_Base
{
    private const float StepTime = 0.5f;
    private const float GlowSpeed = 5;

    private bool isTurning;

    /// <summary>Steps of a whole turn.</summary>
    public int rotationCycle = 6;

    /// <summary>From the middle outwards.</summary>
    public List<BushRotary> bushRotaries = [];
    public List<LeverInfo> leverInfos = [];

    /// <summary>The levers rest while something turns.</summary>
    public CanvasGroup levers;

    /// <summary>Folds the levers away, and lets the blackbird sit down.</summary>
    public Animator animator;

    protected override string CurrentData => string.Join('/', Movable.Select(static ring => ring.Rotation));

    /// <summary>Nobody is told to go on before the bell rings.</summary>
    protected override bool IsSolved => !isTurning && base.IsSolved;

    /// <summary>A lever is pulled as gladly as pressed.</summary>
    protected override IEnumerable<MinigameUIElement> Pulled => elements;

    private IEnumerable<BushRotary> Movable => bushRotaries.Where(static ring => !ring.isStatic);

    protected override void InitWithData(string data)
    {
        foreach (var ring in bushRotaries) ring.SetRotation((int)MathF.Round(ring.root.Angle * rotationCycle / 360), rotationCycle);
        Restore(data, TryTurn);
        RefreshRotaryHighlights();
    }

    protected override void OnClickElement(MinigameUIElement element)
    {
        if (leverInfos.Find(info => info.lever == element) is { } used) Start(AniUseLever(used));
    }

    protected override void OnUpdate()
    {
        var glow = (float)Math.Abs(Math.Sin(Clock.SceneTime * GlowSpeed));
        foreach (var ring in bushRotaries)
            if (ring.partHighlight.Enabled) ring.partHighlight.Color = Color.White.Fade(glow);
    }

    private bool TryTurn(string data)
    {
        var (tokens, rings) = (data.Split('/'), Movable.ToList());
        if (tokens.Length != rings.Count || !tokens.All(static token => int.TryParse(token, out _))) return false;
        for (var i = 0; i < rings.Count; i++) rings[i].SetRotation(int.Parse(tokens[i]), rotationCycle);
        return true;
    }

    private IEnumerator AniUseLever(LeverInfo used)
    {
        isTurning = true;
        levers.Interactable = false;
        used.lever.Get<Animator>()?.SetTrigger("use");
        foreach (var index in used.controlRotaryIndices) bushRotaries[index].DoRotate(used.doRotation, rotationCycle, StepTime, this);
        ZyrelSoundManager.TriggerSound("typewriter_space");
        ZyrelSoundManager.TriggerSound("typewriter_eject");
        SaveData();
        yield return RoutineYields.WaitForSeconds(StepTime);

        if (RefreshRotaryHighlights()) ZyrelSoundManager.TriggerSound("typewriter_click");
        yield return RoutineYields.WaitForSeconds(StepTime);

        isTurning = false;
        ShowWayOn();
        if (bushRotaries.Exists(static ring => ring.Rotation != 0))
        {
            levers.Interactable = true;
            yield break;
        }
        navi.SetInputTips("");
        ZyrelSoundManager.TriggerSound("typewriter_bell");
        yield return RoutineYields.WaitForSeconds(StepTime);
        ZyrelSoundManager.TriggerSound("typewriter_rewind");
        animator.SetTrigger("solved");
    }

    /// <returns>Whether more paths meet than before.</returns>
    private bool RefreshRotaryHighlights()
    {
        var gained = 0;
        for (var i = 0; i < bushRotaries.Count; i++)
        {
            var (light, meets) = (bushRotaries[i].partHighlight, Meets(i, i - 1) || Meets(i, i + 1));
            gained += (meets ? 1 : 0) - (light.Enabled ? 1 : 0);
            light.Enabled = meets;
        }
        return gained > 0;
    }

    private bool Meets(int one, int other) => other >= 0 && other < bushRotaries.Count && bushRotaries[one].Rotation == bushRotaries[other].Rotation;
}
