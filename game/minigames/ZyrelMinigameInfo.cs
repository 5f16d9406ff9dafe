namespace Zyrel;

/// <summary>The endings of a minigame, the first that fits counts.</summary>
public sealed class ZyrelMinigameInfo
{
    public MinigameLogicType type;
    public List<MinigameRuleSet> ruleSets = [];

    /// <summary>The ending that a state has reached; null when there is none yet.</summary>
    public MinigameRuleSet? MatchRuleSet(string state)
    {
        if (state == "") return null;
        var match = MatchRuleSet(state.Split('/'));
        Log.Info($"MatchRuleSet: {match?.name}");
        return match;
    }

    public MinigameRuleSet? MatchRuleSet(IEnumerable<string> tokens) => ruleSets.Find(rules => rules.Matches(tokens));
}

public enum MinigameLogicType { Reorder, Password, Toggle }

/// <summary>One ending, and what comes of it.</summary>
public sealed class MinigameRuleSet
{
    public string name = "";

    /// <summary>Words joined by '/'; "*" stands for any.</summary>
    public string rule = "";
    public string triggerCutscene = "";
    public bool triggerCutsceneDuringBlackfade;
    public bool disableRewriteAfterCutscene;
    public bool setAllowButterflyEvent;
    public bool suppressRewriteHintOnMatch;

    public void TriggerCutscene() => ZData.RunCutscene(triggerCutscene);

    /// <summary>A rule may be longer than the state, but not the other way round.</summary>
    internal bool Matches(IEnumerable<string> tokens)
    {
        var words = rule.Split('/');
        var count = 0;
        foreach (var token in tokens)
        {
            if (count == words.Length || words[count] != "*" && words[count] != token) return false;
            count++;
        }
        return true;
    }
}
