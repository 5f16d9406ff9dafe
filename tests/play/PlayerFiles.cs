namespace Zyrel.Play;

/// <summary>What can happen to the player's files behind the game's back.</summary>
internal static class PlayerFiles
{
    /// <summary>Does "delete FILE", "empty FILE" or "disk full" in a folder; "disk free" makes room again.</summary>
    public static string? Do(Step step, string folder)
    {
        var file = Path.Combine(folder, step.Words[0]);
        switch (step.Verb)
        {
            case "delete" or "empty" when !File.Exists(file):
                return $"there is no such file; there are {string.Join(", ", Directory.GetFiles(folder).Select(Path.GetFileName))}";
            case "delete":
                File.Delete(file);
                return null;
            case "empty":
                File.WriteAllText(file, "");
                return null;
            default:
                foreach (var save in Directory.GetFiles(folder, "Zyrel*.sav")) FillDisk(save, step.Words[0] == "full");
                return null;
        }
    }

    /// <summary>New versions are drafted beside the file. For a device that is always full, the system has one.</summary>
    private static void FillDisk(string save, bool isFull)
    {
        var draft = Path.Combine(Path.GetDirectoryName(save)!, $"Temp_{Path.GetFileName(save)}");
        File.Delete(draft);
        if (isFull) File.CreateSymbolicLink(draft, "/dev/full");
    }
}
