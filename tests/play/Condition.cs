namespace Zyrel.Play;

/// <summary>Something that a script waits for or expects, and what to say when it is not so.</summary>
internal sealed record Condition(Func<bool> IsSo, Func<string> Instead)
{
    /// <summary>Standing before a thing that cannot be used means being this close to it sideways.</summary>
    private const float Near = 0.7f;

    /// <summary>A screen that stands still allocates nothing for this many frames.</summary>
    private const int CleanFrames = 120;

    public static Condition Read(string[] words, Protocol protocol) => words switch
    {
        ["no", .. var rest] => Not(Read(rest, protocol)),
        ["text", var text] => new(() => Eyes.FindWords(text) is not null, WhatCanBeRead),
        ["object", var path] => new(() => Eyes.FindObject(path) is not null, () => $"there is no object \"{path}\""),
        ["log", var pattern] => new(() => protocol.Has(pattern), () => "the log does not say so"),
        ["near", var name] => new(() => IsNear(name), () => $"the player stands at {Player.Current?.Transform.Position}"),
        ["garbage"] => new(() => Usage.CleanFrames < CleanFrames, () => $"a frame has allocated {Usage.LastGarbage} bytes"),
        ["growth"] => new(() => Usage.HasGrown, () => Usage.Kept),
        ["over"] => new(() => GameLoop.IsEnding, () => "the game goes on"),
        ["idle"] => new(IsIdle, () => $"the game is in state {StateHandler.State}"),
        _ => throw new FormatException($"nobody can tell whether \"{string.Join(' ', words)}\" is so"),
    };

    private static Condition Not(Condition other) => new(() => !other.IsSo(), () => $"it is so all the same; {other.Instead()}");

    public static string WhatCanBeRead() => $"to be read is {string.Join(" / ", Eyes.AllWords())}";

    private static bool IsNear(string name) =>
        Player.Current is { } player && Eyes.FindObject(name) is { } thing
        && (thing.Get<Hotspot>() is { } hotspot
            ? Hotspot.Active == hotspot
            : MathF.Abs(player.Transform.Position.X - thing.Transform.Position.X) < Near);

    /// <summary>Nothing loads, talks, asks or moves by script, and the player may act.</summary>
    private static bool IsIdle() =>
        !Scenes.IsLoading && StateHandler.InGameplay && StateHandler.InteractionIsOn
        && ZyrelUINaviHandler.Instance.ActiveGroup is not { priority: >= ZyrelUINaviGroup.Priority_Prompt }
        && Player.Current is null or { IsMovingAlongPath: false };
}
