namespace Zyrel.Engine;

public sealed partial class SceneObject
{
    private readonly List<Component> components = [];

    public IReadOnlyList<Component> Components => components;

    /// <summary>Adds a component; <paramref name="configure"/> sets its members before it wakes.</summary>
    public T Add<T>(Action<T>? configure = null) where T : Component, new()
    {
        var component = new T();
        Join(component);
        configure?.Invoke(component);
        Settle(component);
        return component;
    }

    /// <summary>Adds a component made elsewhere, its members already set.</summary>
    public void Add(Component component)
    {
        Join(component);
        Settle(component);
    }

    /// <summary>The first component of a type on this object.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T wanted && !component.IsGone) return wanted;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first component of a type here or below, in the order of the tree.</summary>
    public T? GetBelow<T>(bool withInactive = false) where T : class
    {
        if (!withInactive && !ActiveInTree && Scene is not null) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in Children)
            if ((withInactive || child.active) && child.GetBelow<T>(withInactive) is { } found) return found;
        return null;
    }

    /// <summary>All components of a type here and below, in the order of the tree.</summary>
    public List<T> GetAllBelow<T>(bool withInactive = false) where T : class
    {
        var found = new List<T>();
        if (withInactive || ActiveInTree || Scene is null) Collect(found, withInactive);
        return found;
    }

    /// <summary>The nearest component of a type here or above.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var place = this; place is not null; place = place.Parent)
            if (place.Get<T>() is { } found) return found;
        return null;
    }

    internal void Remove(Component component) => components.Remove(component);

    private void Collect<T>(List<T> found, bool withInactive) where T : class
    {
        foreach (var component in components)
            if (component is T wanted && !component.IsGone) found.Add(wanted);
        foreach (var child in Children)
            if (withInactive || child.active) child.Collect(found, withInactive);
    }

    private void Join(Component component)
    {
        component.Object = this;
        components.Add(component);
        if (IsGone) component.MarkGone();
    }

    private void Settle(Component component)
    {
        if (IsGone) return;
        Scene?.Index.Add(component);
        if (!ActiveInTree) return;
        component.Wake();
        component.RefreshEnabled();
    }
}
