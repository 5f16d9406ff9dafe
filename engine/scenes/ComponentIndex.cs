namespace Zyrel.Engine;

/// <summary>The components of a scene by type, so that finding one does not search the tree.</summary>
internal sealed class ComponentIndex
{
    private static readonly List<Component> none = [];
    private readonly Dictionary<Type, List<Component>> byType = [];

    public void Add(Component component)
    {
        for (var type = component.GetType(); type != typeof(Component); type = type!.BaseType)
        {
            if (!byType.TryGetValue(type!, out var list)) byType[type!] = list = [];
            list.Add(component);
        }
    }

    public void Remove(Component component)
    {
        for (var type = component.GetType(); type != typeof(Component); type = type!.BaseType)
            if (byType.TryGetValue(type!, out var list)) Remove(component, list);
    }

    public IReadOnlyList<Component> Of(Type type) => byType.TryGetValue(type, out var list) ? list : none;

    /// <summary>Looks from the end: most of what goes came last.</summary>
    private static void Remove(Component component, List<Component> list)
    {
        var place = list.Count - 1;
        while (place >= 0 && list[place] != component) place--;
        if (place >= 0) list.RemoveAt(place);
    }
}
