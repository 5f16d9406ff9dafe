using System.Globalization;

namespace Zyrel.Play;

/// <summary>How a player goes on in talks and screens, and from hour to hour, each time with the device in hand.</summary>
internal sealed partial class Actor
{
    /// <summary>Where people click to go on.</summary>
    private static Vector2 Anywhere => new Vector2(0.5f, 0.62f) * Screen.Size;

    /// <summary>Waits for the answers of a conversation and picks one, counted from 1.</summary>
    private string? Choose(string number)
    {
        var place = int.Parse(number, CultureInfo.InvariantCulture) - 1;
        if (!Until(() => Answers().Count > place, UsualLimit)) return $"there is no answer {number}; {Condition.WhatCanBeRead()}";
        var answer = Answers()[place].Object;
        if (!HasPointer) return Submit(answer.Get<Button>()!);
        Click(PlaceAtRest(answer));
        return null;

        // Those of the last question may still be on their way out.
        static List<DialogueOptionBubble> Answers() => Conversation.Current is null ? [] :
            [.. Scenes.FindAll<DialogueOptionBubble>().OrderBy(static answer => answer.Object.SiblingIndex)];
    }

    /// <summary>"confirm", "confirm 3" or "confirm until idle": goes on in a talk or prompt.</summary>
    private string? Confirm(string[] words) => Repeat(words, () =>
    {
        // Nobody sees the last letter and goes on in the same moment.
        Until(static () => !Scenes.FindAll<SpeechPaper>().Any(static paper => paper.HasJustBeenTyped), UsualLimit);
        if (HasPointer) Click(Anywhere);
        else Tap(ConfirmButton);
    });

    /// <summary>Leaves a screen by its key, by the cross in its corner, or by a click beside it.</summary>
    private void GoBack()
    {
        if (!HasPointer) Tap(hands.Device == "pad" ? "pad:B" : "Esc");
        else Click(Eyes.FindButton("Leave", "Close") is { } cross ? PlaceAtRest(cross) : new Vector2(0.05f, 0.5f) * Screen.Size);
    }

    /// <summary>Turns a page, or what is in hand, by the key for that or the button on the screen.</summary>
    private void Turn(bool back = false)
    {
        if (!HasPointer) Tap(hands.Device == "pad" ? back ? "pad:L" : "pad:R" : back ? "Q" : "E");
        else if (Eyes.FindButton(back ? ["Counterclockwise", "Turn back"] : ["Clockwise", "Turn on"]) is { } arrow) Click(PlaceAtRest(arrow));
    }

    /// <summary>From the desk or the open journal into an hour: wakes it, opens its card, and steps in, as far as that is still to be done.</summary>
    private string? Enter(string hour)
    {
        string[] way = [$"{hour}/Wake", $"{hour}/Stamp", "journal"];
        var looks = 0;
        var isBeyond = false;
        for (var end = Clock.Time + 2 * UsualLimit; Player.Current is null; RunFrames(40))
        {
            if (Clock.Time > end) return $"nobody gets into \"{hour}\"; {Condition.WhatCanBeRead()}";
            if (Scenes.FindAll<AddLayerContentStage>().FirstOrDefault() is { } card)
            {
                if (card.Stage.StageInfo?.stageSceneName == hour) GoBy("StageCard/Board/Enter");
                else GoBack();
            }
            else if (way.FirstOrDefault(static thing => Eyes.FindObject(thing) is not null) is { } next) GoBy(next);
            // The journal often turns to the right page by itself.
            else if (++looks > 5)
            {
                isBeyond |= Eyes.FindButton("Turn on") is null;
                Turn(isBeyond);
            }
        }
        return null;

        // What the journal has to say comes first.
        void GoBy(string button)
        {
            if (Use(button) is not null) Confirm([]);
        }
    }
}
