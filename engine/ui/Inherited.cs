namespace Zyrel.Engine;

/// <summary>What an object on a canvas takes over from the groups and clips above it.</summary>
internal readonly record struct Inherited(float Alpha, float Light, bool MeetsPointer, Area? Visible)
{
    public static readonly Inherited Nothing = new(1, 1, true, null);

    /// <summary>Adds what the object itself says; this holds for it and for all below it.</summary>
    public Inherited Enter(SceneObject thing)
    {
        var state = this;
        var components = thing.Components;
        for (var i = 0; i < components.Count; i++)
            switch (components[i])
            {
                case CanvasGroup { IsActive: true, IgnoresParents: true } group:
                    state = state with { Alpha = group.Alpha, Light = group.Light, MeetsPointer = group.BlocksPointer };
                    break;
                case CanvasGroup { IsActive: true } group:
                    state = state with { Alpha = state.Alpha * group.Alpha, Light = state.Light * group.Light, MeetsPointer = state.MeetsPointer && group.BlocksPointer };
                    break;
                case Clip { IsActive: true }:
                    var area = thing.Rect!.ScreenArea;
                    state = state with { Visible = state.Visible?.Intersect(area) ?? area };
                    break;
            }
        return state;
    }
}
