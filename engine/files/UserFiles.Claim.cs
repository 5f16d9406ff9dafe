using System.Reflection;

namespace Zyrel.Engine;

public static partial class UserFiles
{
    private const string ClaimName = "InUse";

    /// <summary>The age of each file when it was read. What somebody else has written since then is newer than this game.</summary>
    private static readonly Dictionary<string, DateTime> agesWhenRead = [];
    private static FileStream? claim;

    public static string Folder
    {
        get;
        set
        {
            Release();
            agesWhenRead.Clear();
            (IsReadOnly, field) = (false, value);
        }
    } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        Assembly.GetEntryAssembly()?.GetName().Name ?? "game");

    /// <summary>True while somebody else plays with this folder: all can be read, and nothing is changed.</summary>
    public static bool IsReadOnly { get; private set; }

    /// <summary>Takes the folder for this game until it ends, however it ends. Two games would destroy each other's saves.</summary>
    /// <remarks>Who comes second may ask again, and gets it when the other one has gone and left everything as it was.</remarks>
    public static void Claim()
    {
        var path = Path.Combine(Folder, ClaimName);
        try
        {
            Directory.CreateDirectory(Folder);
            claim ??= new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            IsReadOnly = agesWhenRead.Any(static known => File.GetLastWriteTimeUtc(known.Key) != known.Value);
            if (IsReadOnly) Release();
            // What could not be read could not be set aside either while somebody else was here.
            else untouchable.RemoveWhere(static spoilt => Move(Path.GetFileName(spoilt), FreeName(Path.GetFileName(spoilt), "Broken")));
        }
        catch (IOException) when (File.Exists(path))
        {
            IsReadOnly = true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{Folder}: {error.Message}");
        }
    }

    private static void Release()
    {
        claim?.Dispose();
        claim = null;
    }
}
