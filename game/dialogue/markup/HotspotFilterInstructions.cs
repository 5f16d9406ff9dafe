namespace Zyrel;

/// <summary>[hotfilter:desk/door] lets only these groups of things be used, [hotfilter:-desk] all but these, [hotfilter:+] nothing.</summary>
public sealed class DialogueInstructionHotspotFilter(string keys) : DialogueLineInstruction
{
    public static ZyrelHotspotFilter? Filter => FrameworkEventHandler.Instance?.InteractionSystem?.GetHotspotFilter(autoCreate: true);

    public override string? GetValidationInfo() => keys is "+" or "-" ? null : FindGroupFault(keys.TrimStart('-'));

    /// <summary>What is wrong with the names of groups.</summary>
    internal static string? FindGroupFault(string keys)
    {
        if (FrameworkEventHandler.Instance?.InteractionSystem is not { } system) return "ZyrelInteractionSystem not found";
        if (system.GetHotspotFilter(autoCreate: false) is not { } filter) return "HotspotFilter not found on ZyrelInteractionSystem";
        return filter.CheckValid(keys) ? null : $"HotspotFilterGroup not found: {keys}";
    }

    protected override void Act()
    {
        if (keys.StartsWith('-')) Filter?.SetFilter(keys[1..], ZyrelHotspotFilter.FilterMode.Denylist);
        else Filter?.SetFilter(keys, ZyrelHotspotFilter.FilterMode.Allowlist);
    }
}

/// <summary>[hotfilter+k:door] lets these groups be used as well, [hotfilter-k:door] no longer.</summary>
public sealed class DialogueInstructionHotspotFilterMod(string modKey, bool add) : DialogueLineInstruction
{
    public override string? GetValidationInfo() => DialogueInstructionHotspotFilter.FindGroupFault(modKey);

    protected override void Act() => DialogueInstructionHotspotFilter.Filter?.ModifyFilterKeys(modKey, add);
}
