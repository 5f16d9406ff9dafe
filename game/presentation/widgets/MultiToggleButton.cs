namespace Zyrel;

/// <summary>One button for a row of options: each click goes on to the next one, and an arrow stands at the present one.</summary>
public sealed class MultiToggleButton
{
    private const float DimBrightness = 0.5f;

    public Button button;

    /// <summary>Where the arrow stands for each option.</summary>
    public List<Rectangle> options = [];

    /// <summary>None, or one for each option, in a colour that can be dimmed: black stays black.</summary>
    public List<Text> optionTexts = [];
    public Rectangle arrowRoot;

    private Action<int>? onToggle;

    [Runtime] public int CurrentIndex { get; private set; }

    /// <summary>Has to be called once, when the screen is made.</summary>
    public void Init()
    {
        button.OnClick.Add(ToggleNext);
        SetIndex(CurrentIndex, notifyChange: false);
    }

    public void SetOnToggle(Action<int>? callback) => onToggle = callback;

    public void SetIndex(int index, bool notifyChange)
    {
        if (options.Count == 0) return;
        CurrentIndex = LoopedIndex(index);
        arrowRoot.Anchored = options[CurrentIndex].Anchored;
        for (var i = 0; i < optionTexts.Count; i++) ZyrelTweenHelper.SetImageBrightness(optionTexts[i], i == CurrentIndex ? 1 : DimBrightness);
        if (notifyChange) NotifyCurrentIndex();
    }

    public void ToggleNext() => SetIndex(CurrentIndex + 1, notifyChange: true);
    public void TogglePrev() => SetIndex(CurrentIndex - 1, notifyChange: true);
    public void NotifyCurrentIndex() => onToggle?.Invoke(CurrentIndex);

    /// <summary>Before the first option comes the last one, and the other way round.</summary>
    public int LoopedIndex(int index) => (index % options.Count + options.Count) % options.Count;
}
