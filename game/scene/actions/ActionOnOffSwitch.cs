namespace Zyrel;

/// <summary>Switches hotspots, triggers and areas on or off.</summary>
[ShortForm("switch {switchPairs}")]
public sealed class ActionOnOffSwitch : ListAction
{
    public ToggleSwitchPair[] switchPairs = [];

    public override string Title => "OnOff Switch";
    public override string Description => "Enable/Disable hotspots and triggers.";

    public override float Run()
    {
        foreach (var pair in switchPairs) ToggleSwitch(pair.key, pair.enabled);
        return Done;
    }

    /// <summary>Switches all that a thing can be used or entered by. The thing is named by its key.</summary>
    public static void ToggleSwitch(string key, bool enable)
    {
        if (SceneObjectDictionary.Instance?.GetSceneObject(key) is not { } thing) return;
        var (hotspot, trigger) = (thing.Get<Hotspot>(), thing.Get<Trigger>());
        var (list, talk) = (thing.Get<TriggerFrameworkActionList>(), thing.Get<TriggerAutoDialogue>());
        if (hotspot is null && trigger is null && list is null && talk is null) Log.Error($"Switchable Component Not Found on Target: {thing.Name}", thing);
        hotspot?.IsOn = enable;
        trigger?.IsOn = enable;
        list?.isTriggerEnabled = enable;
        talk?.isTriggerEnabled = enable;
    }
}

/// <summary>The key of a thing, and whether it is to be on.</summary>
[ShortForm("{key} on", "enabled: true")]
[ShortForm("{key} off")]
public sealed class ToggleSwitchPair
{
    public string key = "";
    public bool enabled;
}
