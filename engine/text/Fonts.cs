using System.Collections.Concurrent;
using SkiaSharp;

namespace Zyrel.Engine;

/// <summary>What a text's letters look like: plain for speech and panels, with feet for titles and narration.</summary>
public enum FontRole { Sans, Serif }

/// <summary>The fonts of the system, by role and language: the same character is drawn differently in each.</summary>
public static class Fonts
{
    private enum Script { Simplified, Traditional, Japanese, Korean }

    // The first family that the system has is taken.
    private static readonly Dictionary<(FontRole, Script), string[]> families = new()
    {
        [(FontRole.Sans, Script.Simplified)] = ["Noto Sans CJK SC", "Noto Sans SC", "PingFang SC", "Microsoft YaHei"],
        [(FontRole.Sans, Script.Traditional)] = ["Noto Sans CJK TC", "Noto Sans TC", "PingFang TC", "Microsoft JhengHei"],
        [(FontRole.Sans, Script.Japanese)] = ["Noto Sans CJK JP", "Noto Sans JP", "Hiragino Sans", "Yu Gothic"],
        [(FontRole.Sans, Script.Korean)] = ["Noto Sans CJK KR", "Noto Sans KR", "Apple SD Gothic Neo", "Malgun Gothic"],
        [(FontRole.Serif, Script.Simplified)] = ["Noto Serif CJK SC", "Noto Serif SC", "Songti SC", "SimSun"],
        [(FontRole.Serif, Script.Traditional)] = ["Noto Serif CJK TC", "Noto Serif TC", "Songti TC", "PMingLiU", "Microsoft JhengHei"],
        [(FontRole.Serif, Script.Japanese)] = ["Noto Serif CJK JP", "Noto Serif JP", "Hiragino Mincho ProN", "Yu Mincho", "Yu Gothic"],
        [(FontRole.Serif, Script.Korean)] = ["Noto Serif CJK KR", "Noto Serif KR", "AppleMyungjo", Face.LatinSerif],
    };

    private static readonly ConcurrentDictionary<(FontRole, Script), Font> open = new();
    private static readonly ConcurrentDictionary<string, Font> chosen = new();
    private static string language = "en-us";
    private static Script script;

    /// <summary>The language that the game speaks, such as "zh-cn", "zh-Hant" or "ja-jp". Changing it redraws all texts.</summary>
    public static string Language
    {
        get => language;
        set
        {
            (language, script) = (value, ScriptOf(value));
            Text.RedrawAll();
        }
    }

    /// <summary>A family that all texts are set in, whatever their role; empty for the usual ones.</summary>
    public static string OnlyFamily { get; set; } = "";

    public static Font Get(FontRole role) => OnlyFamily == "" ? Get(role, script) : chosen.GetOrAdd(OnlyFamily,
        static family => new((Face.Open(family, isBold: false), Face.Open(family, isBold: true)), Open(FontRole.Sans, Script.Korean)));

    /// <summary>The font for another language than the game's, such as the names in a list of languages.</summary>
    public static Font Get(FontRole role, string language) => Get(role, ScriptOf(language));

    // Korean faces are the ones that draw quotation marks as narrow as Latin text wants them.
    private static Font Get(FontRole role, Script script) => open.GetOrAdd((role, script),
        static key => new(Open(key.Item1, key.Item2), Open(key.Item1, Script.Korean)));

    private static Script ScriptOf(string language) => language.ToLowerInvariant() switch
    {
        "zh-hant" or "zh-tw" or "zh-hk" or "zh-mo" => Script.Traditional,
        var other when other.StartsWith("ja", StringComparison.Ordinal) => Script.Japanese,
        _ => Script.Simplified,
    };

    private static (Face Regular, Face Bold) Open(FontRole role, Script script)
    {
        var names = families[(role, script)];
        var family = names.FirstOrDefault(IsInstalled);
        if (family is null && script != Script.Korean)
        {
            using var substitute = SKFontManager.Default.MatchCharacter('语');
            family = substitute?.FamilyName;
            Log.Warning(family is null
                ? $"Fonts: no font for Chinese and Japanese is installed; \"{names[0]}\" would be best"
                : $"Fonts: \"{family}\" stands in for \"{names[0]}\", which is not installed");
        }
        return (Face.Open(family, isBold: false), Face.Open(family, isBold: true));
    }

    private static bool IsInstalled(string family)
    {
        using var found = SKFontManager.Default.MatchFamily(family);
        return found?.FamilyName == family;
    }
}
