namespace Zyrel;

/// <summary>Where a card leads: "S7/D4" is node 7 by inference and node 4 to the right.</summary>
public sealed class ZyrelMindNodeLink
{
    public const int Directions = 7;
    public const string DirKeySequence = "SEDCZAQ";
    public const char LinkCodeSeparator = '/';

    private readonly ZyrelMindNodeLinkOutlet[] outlets;

    /// <summary>What cannot be read leads nowhere.</summary>
    public ZyrelMindNodeLink(string linkCode)
    {
        var parts = linkCode == "" ? [] : linkCode.ToUpperInvariant().Split(LinkCodeSeparator);
        outlets = new ZyrelMindNodeLinkOutlet[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            if (parts[i] is [var letter, .. var number] && int.TryParse(number, out var id)) outlets[i] = new(letter, id);
            else
            {
                Log.Error($"MindNodeLink: \"{linkCode}\" is no link");
                outlets = [];
                return;
            }
        }
    }

    public int OutletCount => outlets.Length;
    public IEnumerable<ZyrelMindNodeLinkOutlet> EnumerateOutlets() => outlets;
    public string GenerateLinkCode() => string.Join(LinkCodeSeparator, outlets.Select(outlet => outlet.GenerateCode()));

    public bool HasOutlinkTo(int id, bool includePos0) =>
        Array.Exists(outlets, outlet => outlet.linkedNodeID == id && (includePos0 || outlet.direction != 0));

    /// <summary>The node in a direction; 0 when there is none.</summary>
    public int GetDirectionOutlink(int dir) => Array.Find(outlets, outlet => outlet.direction == dir).linkedNodeID;

    public static int DirIndex(char letter) => DirKeySequence.IndexOf(letter);
    public static char DirChar(int direction) => DirKeySequence[direction];
}

public readonly record struct ZyrelMindNodeLinkOutlet(int direction, int linkedNodeID)
{
    public ZyrelMindNodeLinkOutlet(char letter, int linkedNodeID) : this(ZyrelMindNodeLink.DirIndex(letter), linkedNodeID) { }

    public string GenerateCode() => $"{ZyrelMindNodeLink.DirChar(direction)}{linkedNodeID}";
}
