namespace Zyrel;

/// <summary>A list of the console. Each row says how something stands and changes it; what it is about is told while the mouse is there.</summary>
public sealed class ZyrelDevList : Component
{
    private readonly List<Row> rows = [];

    public SceneObject content;
    public Template rowTemplate;

    /// <summary>Lets one row be on at a time.</summary>
    public ToggleGroup? group;
    public Text tipLabel;

    private sealed record Row(HoverableToggle Toggle, Text Label, Func<string> Words, Func<bool> IsOn);

    public void Add(Func<string> words, Func<bool> isOn, Action<bool> onChange, string tip)
    {
        var toggle = rowTemplate.Make<HoverableToggle>(content);
        toggle.Object.Name = words();
        toggle.Group = group;
        toggle.OnChange.Add(isOn =>
        {
            // The row that gives way to another one has nothing to say.
            if (isOn || group is null) onChange(isOn);
        });
        toggle.SetHoverDelegate((_, isIn) => tipLabel.Words = isIn ? tip : "");
        rows.Add(new(toggle, toggle.Object.GetBelow<Text>(withInactive: true)!, words, isOn));
        Refresh(rows[^1]);
    }

    public void Clear()
    {
        foreach (var row in rows) row.Toggle.Object.Destroy();
        rows.Clear();
        tipLabel.Words = "";
    }

    public void Refresh() => rows.ForEach(Refresh);

    private static void Refresh(Row row)
    {
        row.Toggle.SetWithoutNotify(row.IsOn());
        row.Label.Words = row.Words();
    }
}
