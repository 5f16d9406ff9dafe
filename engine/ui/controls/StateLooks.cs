using System.Collections;

namespace Zyrel.Engine;

/// <summary>What changes about a control in one of its states.</summary>
public sealed class StateLook
{
    /// <summary>Picture and ink are those of the normal state when left out. What is pressed keeps those with which it was lit.</summary>
    public Sprite? Sprite;
    public Color? Ink;
    public Color Color = Color.White;

    /// <summary>Upwards, in canvas units.</summary>
    public float Lift;
    public float Scale = 1;

    /// <summary>How long the change takes.</summary>
    public float Seconds = 0.09f;
}

/// <summary>Shows the state of the control beside it on its face: picture, colour, a small move.</summary>
/// <remarks>The face is a child of the control. Lifting the control itself would pull it away from under the pointer.</remarks>
public sealed class StateLooks : Component, IStateView
{
    public Graphic Face;
    public Text? Label;

    public StateLook Normal = new();

    /// <summary>A state that is left out looks like the one before it; disabled like normal.</summary>
    public StateLook? Highlighted;
    public StateLook? Selected;
    public StateLook? Pressed;
    public StateLook? Disabled;

    private Vector2? rest;
    private Routine? gliding;

    public void Show(ControlState state, bool atOnce)
    {
        if (!IsActive && !atOnce) return;
        var (look, lit) = (LookOf(state), state == ControlState.Pressed ? Highlighted : null);
        if (Face is Image image && (look.Sprite ?? lit?.Sprite ?? Normal.Sprite) is { } sprite) image.Sprite = sprite;
        if (Label is not null && (look.Ink ?? lit?.Ink ?? Normal.Ink) is { } ink) Label.Color = ink;
        rest ??= Face.Rect.Anchored;
        gliding?.End();
        if (atOnce || !IsActive) Place(look.Lift, look.Scale, look.Color);
        else gliding = Start(Glide(look));
    }

    /// <summary>Pictures for a later state are there when it comes.</summary>
    protected override void OnCreate()
    {
        foreach (var look in Looks) look?.Sprite?.Take();
    }

    protected override void OnDestroy()
    {
        foreach (var look in Looks) look?.Sprite?.Release();
    }

    private StateLook?[] Looks => [Normal, Highlighted, Selected, Pressed, Disabled];

    private StateLook LookOf(ControlState state) => state switch
    {
        ControlState.Disabled => Disabled ?? Normal,
        ControlState.Pressed => Pressed ?? Selected ?? Highlighted ?? Normal,
        ControlState.Selected => Selected ?? Highlighted ?? Normal,
        ControlState.Highlighted => Highlighted ?? Normal,
        _ => Normal,
    };

    private IEnumerator Glide(StateLook look)
    {
        var (lift, scale, color) = (Face.Rect.Anchored.Y - rest!.Value.Y, Face.Rect.LocalScale.X, Face.Color);
        for (var time = Clock.Delta; time < look.Seconds; time += Clock.Delta)
        {
            var part = 1 - MathF.Pow(1 - time / look.Seconds, 3);
            Place(float.Lerp(lift, look.Lift, part), float.Lerp(scale, look.Scale, part), Color.Mix(color, look.Color, part));
            yield return null;
        }
        Place(look.Lift, look.Scale, look.Color);
    }

    private void Place(float lift, float scale, Color color)
    {
        Face.Rect.Anchored = rest!.Value + new Vector2(0, lift);
        Face.Rect.LocalScale = new(scale, scale, 1);
        Face.Color = color;
    }
}
