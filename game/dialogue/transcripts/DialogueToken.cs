using System.Globalization;

namespace Zyrel;

/// <summary>A value with a key, or a bare value. Talks and the marks in their lines are made of these.</summary>
public readonly record struct DialogueToken(string? key, string value)
{
    public DialogueToken(string value) : this(null, value) { }

    public bool IsEmptyKey => key is null;

    public static float GetParamFloat(string? text, float otherwise)
    {
        if (float.TryParse(text, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number)) return number;
        Log.Warning($"Invalid ParamFloat {text}");
        return otherwise;
    }
}
