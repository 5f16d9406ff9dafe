namespace Zyrel.Play;

internal sealed partial class Actor
{
    /// <summary>Now and then somebody calmer takes over, and should get on by confirming and going back. Nothing takes longer than the last talk with the credits.</summary>
    private const double BetweenHelp = 45, LongestHelp = 100;

    /// <summary>"fumble 3600 seed=3 device=touch": random input for so many seconds of game time, with one device or all.</summary>
    private string? Fumble(Step step)
    {
        var fumbler = new Fumbler(hands, int.Parse(step.Option("seed") ?? "1", System.Globalization.CultureInfo.InvariantCulture), step.Option("device"));
        var end = Clock.RealTime + Number(step.Words[0]);
        var nextHelp = Clock.RealTime + BetweenHelp;
        while (Clock.RealTime < end)
        {
            for (var frames = fumbler.Next(); frames > 0; frames--) RunFrame();
            // Hands off for a moment, or no finger is ever lifted and no key pressed anew.
            hands.LetGo();
            RunFrame();
            if (Clock.RealTime > nextHelp)
            {
                if (!GetsOnCalmly(step.Option("device") ?? "keys")) return $"nobody gets on after {Clock.RealTime:0} seconds; {Condition.WhatCanBeRead()}";
                nextHelp = Clock.RealTime + BetweenHelp;
            }
            if (protocol.TakeError() is { } error) return $"after {Clock.RealTime:0} seconds {error}";
        }
        return null;
    }

    /// <summary>Confirms a few times, then goes back a few times, in ever longer runs until there is something to do.</summary>
    private bool GetsOnCalmly(string device)
    {
        hands.Device = device;
        var start = Clock.RealTime;
        for (var presses = 0; !CanAct(); presses++)
        {
            if (Clock.RealTime - start > LongestHelp) return false;
            if ((int)Math.Sqrt(presses) % 2 > 0) GoBack();
            // Some questions have to be answered by a button, and the past has one to leave it by.
            else if (HasPointer && Eyes.FindButton("Yes", "Desk", "Toggle", "Home") is { } answer) Click(PlaceAtRest(answer));
            // With keys, a question that costs something begins at "No".
            else if (Eyes.FindButton("Yes") is not null) Use("Yes");
            else Confirm([]);
            RunFrames(15);
        }
        return true;
    }

    /// <summary>A desk whose screen stays blocked is as stuck as a talk that never ends.</summary>
    private static bool CanAct() =>
        !Scenes.IsLoading && !UINavigator.IsUIBlocked() && ZyrelUINaviHandler.Instance is { IsBlocked: false, HasCanvasBlackout: false }
        && (StateHandler.InGameplay && StateHandler.PlayerIsOn || Conversation.Current is not null);
}
