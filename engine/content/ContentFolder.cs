namespace Zyrel.Engine;

/// <summary>The folder with everything that the game shows, says and plays.</summary>
public static class ContentFolder
{
    /// <summary>The nearest folder "content" above the program, unless set.</summary>
    public static string Root { get; set; } = Find();

    /// <summary>The full path of a file in the content folder, such as "art/ui/pause.svg".</summary>
    /// <remarks>No name leads out of the folder: "../" does not exist here.</remarks>
    public static string PathOf(string file)
    {
        var path = Path.GetFullPath(file, Root);
        return path.StartsWith(Root + Path.DirectorySeparatorChar, StringComparison.Ordinal) ? path : Path.Combine(Root, "outside");
    }

    /// <summary>What a file is called when it is told of: its way from the content folder.</summary>
    public static string NameOf(string path) => Path.GetRelativePath(Root, path).Replace('\\', '/');

    /// <summary>Whether there is a file of this name, whatever its ending.</summary>
    public static bool Has(string name)
    {
        var path = PathOf(name);
        var folder = Path.GetDirectoryName(path)!;
        // Without options it is the system that compares names, and Wine finds none.
        return Directory.Exists(folder) && Directory.EnumerateFiles(folder, $"{Path.GetFileName(path)}.*", new EnumerationOptions()).Any();
    }

    private static string Find()
    {
        for (var folder = AppContext.BaseDirectory; folder is not null; folder = Path.GetDirectoryName(folder))
            if (Directory.Exists(Path.Combine(folder, "content"))) return Path.Combine(folder, "content");
        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
