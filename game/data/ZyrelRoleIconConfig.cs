namespace Zyrel;

/// <summary>The emblems of the roles, and how each of them says no.</summary>
[Config("role-icons")]
public sealed class ZyrelRoleIconConfig
{
    public ZyrelRoleIconInfo[] roleIcons = [];
    public string defaultInvalidInteractionLine = "";
    public string defaultOccupiedInteractionLine = "";

    public ZyrelRoleIconInfo? GetInfo(string? name) => Array.Find(roleIcons, row => row.name == name);

    /// <summary>What a role says to an item that has no use here, or while busy.</summary>
    public string GetInvalidInteractionLine(string? roleName, InteractionRestrictionType type)
    {
        if (GetInfo(roleName)?.GetInvalidInteractionLine(type) is { Length: > 0 } own) return own;
        return type == InteractionRestrictionType.Occupied && defaultOccupiedInteractionLine != ""
            ? defaultOccupiedInteractionLine
            : defaultInvalidInteractionLine;
    }
}

public sealed class ZyrelRoleIconInfo
{
    [Id] public string name = "";
    public Sprite? icon;
    public string invalidInteractionLine = "";
    public string occupiedInteractionLine = "";

    public string GetInvalidInteractionLine(InteractionRestrictionType type) =>
        type == InteractionRestrictionType.Occupied && occupiedInteractionLine != "" ? occupiedInteractionLine : invalidInteractionLine;
}

public enum InteractionRestrictionType { Occupied, Undefined }
