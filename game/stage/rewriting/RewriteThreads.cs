namespace Zyrel;

/// <summary>When time stands still, one sees the threads that everybody hangs on.</summary>
public sealed class RewriteThreads : Component
{
    /// <summary>The mark over somebody hangs so far above the hat, or the horns.</summary>
    private const float MarkHeight = 0.22f;

    private readonly List<Rectangle> threads = [];
    private readonly List<Character> people = [];
    private readonly Dictionary<Character, AttachPoint?> marks = [];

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
            if (!marks.TryGetValue(person, out var mark)) marks[person] = mark = AttachPoint.FindAttachPointInChildren(person.Object, AttachPoint.AttachPointType.Hotspot, 0);
            var hat = AttachPoint.WorldToCanvasPoint((mark?.Transform ?? person.Transform).Position - new Vector3(0, MarkHeight, 0), canvas.ReferenceSize);
            var thread = threads[count++];
            thread.Object.Active = true;
            thread.Anchored = hat;
            thread.Size = thread.Size with { Y = Math.Max(0, Screen.Height / canvas.Scale - hat.Y) };
        }
        for (; count < threads.Count; count++) threads[count].Object.Active = false;
    }
}
