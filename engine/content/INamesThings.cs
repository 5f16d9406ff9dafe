namespace Zyrel.Engine;

/// <summary>Something written in a content file that names things by numbers and words which only the game can look up.</summary>
public interface INamesThings
{
    /// <summary>What it names although it does not exist, "there is no flag 99"; null when all is there.</summary>
    /// <param name="file">Where it is written, "scenes/pier.json".</param>
    string? FindFault(string file);
}
