namespace Zyrel.Engine;

/// <summary>What was destroyed during this frame and still waits for its last callbacks.</summary>
internal static class Endings
{
    private static readonly List<object> due = [];

    public static void Add(object thing) => due.Add(thing);

    public static void Run()
    {
        // Last callbacks may destroy more: the list grows while it is walked.
        for (var i = 0; i < due.Count; i++)
        {
            if (due[i] is SceneObject thing) thing.End();
            else if (due[i] is Component component)
            {
                component.End();
                component.Object.Remove(component);
            }
        }
        due.Clear();
    }
}
