namespace Zyrel;

/// <summary>Plays scenes that are written while the game runs.</summary>
public static partial class ZyrelRuntimeTranscript
{
    public static void RunActionListWithTranscript(string transcript) => Log.Info($"Nobody plays this yet: {transcript}");
}
