namespace Zyrel.Play;

/// <summary>The eyes of the player: what can be seen on the screen, and where.</summary>
internal static class Eyes
{
    /// <summary>The object with this path of names, or, if there is none, the one that shows these words.</summary>
    public static SceneObject? Find(string name) => FindObject(name) ?? FindWords(name)?.Object;

    /// <summary>A path may begin anywhere: "Pause" finds "Hud/Pause".</summary>
    public static SceneObject? FindObject(string path)
    {
        if (Scenes.Find(path) is { } exact) return exact;
        var ending = "/" + path;
        return AllObjects().FirstOrDefault(thing => thing.Name == path || thing.Path.EndsWith(ending));
    }

    /// <summary>The topmost button with one of these names, which lists of actions may bear as well.</summary>
    public static SceneObject? FindButton(params string[] names) =>
        AllObjects().LastOrDefault(thing => names.Contains(thing.Name) && thing.Get<Selectable>() is not null);

    public static Text? FindWords(string words) =>
        AllObjects().SelectMany(thing => thing.Components).OfType<Text>()
            .FirstOrDefault(text => text.Shown.Contains(words) && CanBeRead(text));

    /// <summary>All that stands on the screen to be read, for telling what was there instead.</summary>
    public static IEnumerable<string> AllWords() =>
        AllObjects().SelectMany(thing => thing.Components).OfType<Text>().Where(CanBeRead).Select(text => text.Shown);

    /// <summary>The pixel in the middle of a thing.</summary>
    public static Vector2 PlaceOf(SceneObject thing)
    {
        if (thing.Rect is { } rect) return rect.ScreenArea.Center;
        return OnScreen(thing.Get<Hotspot>()?.Middle ?? thing.Transform.Position);
    }

    /// <summary>A pixel that shows a thing and neither a screen, a wall nor somebody before it; null when it is out of sight.</summary>
    public static Vector2? FindPointOn(Hotspot hotspot)
    {
        foreach (var offset in (ReadOnlySpan<Vector2>)[default, new(0, 0.3f), new(0.3f, 0), new(-0.3f, 0), new(0, -0.3f), new(0, 0.6f)])
        {
            var pixel = OnScreen(hotspot.Middle + new Vector3(offset, 0));
            if (new Area(Vector2.Zero, Screen.Size).Contains(pixel) && UIEvents.At(pixel) is null
                && Space.Hit(Camera.Main!.View.ToRay(pixel), takes: Hotspot.CanBeHit)?.Collider.Object == hotspot.Object) return pixel;
        }
        return null;
    }

    private static Vector2 OnScreen(Vector3 place) => Camera.Main?.View.ToScreen(place) is { } pixel ? new(pixel.X, pixel.Y) : default;

    private static bool CanBeRead(Text text)
    {
        if (!text.IsActive || text.Color.A < 0.05f || text.Shown.Length == 0) return false;
        var alpha = 1f;
        for (var place = text.Object; place is not null; place = place.Parent)
            if (place.Get<CanvasGroup>() is { IsActive: true } group) alpha *= group.Alpha;
        var area = text.Rect.ScreenArea;
        return alpha > 0.05f && !area.Intersect(new(Vector2.Zero, Screen.Size)).IsEmpty;
    }

    private static IEnumerable<SceneObject> AllObjects()
    {
        foreach (var scene in Scenes.Open.Append(Scenes.Lasting).ToList())
            foreach (var root in scene.Roots)
                foreach (var thing in WithAllBelow(root)) yield return thing;
    }

    private static IEnumerable<SceneObject> WithAllBelow(SceneObject thing)
    {
        if (!thing.ActiveInTree) yield break;
        yield return thing;
        foreach (var child in thing.Children)
            foreach (var below in WithAllBelow(child)) yield return below;
    }
}
