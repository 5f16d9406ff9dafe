using System.Globalization;

namespace Zyrel;

/// <summary>Reads the marks in lines that are said outside of talks: [group:2] and [remain:1.5].</summary>
public static class FrameworkCustomSpeechToken
{
    public readonly record struct SpeechProperty(int? speechGroupId, float? speechRemainTime);

    /// <summary>Has the adventure tell when a line has come to its [clear:…].</summary>
    public static void IntegrateWithFramework() => Speech.EventTokens = ["clear"];

    /// <param name="filteredString">The line without its marks, also those that say nothing here.</param>
    public static SpeechProperty ParseSpeechLineProperty(string fullString, out string filteredString)
    {
        var property = new SpeechProperty();
        filteredString = "";
        foreach (var token in DialogueLineInstructionBuilder.MakeTokensFromLine(fullString))
            if (token.IsEmptyKey) filteredString += token.value;
            else if (token.key == "group" && int.TryParse(token.value, out var group)) property = property with { speechGroupId = group };
            else if (token.key == "remain" && float.TryParse(token.value, CultureInfo.InvariantCulture, out var time))
                property = property with { speechRemainTime = time };
        return property;
    }
}
