using System.Diagnostics.CodeAnalysis;

namespace Zyrel;

/// <summary>A line with a few parts missing. They are put in, turned and taken out again, and the wire glows as far as the current gets.</summary>
public sealed partial class MinigameUI_Circuit : MinigameUI_Base
{
    private int reached;

    public List<PartInfo> partInfoList = [];

    /// <summary>All parts are there, whatever somebody carries.</summary>
    public bool skipInventoryCheck;

    /// <summary>The places on the board, from where the current comes.</summary>
    public List<MinigameUIElement> slots = [];

    /// <summary>The wire behind each place, lit.</summary>
    public List<Image> wires = [];

    protected override string CurrentData => string.Join('/', slots.Select((_, i) => PartIn(i) is { } part ? $"{partInfoList.IndexOf(part) + 1}-{part.Rotation}" : "x"));

    protected override void InitWithData(string data)
    {
        foreach (var part in partInfoList)
        {
            part.Prepare(isThere: skipInventoryCheck);
            part.button.onDragMove = SetDraggingPartPosition;
        }
        Restore(data, TryInstall);
        foreach (var slot in slots) (slot.manualControlFocusImage, slot.hoverDelegate, slot.onDragMove) = (true, OnHoverSlot, SetDraggingPartPosition);
        foreach (var part in partInfoList) part.picture.Angle = part.Rotation * 90;
        ShowActions(null);
        Carry(null);
        // What glows already is no news.
        reached = slots.Count;
        ShowCurrent(slots.Count);
    }

    /// <summary>Asked in every frame.</summary>
    private PartInfo? PartIn(int slot)
    {
        foreach (var part in partInfoList)
            if (part.IsInstalled && part.Slot == slot) return part;
        return null;
    }

    /// <summary>Puts all parts as they were left, or none if a part is named twice or nobody knows it.</summary>
    private bool TryInstall(string data)
    {
        var tokens = data.Split('/');
        if (tokens.Length != slots.Count) return false;
        var places = new Dictionary<PartInfo, (int Slot, int Rotation)>();
        for (var i = 0; i < tokens.Length; i++)
            if (tokens[i] != "x" && !(TryRead(tokens[i], out var part, out var rotation) && places.TryAdd(part, (i, rotation)))) return false;
        foreach (var (part, place) in places)
        {
            part.Install(place.Slot);
            part.Rotation = place.Rotation;
        }
        return true;
    }

    /// <summary>"2-1" is the second part, turned once.</summary>
    private bool TryRead(string token, [NotNullWhen(true)] out PartInfo? part, out int rotation)
    {
        (part, rotation) = (null, 0);
        if (token.Split('-') is not [var number, var turns] || !int.TryParse(number, out var index) || !int.TryParse(turns, out rotation)) return false;
        part = partInfoList.ElementAtOrDefault(index - 1);
        return part is not null && rotation is >= 0 and < 4;
    }

    /// <summary>Lights everything up to the first place with a wrong part in it, or one that is turned wrongly. Where there is no ending, there is no current.</summary>
    /// <param name="end">The current cannot get any further than here, since something still moves.</param>
    private void ShowCurrent(int end)
    {
        var (before, now) = (reached, CurrentData.Split('/'));
        for (reached = 0; reached < end && config.logicInfo.MatchRuleSet(now.Take(reached + 1)) is not null;) reached++;
        for (var i = 0; i < slots.Count; i++) wires[i].Enabled = i < reached;
        foreach (var part in partInfoList) part.awake.Enabled = part.IsInstalled && part.Slot < reached;
        if (reached == slots.Count) ShowActions(null);
        ExplainKeys();
        if (reached > before) ZyrelSoundManager.TriggerSound(reached == slots.Count ? "gratulon" : "event_fadein");
    }
}
