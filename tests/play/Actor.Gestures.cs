using System.Globalization;

namespace Zyrel.Play;

/// <summary>What hands do with keys, mouse and fingers.</summary>
internal sealed partial class Actor
{
    private void Tap(string key)
    {
        hands.Hold(key, true);
        RunFrames(3);
        hands.Hold(key, false);
        RunFrames(3);
    }

    private void Click(Vector2 place)
    {
        if (hands.Device == "touch")
        {
            Tap(place);
            return;
        }
        hands.Mouse = place;
        RunFrames(3);
        hands.HoldMouse(MouseButtons.Left, true);
        RunFrames(3);
        hands.HoldMouse(MouseButtons.Left, false);
        RunFrames(3);
    }

    private void Tap(Vector2 place)
    {
        hands.Touch(place);
        RunFrames(4);
        hands.Touch(null);
        RunFrames(3);
    }

    private void PressAt(Vector2 place, bool isHeld)
    {
        if (hands.Device == "touch")
        {
            hands.Touch(isHeld ? place : null);
            return;
        }
        hands.Mouse = place;
        RunFrames(3);
        hands.HoldMouse(MouseButtons.Left, isHeld);
    }

    /// <param name="holdsOn">Until "let go".</param>
    private void Drag(Vector2 from, Vector2 to, bool holdsOn)
    {
        const int steps = 12;
        for (var i = 0; i <= steps; i++)
        {
            var place = Vector2.Lerp(from, to, i / (float)steps);
            if (hands.Device == "touch") hands.Touch(place);
            else hands.Mouse = place;
            RunFrame();
            if (i > 0 || hands.Device == "touch") continue;
            // The press belongs to where the way begins.
            hands.HoldMouse(MouseButtons.Left, true);
            RunFrame();
        }
        if (holdsOn) RunFrames(3);
        else LetGo();
    }

    private void LetGo()
    {
        if (hands.Device == "touch") hands.Touch(null);
        else hands.HoldMouse(MouseButtons.Left, false);
        RunFrames(3);
    }

    /// <summary>Does something at a thing, or at a share of the screen such as "0.5,0.2".</summary>
    private string? At(string name, Action<Vector2> act)
    {
        if (name.Split(',') is [var x, var y] && float.TryParse(x, CultureInfo.InvariantCulture, out _))
        {
            act(new Vector2((float)Number(x), (float)Number(y)) * Screen.Size);
            return null;
        }
        if (Eyes.Find(name) is not { } thing) return $"there is no \"{name}\"; to be read is {string.Join(" / ", Eyes.AllWords())}";
        act(PlaceAtRest(thing));
        return null;
    }

    /// <summary>Nobody takes an answer that still looks pale.</summary>
    private void LetBeRead(SceneObject thing) =>
        Until(() => thing.GetAbove<UnhurriedAnswer>()?.Get<CanvasGroup>() is not { Alpha: < 1 }, UsualLimit);

    /// <summary>Nobody aims at what is still on its way.</summary>
    private Vector2 PlaceAtRest(SceneObject thing)
    {
        LetBeRead(thing);
        var place = Eyes.PlaceOf(thing);
        for (var patience = 30; patience > 0; patience--)
        {
            RunFrame();
            var last = place;
            place = Eyes.PlaceOf(thing);
            if (Vector2.Distance(last, place) <= 1) break;
        }
        return place;
    }

    private string? At(string name, Func<Vector2, string?> act)
    {
        string? trouble = null;
        return At(name, place => { trouble = act(place); }) ?? trouble;
    }
}
