namespace Zyrel.Texts;

internal static class WholeFile
{
    /// <summary>Writes a file beside the old one first, so that there is a whole one at any time.</summary>
    /// <param name="news">What has changed, for whoever waits.</param>
    public static void Write(string path, string news, Action<string> write)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        write($"{path}.new");
        File.Move($"{path}.new", path, overwrite: true);
        Log.Info($"{Path.GetRelativePath(".", path)}: {news}");
    }
}
