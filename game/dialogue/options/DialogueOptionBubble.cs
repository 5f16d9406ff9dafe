namespace Zyrel;

/// <summary>One answer.</summary>
public sealed class DialogueOptionBubble : Component
{
    private TextPaper paper;
    private UnhurriedAnswer answer;
    private Action<int>? selectOptionDelegate;
    private int optionSlot;
    private bool isInitialized;

    public Button button;
    public UITextEx optionText;

    /// <summary>Names the key that chooses it.</summary>
    public Text? numberText;

    /// <summary>Shown for answers that are something special.</summary>
    public Image? extraOptionIcon;

    public bool IsMeant => answer.IsMeant;

    public void Initialize()
    {
        if (isInitialized) return;
        isInitialized = true;
        answer = Object.Add<UnhurriedAnswer>();
        paper = Object.Add<TextPaper>(paper => (paper.text, paper.expands) = (optionText, TextRectFitter.TextRectExpandDimension.Height));
    }

    public void SetOption(int slot, string label, Action<int> select)
    {
        (optionSlot, selectOptionDelegate) = (slot, select);
        numberText?.Words = $"{slot + 1}";
        var isExtra = label.StartsWith('*');
        if (extraOptionIcon is not null) extraOptionIcon.Enabled = isExtra;
        optionText.Words = L10N.Localize(isExtra ? label[1..] : label, inScene: true);
        paper.Fit();
    }

    /// <summary>The button's click.</summary>
    [Callable]
    public void Choose() => selectOptionDelegate?.Invoke(optionSlot);
}
