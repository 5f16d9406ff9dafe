namespace Zyrel.Tests;

/// <summary>A content folder of one test, written file by file.</summary>
public sealed class Papers : IDisposable
{
    private readonly string before = ContentFolder.Root;

    /// <summary>Config is read once for all tests: in the game's own folder, not in that of the test which happens to ask first.</summary>
    static Papers()
    {
        var readAll = typeof(Config).GetMethod(nameof(Config.All))!;
        foreach (var type in new[] { typeof(InventoryItem), typeof(Startup) }.SelectMany(static owner => owner.Assembly.GetTypes()))
            if (type.IsDefined(typeof(ConfigAttribute), inherit: false)) readAll.MakeGenericMethod(type).Invoke(null, []);
    }

    public Papers() => ContentFolder.Root = Directory.CreateTempSubdirectory("zyrel-content-").FullName;

    public Papers Write(string file, string text)
    {
        var path = ContentFolder.PathOf(file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
        return this;
    }

    public void Dispose()
    {
        Directory.Delete(ContentFolder.Root, recursive: true);
        ContentFolder.Root = before;
    }
}
