namespace Zyrel;

/// <summary>A line with a few parts missing. They are put in, turned and taken out again, and the wire glows as far as the current gets.</summary>
public sealed partial class MinigameUI_Circuit : MinigameUI_Base
{
    private int reached;

    public List<PartInfo> partInfoList = [];

    /// <summary>The places on the board, from where the current comes.</summary>
    public List<MinigameUIElement> slots = [];

    /// <summary>The wire behind each place, lit.</summary>
    public List<Image> wires = [];

    protected override string CurrentData => string.Join('/', slots.Select((_, i) => PartIn(i) is { } part ? $"{partInfoList.IndexOf(part) + 1}-{part.Rotation}" : "x"));

    protected override void InitWithData(string data)
    {
        foreach (var part in partInfoList) part.Rotation = part.initRotation;
        if (!TryInstall(data.Split('/'))) Log.Warning($"Check MinigameUI data format: {data}");
        foreach (var slot in slots) (slot.manualControlFocusImage, slot.hoverDelegate) = (true, OnHoverSlot);
        foreach (var part in partInfoList) part.part.Angle = part.Rotation * 90;
        ShowActions(null);
        Carry(null);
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
    private bool TryInstall(string[] tokens)
    {
        var found = tokens.Select(Read).ToList();
        var used = found.Where(static each => each.Part is not null).ToList();
        if (tokens.Length != slots.Count || tokens.Length - used.Count != tokens.Count(static token => token == "x") || used.DistinctBy(static each => each.Part).Count() < used.Count) return false;
        for (var i = 0; i < found.Count; i++)
        {
            if (found[i].Part is not { } part) continue;
            part.Install(i);
            part.Rotation = found[i].Rotation;
        }
        return true;
    }

    private (PartInfo? Part, int Rotation) Read(string token) =>
        token.Split('-') is [var number, var turns] && int.TryParse(number, out var part) && int.TryParse(turns, out var rotation)
            && part >= 1 && part <= partInfoList.Count && rotation is >= 0 and < 4 ? (partInfoList[part - 1], rotation) : default;

    /// <summary>Lights everything up to the first place with a wrong part in it, or one that is turned wrongly.</summary>
    /// <param name="end">The current cannot get any further than here, since something still moves.</param>
    private void ShowCurrent(int end)
    {
        var (before, now, goal) = (reached, CurrentData.Split('/'), config.logicInfo.ruleSets[0].rule.Split('/'));
        for (reached = 0; reached < end && now[reached] == goal[reached];) reached++;
        for (var i = 0; i < slots.Count; i++) wires[i].Enabled = i < reached;
        foreach (var part in partInfoList) part.awake.Enabled = part.IsInstalled && part.Slot < reached;
        if (reached == slots.Count) ShowActions(null);
        if (reached > before) ZyrelSoundManager.TriggerSound(reached == slots.Count ? "gratulon" : "event_fadein");
    }
}
