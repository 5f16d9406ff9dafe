using System.Globalization;
using System.Text.RegularExpressions;

namespace Zyrel.Engine;

/// <summary>What must be so for a transition, all of it: "open, !locked, speed > 0.5".</summary>
public sealed partial class Conditions
{
    public static readonly Conditions None = new([]);

    private readonly (string Name, char Sign, float Value)[] all;

    private Conditions((string, char, float)[] all) => this.all = all;

    internal IEnumerable<string> Names => all.Select(one => one.Name);

    public static Conditions? Parse(string text)
    {
        var found = new List<(string, char, float)>();
        foreach (var part in text.Split(','))
        {
            if (Form().Match(part) is not { Success: true } match) return null;
            var name = match.Groups["name"].Value;
            if (match.Groups["sign"].Value is [var sign]) found.Add((name, sign, float.Parse(match.Groups["value"].Value, CultureInfo.InvariantCulture)));
            else found.Add((name, match.Groups["not"].Success ? '=' : '!', 0));
        }
        return new([.. found]);
    }

    internal bool Hold(Dictionary<string, float> parameters)
    {
        foreach (var (name, sign, value) in all)
        {
            var present = parameters.GetValueOrDefault(name);
            var holds = sign switch
            {
                '>' => present > value,
                '<' => present < value,
                '=' => present == value,
                _ => present != value,
            };
            if (!holds) return false;
        }
        return true;
    }

    /// <summary>Uses up the triggers among them.</summary>
    internal void Consume(StateMachine machine, Dictionary<string, float> parameters)
    {
        foreach (var (name, _, _) in all)
            if (machine.Parameters.TryGetValue(name, out var known) && known.IsTrigger) parameters[name] = 0;
    }

    [GeneratedRegex(@"^\s*(?:(?<not>!)?(?<name>\w+)|(?<name>\w+)\s*(?<sign>[<>=])\s*(?<value>-?\d+(\.\d+)?))\s*$")]
    private static partial Regex Form();
}
