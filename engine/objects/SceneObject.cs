namespace Zyrel.Engine;

/// <summary>A thing in a scene: a name, a place in the tree, and the components that make it do something.</summary>
/// <remarks>
/// An object is born when it enters a scene, itself or under its parent. Until then it is only a pattern:
/// its members can be read and set, but none of its components wakes.
/// </remarks>
public sealed partial class SceneObject : IMortal
{
    private static int lastId;
    private bool active = true;

    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        Transform = parent?.Rect is null ? new Transform(this) : new Rectangle(this);
        if (parent is not null) SetParent(parent);
    }

    /// <summary>Never used twice while the game runs, not even after the object is gone.</summary>
    public int Id { get; } = Interlocked.Increment(ref lastId);

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public string Layer { get; set; } = Layers.Default;
    public Transform Transform { get; private set; }

    /// <summary>The place on a canvas; null for things that stand in the world.</summary>
    public Rectangle? Rect => Transform as Rectangle;

    public Scene? Scene { get; private set; }
    public bool IsGone { get; private set; }

    /// <summary>The object's own switch. It is on in the game only when all its ancestors are on too.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || IsGone) return;
            active = value;
            RefreshActivity();
        }
    }

    public bool ActiveInTree { get; private set; }

    /// <summary>Where the object stands, for messages: "Room/Shelf/Mug".</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    public override string ToString() => Path;

    /// <summary>Turns the place in the world into a place on a canvas; patterns only, before anything hangs on it.</summary>
    public Rectangle UseRect()
    {
        if (Transform is Rectangle present) return present;
        var rect = new Rectangle(this);
        Transform = rect;
        return rect;
    }

    /// <summary>Ends the object and all below it. Its last callbacks come at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsGone) return;
        var wasBorn = Scene is not null;
        MarkGone();
        if (wasBorn) Endings.Add(this);
        else Detach();
    }

    /// <summary>Brings the states of this object and all below it in line with the switches above them.</summary>
    /// <remarks>Callbacks may flip switches again while this runs, so each step looks at the state as it is then.</remarks>
    private void RefreshActivity()
    {
        var now = Scene is not null && !IsGone && active && (Parent is null || Parent.ActiveInTree);
        if (ActiveInTree != now)
        {
            ActiveInTree = now;
            for (var i = 0; now && i < components.Count; i++) components[i].Wake();
            for (var i = 0; i < components.Count; i++) components[i].RefreshEnabled();
            if (!ActiveInTree)
                foreach (var component in components) component.StopAll();
        }
        for (var i = 0; i < children.Count; i++)
            if (!children[i].IsGone) children[i].RefreshActivity();
    }

    private void MarkGone()
    {
        if (IsGone) return;
        IsGone = true;
        // The youngest first, for the scene's index finds those quickly.
        for (var i = children.Count - 1; i >= 0; i--) children[i].MarkGone();
        for (var i = components.Count - 1; i >= 0; i--) components[i].MarkGone();
    }

    /// <summary>The end itself: last callbacks, children first, then the place in the tree.</summary>
    internal void End()
    {
        var siblings = Siblings;
        EndBranch();
        siblings?.Remove(this);
        Parent?.Rect?.MarkStale();
    }

    private void EndBranch()
    {
        ActiveInTree = false;
        for (var i = children.Count - 1; i >= 0; i--) children[i].EndBranch();
        for (var i = components.Count - 1; i >= 0; i--) components[i].End();
        Scene = null;
    }
}
