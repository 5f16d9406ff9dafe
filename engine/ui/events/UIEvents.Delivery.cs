namespace Zyrel.Engine;

public static partial class UIEvents
{
    /// <summary>The frontmost thing at a pixel that catches the pointer.</summary>
    public static SceneObject? At(Vector2 pixel)
    {
        SceneObject? found = null;
        Canvas? front = null;
        for (var i = 0; i < Canvas.Shown.Count; i++)
        {
            var canvas = Canvas.Shown[i];
            if (front is not null && !canvas.IsInFrontOf(front)) continue;
            SceneObject? here = null;
            Search(canvas.Object, pixel, Inherited.Nothing, ref here);
            if (here is not null) (found, front) = (here, canvas);
        }
        return found;
    }

    /// <summary>Tells every component of a thing that can handle it; those switched off do not react.</summary>
    internal static void Send<T>(SceneObject? thing, Pointer pointer, Action<T, Pointer> tell) where T : class
    {
        if (thing is not { ActiveInTree: true, IsGone: false }) return;
        for (var i = 0; i < thing.Components.Count; i++)
        {
            if (thing.Components[i] is not { IsActive: true } component || component is not T handler) continue;
            try
            {
                tell(handler, pointer);
            }
            catch (Exception error)
            {
                Log.Error($"{component}: {error}", component);
            }
        }
    }

    /// <summary>The nearest thing here or above that handles an event.</summary>
    internal static SceneObject? HandlerAbove<T>(SceneObject? thing) where T : class
    {
        for (; thing is not null; thing = thing.Parent)
            for (var i = 0; i < thing.Components.Count; i++)
                if (thing.Components[i] is { IsActive: true } component && component is T) return thing;
        return null;
    }

    /// <summary>Walks in the order of drawing: what comes last covers the rest.</summary>
    private static void Search(SceneObject thing, Vector2 pixel, Inherited above, ref SceneObject? found)
    {
        if (!thing.ActiveInTree || thing.IsGone) return;
        var state = above.Enter(thing);
        if (state.Visible is { } visible && !visible.Contains(pixel)) return;
        for (var i = 0; state.MeetsPointer && i < thing.Components.Count; i++)
            if (thing.Components[i] is Graphic { IsActive: true, CatchesPointer: true } graphic && graphic.Rect.Covers(pixel))
                found = thing;
        foreach (var child in thing.Children) Search(child, pixel, state, ref found);
    }
}
