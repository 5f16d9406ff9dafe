namespace Zyrel.Engine;

/// <summary>The player's own files: one flat folder with saves and settings.</summary>
/// <remarks>Nothing here throws. What fails is logged, and the answer says so.</remarks>
public static partial class UserFiles
{
    public const string BackupPrefix = "Backup_";
    public const string DraftPrefix = "Temp_";

    private const long LargestFile = 64 << 20;
    private static readonly HashSet<string> untouchable = [];

    public static bool Exists(string name) => PathOf(name) is { } path && File.Exists(path);

    /// <summary>Reads a file and makes something of it; null when there is none.</summary>
    /// <remarks>A file that cannot be read is set aside for whoever can, and its backup takes its place.</remarks>
    public static T? Read<T>(string name, Func<byte[], T> parse) where T : class
    {
        if (ReadOne(name, parse) is { } present) return present;
        if (ReadOne(BackupOf(name), parse) is not { } former) return null;
        Restore(name);
        return former;
    }

    /// <summary>Writes a file so that a power cut leaves either the old or the new one, never half of it.</summary>
    /// <param name="keepsBackup">Whether the version before stays beside it.</param>
    public static bool Write(string name, byte[] content, bool keepsBackup = false) => PathOf(name) is { } path && Try(name, () =>
    {
        if (untouchable.Contains(path) || (keepsBackup && untouchable.Contains(PathOf(BackupOf(name))!))) throw new IOException("the present file could be neither read nor set aside");
        Directory.CreateDirectory(Folder);
        var draft = PathOf(DraftPrefix + name)!;
        using (var file = File.Create(draft))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        if (keepsBackup && File.Exists(path)) File.Replace(draft, path, PathOf(BackupOf(name)));
        else File.Move(draft, path, overwrite: true);
    });

    /// <summary>Gives a file another name, in place of whatever had it.</summary>
    public static bool Move(string name, string to) =>
        PathOf(name) is { } from && PathOf(to) is { } target && Try(name, () => File.Move(from, target, overwrite: true));

    /// <summary>Keeps a copy under a name that no file had before: "Old1_" and the file's own.</summary>
    public static bool KeepCopy(string name, string reason) => Copy(name, FreeName(name, reason));

    /// <summary>Deletes a file with its backup, or it would come back.</summary>
    public static bool Delete(string name) => PathOf(name) is { } path && Try(name, () =>
    {
        if (!Directory.Exists(Folder)) return;
        File.Delete(PathOf(BackupOf(name))!);
        File.Delete(path);
    });

    private static string BackupOf(string name) => BackupPrefix + name;

    /// <summary>Brings back a file that is gone. Its backup stays, until there is a newer one.</summary>
    private static void Restore(string name)
    {
        if (Exists(name)) return;
        Log.Warning($"File restored from backup: {PathOf(BackupOf(name))}");
        if (Copy(BackupOf(name), DraftPrefix + name)) Move(DraftPrefix + name, name);
    }

    private static T? ReadOne<T>(string name, Func<byte[], T> parse) where T : class
    {
        // One that is not there has an age, too: somebody else may write it meanwhile.
        if (IsReadOnly && PathOf(name) is { } path) agesWhenRead[path] = File.GetLastWriteTimeUtc(path);
        if (!Exists(name)) return null;
        try
        {
            var file = new FileInfo(PathOf(name)!);
            if (file.Length > LargestFile) throw new IOException($"{file.Length} bytes are too many");
            return parse(File.ReadAllBytes(file.FullName));
        }
        catch (Exception error)
        {
            Log.Error($"{name}: cannot be read ({error.Message})");
            if (!Move(name, FreeName(name, "Broken"))) untouchable.Add(PathOf(name)!);
            return null;
        }
    }

    private static bool Copy(string name, string to) =>
        PathOf(name) is { } from && PathOf(to) is { } target && Try(name, () => File.Copy(from, target, overwrite: true));

    private static string FreeName(string name, string reason)
    {
        var number = 1;
        while (Exists($"{reason}{number}_{name}")) number++;
        return $"{reason}{number}_{name}";
    }

    private static bool Try(string name, Action work)
    {
        if (IsReadOnly) Claim();
        if (IsReadOnly)
        {
            Log.Warning($"{name}: not changed, since another window plays with these files");
            return false;
        }
        try
        {
            work();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{name}: {error.Message}");
            return false;
        }
    }

    /// <summary>Null for names that are no plain file name: none may lead out of the folder.</summary>
    private static string? PathOf(string name)
    {
        var isPlain = name is [not '.', ..] && name.All(letter => char.IsLetterOrDigit(letter) || " ._-".Contains(letter));
        if (!isPlain) Log.Error($"\"{name}\" is no name for a file");
        return isPlain ? Path.Combine(Folder, name) : null;
    }
}
