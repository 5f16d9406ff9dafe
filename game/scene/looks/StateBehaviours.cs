using System.Globalization;

namespace Zyrel;

/// <summary>Sets a parameter when a state has gone on for a while.</summary>
public sealed class SMBehaviourDelaySetParam : StateBehaviour
{
    private float randomizedDelaySecond;
    private float secondPast;
    private bool setParamComplete;

    public enum ParamType { Float, Integer, Bool, Trigger }

    public float delaySecondRangeFrom = 5;
    public float delaySecondRangeTo = 5;
    public ParamType setParamType = ParamType.Trigger;
    public string setParamName = "";

    /// <summary>As text: "0.5", "3", "true".</summary>
    public string setParamValue = "";

    /// <summary>While this is so, time stands still.</summary>
    public string pauseIfBoolParam = "";

    public void ResetDelaySecond() =>
        (secondPast, setParamComplete, randomizedDelaySecond) = (0, false, Chance.Between(delaySecondRangeFrom, delaySecondRangeTo));

    public override void OnEnter(Animator animator) => ResetDelaySecond();

    public override void OnUpdate(Animator animator)
    {
        if (setParamComplete || pauseIfBoolParam != "" && animator.GetBool(pauseIfBoolParam)) return;
        secondPast += Clock.Delta;
        if (secondPast < randomizedDelaySecond) return;
        setParamComplete = true;
        if (setParamType == ParamType.Trigger) animator.SetTrigger(setParamName);
        else if (setParamType == ParamType.Bool && bool.TryParse(setParamValue, out var isSo)) animator.SetBool(setParamName, isSo);
        else if (setParamType != ParamType.Bool && float.TryParse(setParamValue, CultureInfo.InvariantCulture, out var number)) animator.SetFloat(setParamName, number);
        else Log.Warning($"SMBehaviourDelaySetParam: \"{setParamValue}\" is no value for {setParamName}", animator);
    }
}

/// <summary>Begins a state somewhere in the middle the first time, so that not all lamps flicker as one.</summary>
public sealed class SMBehaviourRandomizeTime : StateBehaviour
{
    private bool isRandomized;

    /// <summary>From the beginning up to this part of the clip.</summary>
    public float normalizedTimeRange = 1;

    public override void OnEnter(Animator animator)
    {
        if (isRandomized) return;
        isRandomized = true;
        // The templates of a crowd share the clip among themselves.
        var template = SkeletonCloner.GetTemplateInfo(animator.Object.Id, autoCreate: false);
        var (from, to) = template is null ? (0, normalizedTimeRange)
            : ((float)template.templateIndex / template.templateCount, (template.templateIndex + 1f) / template.templateCount);
        var part = Chance.Between(from, to);
        animator.Play(animator.State, part);
        if (animator.Object.GetBelow<Figure>()?.Puppet.TrackAt(0) is { Clip: { } clip } track) track.Time = part * clip.Seconds;
    }
}
