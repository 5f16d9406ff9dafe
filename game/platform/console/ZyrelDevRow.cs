namespace Zyrel;

/// <summary>A row in a list of the console: a toggle that says how something stands.</summary>
public abstract class ZyrelDevRow<TRow> where TRow : ZyrelDevRow<TRow>
{
    private readonly Text label;
    private Action<TRow?>? onHover;

    protected ZyrelDevRow(HoverableToggle button)
    {
        this.button = button;
        label = button.Object.GetBelow<Text>(withInactive: true)!;
        button.SetHoverDelegate((_, isIn) => onHover?.Invoke(isIn ? (TRow)this : null));
    }

    public HoverableToggle button { get; }

    /// <summary>Says how the thing stands now.</summary>
    public abstract void Refresh();

    /// <param name="callback">Gets the row under the mouse, and null when the mouse leaves it.</param>
    public void SetHoverDelegate(Action<TRow?> callback) => onHover = callback;
    public void Destroy() => button.Object.Destroy();

    protected void SetLabel(string words) => button.Object.Name = label.Words = words;
}
