namespace Zyrel;

/// <summary>What one tab of the console shows. What a row is about is told while the mouse is there.</summary>
public abstract class ZyrelDevPanel
{
    public Rectangle panel;
    public Text tipLabel;

    /// <param name="group">Lets one row be on at a time.</param>
    protected static HoverableToggle CloneToggle(Template template, LayoutGroup layout, ToggleGroup? group = null)
    {
        var toggle = template.Make<HoverableToggle>(layout.Object);
        toggle.Group = group;
        return toggle;
    }

    protected static void DestroyAll<TRow>(List<TRow> rows) where TRow : ZyrelDevRow<TRow>
    {
        foreach (var row in rows) row.Destroy();
        rows.Clear();
    }
}
