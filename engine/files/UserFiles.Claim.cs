using System.Reflection;

namespace Zyrel.Engine;

public static partial class UserFiles
{
    private const string ClaimName = "InUse";
    private static FileStream? claim;

    public static string Folder
    {
        get;
        set
        {
            claim?.Dispose();
            (claim, IsReadOnly, field) = (null, false, value);
        }
    } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        Assembly.GetEntryAssembly()?.GetName().Name ?? "game");

    /// <summary>True while somebody else plays with this folder: all can be read, and nothing is changed.</summary>
    public static bool IsReadOnly { get; private set; }

    /// <summary>Takes the folder for this game until it ends, however it ends. Two games would destroy each other's saves.</summary>
    public static void Claim()
    {
        var path = Path.Combine(Folder, ClaimName);
        try
        {
            Directory.CreateDirectory(Folder);
            claim ??= new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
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
}
