namespace Zyrel;

/// <summary>One or two facts that together give new ones.</summary>
public sealed class ReasonStep
{
    [Id] public int id;
    public string comment = "";
    public string successResponse = "";
    public bool isEndOfReason;
    public ReasonEventIsotope[] inputs = [];
    public ReasonRefEventInfo[] outputs = [];
    public ReasonStepHint hint = new();

    public bool CheckInputsAvailable(bool checkActive) =>
        Array.TrueForAll(inputs, input => checkActive ? input.CheckEventActive(checkUsed: true) : input.CheckEventAvailable());

    public bool IsTheoreticallyAvailable() => Array.TrueForAll(inputs, input => input.CheckTheoreticallyAvailable());
    public bool ContainsInput(ReasonRefEventInfo ev) => Array.Exists(inputs, input => input.Match(ev));

    /// <summary>Whether each fact finds a slot of its own; empty ones are passed over.</summary>
    public bool MatchInputs(IEnumerable<ReasonRefEventInfo> evs, bool fullMatch)
    {
        var given = evs.Where(ev => !ev.IsNull).ToList();
        var matched = GetInputMatchCount(given);
        return matched > 0 && matched == given.Count && (!fullMatch || matched == inputs.Length);
    }

    /// <summary>How many facts find a slot before the first one that does not.</summary>
    public int GetInputMatchCount(IEnumerable<ReasonRefEventInfo> evs)
    {
        var open = inputs.ToList();
        foreach (var ev in evs)
        {
            var place = ev.IsNull ? -1 : open.FindIndex(input => input.Match(ev));
            if (place < 0) break;
            open.RemoveAt(place);
        }
        return inputs.Length - open.Count;
    }

    public void GenerateOutputs()
    {
        foreach (var output in outputs) ZData.Save.reasonSave.SetInferenceEvent(output);
    }

    public void Dev_RemoveOutputs()
    {
        foreach (var output in outputs) ZData.Save.reasonSave.Dev_RemoveInferenceEvent(output);
    }
}

public sealed class ReasonStepHint
{
    public string info = "";
}

/// <summary>Facts that do equally well as an answer.</summary>
public struct ReasonEventIsotope
{
    public ReasonRefEventInfo[]? isotopes;

    /// <summary>Reads one fact or several, "1-1:1 | 1-1:8", from a content file; null for anything else.</summary>
    public static ReasonEventIsotope? Parse(string text)
    {
        var facts = Array.ConvertAll(text.Split('|', StringSplitOptions.TrimEntries), ReasonRefEventInfo.Parse);
        return Array.Exists(facts, fact => fact is null) ? null : new() { isotopes = [.. facts.Select(fact => fact!.Value)] };
    }

    public static ReasonEventIsotope Null => default;
    public readonly bool IsNull => isotopes is not { Length: > 0 };

    public readonly IEnumerable<ReasonRefEventInfo> EnumerateIsotopes() => isotopes ?? [];
    public readonly bool Match(ReasonRefEventInfo ev) => EnumerateIsotopes().Contains(ev);
    public readonly bool CheckEventAvailable() => EnumerateIsotopes().Any(IsUnused);
    public readonly bool CheckEventActive(bool checkUsed) =>
        EnumerateIsotopes().Any(ev => (!checkUsed || IsUnused(ev)) && ev.CheckEventActive(checkActiveOption: false));

    /// <summary>Whether one of them can still be had without reasoning first.</summary>
    public readonly bool CheckTheoreticallyAvailable() =>
        EnumerateIsotopes().Any(ev => IsUnused(ev) && (!ev.IsInference || ev.InferenceEventActive));

    private static bool IsUnused(ReasonRefEventInfo ev) => !ZData.Save.reasonSave.IsEventUsed(ev);
}
