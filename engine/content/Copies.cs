namespace Zyrel.Engine;

public static class Copies
{
    /// <summary>Copies an object with all below it, and wakes the copy before returning.</summary>
    /// <remarks>What authors can set is copied; private state starts fresh, and listeners added by code stay behind.</remarks>
    /// <param name="parent">Where the copy hangs; beside the original when not given.</param>
    public static SceneObject Copy(this SceneObject original, SceneObject? parent = null) =>
        Place(Copier.Copy(original), original, parent);

    /// <summary>Copies only what can be seen: a picture of the object that does nothing.</summary>
    public static SceneObject CopyLook(this SceneObject original, SceneObject? parent = null) =>
        Place(Copier.Copy(original, static component => component.GetType().IsDefined(typeof(LookAttribute), inherit: true)), original, parent);

    private static SceneObject Place(SceneObject copy, SceneObject original, SceneObject? parent)
    {
        if ((parent ?? original.Parent) is { } place) copy.SetParent(place);
        else if (original.Scene is { } scene) copy.SetScene(scene);
        return copy;
    }
}
