namespace Zyrel;

/// <summary>Short notes one above the other. The last one is the newest, and the only bright one.</summary>
public sealed class InfoBoxStacker(Template boxTemplate, Rectangle container, float yOffset)
{
    private static readonly Color older = new(0.5f, 0.5f, 0.5f);

    private readonly List<TooltipBox> boxInstances = [];
    private float yOffset = yOffset;

    /// <summary>From one box to the next.</summary>
    public void SetYOffset(float yOffset) => this.yOffset = yOffset;

    /// <summary>Boxes that are not needed any more pop out and wait for the next texts.</summary>
    public void SetInfoText(IReadOnlyList<string>? texts)
    {
        var count = texts?.Count ?? 0;
        while (boxInstances.Count < count) boxInstances.Add(boxTemplate.Make<TooltipBox>(container.Object));
        for (var i = 0; i < boxInstances.Count; i++)
        {
            var box = boxInstances[i];
            box.SetAnchoredPosition(new(0, yOffset * i));
            if (i >= count)
            {
                if (box.Object.Active) box.AnimatedDeactivate();
                continue;
            }
            box.SetActive(true);
            box.Initialize();
            box.SetText(texts![i], animatePopup: true);
            box.Object.GetBelow<Image>(withInactive: true)!.Color = i == count - 1 ? Color.White : older;
        }
    }
}
