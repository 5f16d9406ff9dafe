namespace Zyrel.Engine;

/// <summary>The folder with everything that the game shows, says and plays.</summary>
public static class ContentFolder
{
    /// <summary>The nearest folder "content" above the program, unless set.</summary>
    public static string Root { get; set; } = Find();

    /// <summary>The full path of a file in the content folder, such as "art/ui/pause.svg".</summary>
    public static string PathOf(string file) => Path.Combine(Root, file);

    private static string Find()
    {
        for (var folder = AppContext.BaseDirectory; folder is not null; folder = Path.GetDirectoryName(folder))
            if (Directory.Exists(Path.Combine(folder, "content"))) return Path.Combine(folder, "content");
        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
