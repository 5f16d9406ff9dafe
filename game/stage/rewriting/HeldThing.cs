namespace Zyrel;

/// <summary>What the player holds down keeps its colours while all else gets dark, and a ring closes round it.</summary>
public sealed class HeldThing : Component
{
    private readonly List<SceneObject> sheets = [];
    private ZyrelCanvasGroupTweener? light;

    public RewriteRing ring;

    /// <summary>Shows one sheet of the thing.</summary>
    public Template sheetTemplate;

    /// <summary>Not any more while its light goes out.</summary>
    [Runtime] public bool IsHeld { get; private set; }

    public void Show(Hotspot thing, float fadeTime)
    {
        foreach (var old in sheets) old.Destroy();
        sheets.Clear();
        var canvas = Object.GetAbove<Canvas>()!.Root.ReferenceSize;
        Object.Rect!.Anchored = AttachPoint.WorldToCanvasPoint(thing.Middle, canvas);
        // What is painted on the wall cannot be taken out of it.
        foreach (var sheet in thing.Painted is null ? thing.Object.GetAllBelow<Sheet>() : [])
            if (sheet.Corners is var (low, high)) Lift(sheet.Sprite!, AttachPoint.WorldToCanvasPoint(low, canvas), AttachPoint.WorldToCanvasPoint(high, canvas));
        ring.Object.MoveToFront();
        Object.Active = IsHeld = true;
        (light ??= new(Object, this)).AnimateAlphaFade(fadeTime, fadeIn: true);
    }

    /// <summary>Its light goes as the dark does.</summary>
    public void LetGo(float fadeTime)
    {
        IsHeld = false;
        if (IsActive) light!.AnimateAlphaFadeTo(fadeTime, 0, () => Object.Active = false);
        else Object.Active = false;
    }

    private void Lift(Sprite picture, Vector2 low, Vector2 high)
    {
        var copy = sheetTemplate.Make<Image>(Object);
        copy.Sprite = picture;
        (copy.Rect.Anchored, copy.Rect.Size) = ((low + high) / 2 - Object.Rect!.Anchored, high - low);
        sheets.Add(copy.Object);
    }
}
