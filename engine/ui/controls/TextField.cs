namespace Zyrel.Engine;

/// <summary>A line, or a page, that the player writes on.</summary>
/// <remarks>Text, marks and caret fill a page, which moves within a clipped window so that the caret stays in sight.</remarks>
public sealed partial class TextField : Selectable, IPointerDrag, ISubmit
{
    public Rectangle Page;
    public Text Text;

    /// <summary>Seen while nothing is written.</summary>
    public SceneObject? Hint;

    /// <summary>An upright stroke.</summary>
    public Graphic Caret;
    public TextMarks Marks;

    public bool IsMultiline;

    /// <summary>The most characters that fit in; 0 for any number.</summary>
    public int MaxLength = 10_000;
    public Event<string> OnChange = new();

    /// <summary>The player has pressed Enter; on a page of many lines that begins a new line instead.</summary>
    public Event<string> OnEnter = new();

    private readonly TextEditor editor = new();

    public string Value
    {
        get => editor.Words;
        set
        {
            if (editor.Words == value) return;
            SetWithoutNotify(value);
            if (Object.Scene is not null) OnChange.Invoke(Value);
        }
    }

    public bool HasFocus => UIEvents.Typing == this;

    public void SetWithoutNotify(string value)
    {
        editor.Start(value);
        if (Object.Scene is not null) ShowWords();
    }

    /// <summary>Lets the player write. All is selected at first, so that it can be replaced at once.</summary>
    [Callable]
    public void Focus()
    {
        if (HasFocus || !IsInteractable) return;
        UIEvents.Typing = this;
        editor.SelectAll();
        Select();
        ShowWords();
    }

    [Callable]
    public void Leave()
    {
        if (!HasFocus) return;
        UIEvents.Typing = null;
        Typing.End();
        composing = "";
        ShowWords();
    }

    public void OnSubmit() => Focus();

    public override void OnDeselect()
    {
        base.OnDeselect();
        Leave();
    }

    public override void OnPointerDown(Pointer pointer)
    {
        base.OnPointerDown(pointer);
        if (HasFocus) PutCaret(pointer.Position, selects: false);
        else Focus();
    }

    public void OnBeginDrag(Pointer pointer) => PutCaret(pointer.PressPosition, selects: false);
    public void OnDrag(Pointer pointer) => PutCaret(pointer.Position, selects: true);
    public void OnEndDrag(Pointer pointer) { }

    protected override void OnCreate()
    {
        // What players write is neither translated nor read for tags.
        Text.IsTranslated = Text.IsRich = false;
        Text.Wraps = IsMultiline;
        Text.Alignment = IsMultiline ? Anchor.TopLeft : Anchor.Left;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowWords();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Leave();
    }

    private void PutCaret(Vector2 place, bool selects)
    {
        if (!HasFocus || composing != "") return;
        editor.MoveTo(Text.IndexAt(Text.Rect.FromScreen(place)), selects);
        ShowWords();
    }
}
