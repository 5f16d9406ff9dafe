using System.Globalization;
using System.IO.Compression;

namespace Zyrel.Play;

internal sealed partial class Actor
{
    private const double UsualLimit = 20;

    /// <summary>Does one step; null when it went as written.</summary>
    private string? Do(Step step)
    {
        var words = step.Words;
        switch (step.Verb)
        {
            case "leave":
                GameLoop.Finish();
                return null;
            case "close":
                GameLoop.CloseWindow();
                RunFrame();
                return null;
            case "device":
                hands.LetGo();
                hands.Device = words[0];
                return null;
            case "wait" when words[0] != "until":
                RunFrames((int)Math.Round(Number(words[0]) / FrameTime));
                return null;
            case "wait":
                return WaitFor(step.From(1), UsualLimit);
            case "expect":
                return WaitFor(words, 0);
            case "picture":
                Screen.SavePicture(Path.Combine(pictures, words[0] + ".png"));
                return null;
            case "film":
                Film(Path.Combine(pictures, words[0] + ".zip"), Number(words[1]));
                return null;
            case "locale":
                ZyrelDataManager.Instance.SetLocaleKey(words[0]);
                RunFrame();
                return null;
            case "size":
                Window.Size = ((int)Number(words[0]), (int)Number(words[1]));
                RunFrame();
                return null;
            case "seed":
                Chance.Seed((int)Number(words[0]));
                if (words is [_, "until", .. var end]) steadyLuck = ((int)Number(words[0]), Condition.Read(end, protocol));
                return null;
            case "scene":
                return OpenInTurn(words);
            case "known":
                return words.Select(Past.Note).FirstOrDefault(static trouble => trouble is not null);
            case "remember":
                Usage.Remember();
                return null;
            case "take":
                return TakeInHand(words[0]);
            case "fumble":
                return Fumble(step);
            case "use":
                return Use(words[0]);
            case "enter":
                return Enter(words[0]);
            case "choose":
                return Choose(words[0]);
            case "confirm":
                return Confirm(words);
            case "back":
                return Repeat(words, GoBack);
            case "turn":
                return words is ["back", .. var rest] ? Repeat(rest, () => Turn(back: true)) : Repeat(words, () => Turn());
            case "press":
                return Press(words);
            case "hold":
                return Hold(words);
            case "stick":
                hands.PushStick(new((float)Number(words[0]), (float)Number(words[1])));
                return null;
            case "move":
                return At(words[0], place => hands.Mouse = place);
            case "click":
                return At(words[0], Click);
            case "touch":
                return At(words[0], Tap);
            case "drag":
                return At(words[0], from => At(words[2], to => Drag(from, to, holdsOn: words[1] == "over")));
            case "let":
                LetGo();
                return null;
            case "scroll":
                hands.Scroll((float)Number(words[0]));
                RunFrame();
                return null;
            default:
                return $"nobody knows how to \"{step.Verb}\"";
        }
    }

    private string? WaitFor(string[] words, double limit)
    {
        var condition = Condition.Read(words, protocol);
        return Until(condition.IsSo, limit) ? null : $"not so; {condition.Instead()}";
    }

    /// <summary>Keeps what is seen in the next seconds as a clip for the content folder.</summary>
    private void Film(string file, double seconds)
    {
        const int rate = 12;
        File.Delete(file);
        using var film = ZipFile.Open(file, ZipArchiveMode.Create);
        for (var i = 0; i < seconds * rate; i++)
        {
            using (var still = film.CreateEntry($"{i:000}.webp", CompressionLevel.NoCompression).Open()) Screen.SaveStill(still);
            RunFrames((int)Math.Round(1 / FrameTime / rate));
        }
    }

    /// <summary>"scene stage-1-1", or "scene gallery stage-1-1 100" to go to and fro a hundred times.</summary>
    private string? OpenInTurn(string[] words)
    {
        var scenes = words;
        if (int.TryParse(words[^1], out var times)) scenes = words[..^1];
        for (var i = 0; i < Math.Max(1, times); i++)
            foreach (var scene in scenes)
            {
                ZyrelDataManager.Instance.LoadSceneByName(scene);
                if (!Until(static () => !Scenes.IsLoading, UsualLimit)) return $"{scene} does not open";
            }
        return null;
    }

    /// <summary>"press Space", "press Tab 3", or "press Space until text "Korrin"".</summary>
    private string? Press(string[] words) => Repeat(words[1..], () => Tap(words[0]));

    /// <summary>Does something once, some times, "20 in 5" seconds, or until something is so.</summary>
    private string? Repeat(string[] words, Action act)
    {
        if (words is ["until", .. var rest])
        {
            var condition = Condition.Read(rest, protocol);
            for (var end = Clock.Time + 300 * Patience; Clock.Time < end; act())
                if (Until(condition.IsSo, Patience)) return null;
            return $"not so after trying for long; {condition.Instead()}";
        }
        var count = words.Length > 0 ? Number(words[0]) : 1;
        var pace = words is [_, "in", var seconds] ? Number(seconds) / count : 0;
        for (var due = Clock.RealTime + pace; count > 0; count--, due += pace)
        {
            act();
            while (Clock.RealTime < due) RunFrame();
        }
        return null;
    }

    /// <summary>"hold D 1.2", "hold D until near "hook"", "hold confirm 2" for whoever is in a hurry, or "hold "hook" 4" to hold down a thing.</summary>
    private string? Hold(string[] words)
    {
        var hotspot = Eyes.FindObject(words[0])?.Get<Hotspot>();
        var marker = Scenes.FindAll<HotspotSensorUI>().FirstOrDefault(marker => marker.ID == hotspot?.Object.Id);
        // The mouse points at the marker, a finger at the thing itself.
        var thing = hotspot is null || !HasPointer ? null
            : hands.Device == "mouse" && marker?.HasAnyIndicatorVisible() == true ? PlaceAtRest(marker.Object) : Eyes.FindPointOn(hotspot);
        if (words[0] == "confirm" && HasPointer) thing = Anywhere;
        else if (words[0] == "confirm") words[0] = ConfirmButton;
        if (hotspot is not null && !HasPointer)
        {
            if (marker is null || !Select(marker.Object)) return $"\"{words[0]}\" cannot be selected";
            words[0] = ConfirmButton;
        }
        Press(true);
        string? trouble = null;
        if (words[1] == "until") trouble = WaitFor(words[2..], UsualLimit);
        else RunFrames((int)Math.Round(Number(words[1]) / FrameTime));
        Press(false);
        RunFrame();
        return trouble;

        void Press(bool isHeld)
        {
            if (thing is { } place) PressAt(place, isHeld);
            else foreach (var key in words[0].Split('+')) hands.Hold(key, isHeld);
        }
    }

    private static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
