namespace Zyrel;

/// <summary>When time stands still, one sees the threads that everybody hangs on.</summary>
public sealed class RewriteThreads : Component
{
    /// <summary>Of a person, up to where the thread is tied.</summary>
    private const float HatHeight = 2.05f;

    private readonly List<Rectangle> threads = [];
    private readonly List<Character> people = [];

    public CanvasGroup group;
    public Template threadTemplate;

    protected override void OnLateUpdate()
    {
        if (group.Alpha == 0) return;
        var (canvas, count) = (Object.GetAbove<Canvas>()!.Root, 0);
        Scenes.FindAll(people, withDisabled: true);
        foreach (var person in people)
        {
            if (count == threads.Count) threads.Add(threadTemplate.Make(Object).Rect!);
            var hat = AttachPoint.WorldToCanvasPoint(person.Transform.Position + new Vector3(0, HatHeight, 0), canvas.ReferenceSize);
            var thread = threads[count++];
            thread.Object.Active = true;
            thread.Anchored = hat;
            thread.Size = thread.Size with { Y = Math.Max(0, Screen.Height / canvas.Scale - hat.Y) };
        }
        for (; count < threads.Count; count++) threads[count].Object.Active = false;
    }
}
