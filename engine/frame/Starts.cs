namespace Zyrel.Engine;

/// <summary>Components that are awake and still wait for their start.</summary>
internal static class Starts
{
    private static readonly List<Component> due = [];

    public static void Add(Component component) => due.Add(component);

    public static void Run()
    {
        // A start may wake others, whose starts follow in the same go.
        for (var i = 0; i < due.Count; i++) due[i].RunStart();
        due.Clear();
    }
}
