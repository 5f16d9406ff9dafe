using System.Reflection;

namespace Zyrel.Engine;

/// <summary>All components that take part in one step of the frame, in their order.</summary>
internal sealed class UpdateList
{
    public static readonly UpdateList Physics = new(0, "OnPhysicsStep", Component.PhysicsStep);
    public static readonly UpdateList Updates = new(1, "OnUpdate", Component.Update);
    public static readonly UpdateList Animations = new(2, "OnAnimate", Component.Animate);
    public static readonly UpdateList Cameras = new(3, "OnCamera", Component.CameraStep);
    public static readonly UpdateList LateUpdates = new(4, "OnLateUpdate", Component.LateUpdate);

    private const BindingFlags Callbacks = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public;
    private static readonly UpdateList[] all = [Physics, Updates, Animations, Cameras, LateUpdates];
    private static readonly Dictionary<Type, int> membershipOfType = [];

    private readonly int bit;
    private readonly string callbackName;
    private readonly Action<Component> callback;
    private readonly List<Entry> members = [];
    private readonly List<Component> joining = [];

    private UpdateList(int number, string callbackName, Action<Component> callback) =>
        (bit, this.callbackName, this.callback) = (1 << number, callbackName, callback);

    private readonly record struct Entry(int Order, Component Component) : IComparable<Entry>
    {
        public int CompareTo(Entry other) =>
            Order != other.Order ? Order.CompareTo(other.Order) : Component.Age.CompareTo(other.Component.Age);
    }

    /// <summary>Enters a component wherever its type has something to do.</summary>
    public static void Join(Component component)
    {
        var missing = MembershipOf(component.GetType()) & ~component.Lists;
        if (missing == 0) return;
        component.Lists |= missing;
        foreach (var list in all)
            if ((missing & list.bit) != 0) list.joining.Add(component);
    }

    /// <summary>Updates members with <paramref name="from"/> &lt;= order &lt; <paramref name="to"/>.</summary>
    public void Run(int from = int.MinValue, int to = int.MaxValue)
    {
        TakeIn();
        foreach (var (order, component) in members)
        {
            if (order < from) continue;
            if (order >= to) break;
            if (component.IsActive && component.FirstFrame <= Frame.Number) Guard.Run(component, callback);
        }
    }

    private void TakeIn()
    {
        var kept = 0;
        for (var i = 0; i < members.Count; i++)
        {
            var entry = members[i];
            if (entry.Component.IsActive) members[kept++] = entry;
            else entry.Component.Lists &= ~bit;
        }
        members.RemoveRange(kept, members.Count - kept);
        if (joining.Count == 0) return;
        foreach (var component in joining)
        {
            var entry = new Entry(UpdateOrder.Of(component.GetType()), component);
            var place = members.BinarySearch(entry);
            members.Insert(place < 0 ? ~place : place, entry);
        }
        joining.Clear();
    }

    private static int MembershipOf(Type type)
    {
        if (membershipOfType.TryGetValue(type, out var known)) return known;
        var bits = 0;
        foreach (var list in all)
            if (type.GetMethod(list.callbackName, Callbacks, [])!.DeclaringType != typeof(Component)) bits |= list.bit;
        return membershipOfType[type] = bits;
    }
}
