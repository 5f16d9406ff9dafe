namespace Zyrel.Play;

internal sealed partial class Actor
{
    /// <summary>Whoever cannot do anything for so many seconds, whatever they press, is stuck.</summary>
    private const double LongestWait = 180;

    /// <summary>"fumble 3600 seed=3": random input for so many seconds of game time.</summary>
    private string? Fumble(Step step)
    {
        var fumbler = new Fumbler(hands, int.Parse(step.Option("seed") ?? "1", System.Globalization.CultureInfo.InvariantCulture));
        var end = Clock.RealTime + Number(step.Words[0]);
        var lastFree = Clock.RealTime;
        while (Clock.RealTime < end)
        {
            for (var frames = fumbler.Next(); frames > 0; frames--) RunFrame();
            // Hands off for a moment, or no finger is ever lifted and no key pressed anew.
            hands.LetGo();
            RunFrame();
            if (CanAct()) lastFree = Clock.RealTime;
            else if (Clock.RealTime - lastFree > LongestWait) return $"stuck since {lastFree:0} seconds; {Condition.WhatCanBeRead()}";
            if (protocol.TakeError() is { } error) return $"after {Clock.RealTime:0} seconds {error}";
        }
        return null;
    }

    /// <summary>A desk whose screen stays blocked is as stuck as a talk that never ends.</summary>
    private static bool CanAct() =>
        !Scenes.IsLoading && !UINavigator.IsUIBlocked() && ZyrelUINaviHandler.Instance is { IsBlocked: false, HasCanvasBlackout: false }
        && (StateHandler.InGameplay && StateHandler.PlayerIsOn || Conversation.Current is not null);
}
