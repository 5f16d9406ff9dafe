namespace Zyrel;

/// <summary>A slip of paper with something to do on it, as wide as its text.</summary>
public sealed class TaskNote : Component
{
    private TextPaper paper;

    public Image noteBg;
    public Text noteText;

    [Runtime] public int LocalID { get; set; }

    /// <summary>The text gets as high as the paper was, and the paper higher by what there was around the text.</summary>
    public void Initialize()
    {
        paper = Object.Add<TextPaper>(paper => (paper.text, paper.paper) = (noteText, noteBg.Rect));
        noteText.Rect.Size = noteText.Rect.Size with { Y = noteBg.Rect.Size.Y };
    }

    public void SetText(string text)
    {
        noteText.Words = text;
        paper.Fit();
    }

    /// <summary>The others make room for it, or close up, as gently as it comes or goes.</summary>
    public void Unfold(bool isComing, ZyrelVoidDelegate? onEnd = null)
    {
        var (sheet, size, space) = (Object.Rect!, Object.Rect!.Size, Object.Parent!.Get<VerticalLayout>()!.Spacing);
        Start(ZyrelTweenHelper.DelegateTweenRoutine(0.2f, time => sheet.Size = size with { Y = float.Lerp(-space, size.Y, isComing ? time : 1 - time) }));
        new ZyrelCanvasGroupTweener(Object, this).AnimateAlphaFade(0.2f, isComing, onEnd);
    }
}

/// <summary>The tasks that the player has begun, one below the other.</summary>
public sealed class TaskNoteContainer : Component
{
    private readonly List<TaskNote> taskNotes = [];

    public Template taskNoteTemplate;

    public TaskNote? GetTaskNote(int localID) => taskNotes.Find(note => note.LocalID == localID);

    public void AddTaskNote(string name, int localID)
    {
        var note = taskNoteTemplate.Make<TaskNote>(Object);
        note.Initialize();
        note.SetText(name);
        note.LocalID = localID;
        taskNotes.Add(note);
        note.Unfold(isComing: true);
    }

    public void RemoveTaskNote(int localID)
    {
        if (GetTaskNote(localID) is not { } note) return;
        taskNotes.Remove(note);
        note.Unfold(isComing: false, note.Object.Destroy);
    }
}
