namespace Zyrel.Engine;

/// <summary>Which components come first within one step of the frame. The game fills this table at its start.</summary>
public static class UpdateOrder
{
    /// <summary>Pointer, submit and typing reach the UI here: lower numbers run before, this and higher ones after.</summary>
    public const int UIEvents = 0;
    public const int Usual = 100;

    private static readonly Dictionary<Type, int> orders = [];

    public static void Set<T>(int order) where T : Component => orders[typeof(T)] = order;

    internal static int Of(Type type)
    {
        for (var look = type; look is not null; look = look.BaseType)
            if (orders.TryGetValue(look, out var order)) return order;
        return Usual;
    }
}
