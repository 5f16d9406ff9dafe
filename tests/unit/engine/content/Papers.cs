namespace Zyrel.Tests;

/// <summary>A content folder of one test, written file by file.</summary>
public sealed class Papers : IDisposable
{
    private readonly string before = ContentFolder.Root;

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
