namespace Zyrel;

/// <summary>What this build writes into its saves.</summary>
/// <remarks>It is the version of their form, not of the game: where it rises, every journal begins anew, and only a copy of the old one stays beside it.</remarks>
public static class ZyrelDefine
{
    public const string VersionDev = "D:0:1";
    public const string VersionBeta = "B:0:1";
    public const string VersionRelease = "R:0:1";

    public static string AppVersion => VersionDev;
}

/// <summary>The version of a save: its kind and two numbers, "D:0:1".</summary>
public readonly struct ZyrelVersion
{
    public readonly VersionType type;
    public readonly int ver1;
    public readonly int ver2;

    /// <summary>Anything but three parts is the oldest version there is.</summary>
    public ZyrelVersion(string? text)
    {
        if (text?.Split(':') is not [var kind, var first, var second]) return;
        type = TypeFromString(kind);
        _ = int.TryParse(first, out ver1);
        _ = int.TryParse(second, out ver2);
    }

    public enum VersionType { Dev, BetaTest, Release }

    /// <summary>1 when this one is higher, -1 when it is lower.</summary>
    public int CompareTo(ZyrelVersion other, bool compareType)
    {
        if (compareType && type != other.type) return Math.Sign(ValueFromType(type) - ValueFromType(other.type));
        return Math.Sign(ver1 != other.ver1 ? ver1.CompareTo(other.ver1) : ver2.CompareTo(other.ver2));
    }

    /// <summary>How much a kind counts, whatever the numbers behind it say.</summary>
    public static int ValueFromType(VersionType type) => type switch
    {
        VersionType.Release => 20,
        VersionType.BetaTest => 10,
        _ => 0,
    };

    public static VersionType TypeFromString(string letter) => letter switch
    {
        "R" => VersionType.Release,
        "B" => VersionType.BetaTest,
        _ => VersionType.Dev,
    };
}
