namespace Zyrel.Engine;

/// <summary>What the content names although it still has to be made: the lines of content/not-yet.txt.</summary>
public static class NotYet
{
    /// <summary>Files without their endings, such as "art/ui/pause" or "scenes/stage-1-2".</summary>
    public static IEnumerable<string> All
    {
        get
        {
            var path = ContentFolder.PathOf("not-yet.txt");
            return File.Exists(path) ? File.ReadLines(path).Select(line => line.Trim()).Where(line => line is not ("" or ['#', ..])) : [];
        }
    }

    public static bool Lists(string place) => All.Contains(place);
}
