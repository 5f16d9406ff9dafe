namespace Zyrel;

/// <summary>Explains the buttons of the screen that leads, to those who play with buttons.</summary>
public sealed class ButtonIconTipBar : Component
{
    public enum Pin { Bottom, Floating }

    private const float Gap = 32;

    /// <summary>On the wood of the desk and on dark screens the keys lie bare, and lower than on their strip.</summary>
    private const float BareDrop = 16;

    /// <summary>Frames for which something has to be explained, or nothing. Between two lines of a talk, or two screens, the keys would flicker.</summary>
    private const int Settling = 3;

    /// <summary>Holds the tips and is as wide as all of them.</summary>
    public Rectangle area;

    /// <summary>The strip that they lie on in a stage.</summary>
    public Image paper;

    private ButtonIconTipBarSummary summary = new();
    private readonly List<ButtonIconTip> tips = [];
    private Vector2 home;
    private int framesLeft;
    private bool wasBlurred;

    public void SetSummary(string code)
    {
        summary.SetSummary(code);
        framesLeft = Settling;
    }

    /// <summary>Takes over a summary that somebody has put together.</summary>
    public void SetSummary(ButtonIconTipBarSummary summary)
    {
        this.summary = summary;
        Refresh();
    }

    protected override void OnCreate()
    {
        home = area.Anchored;
        WhileEnabled(() => ZyrelUI.OnKeyNamesChange += Refresh, () => ZyrelUI.OnKeyNamesChange -= Refresh);
        Refresh();
    }

    protected override void OnUpdate()
    {
        // A picture may go dark, or come back, behind the same keys.
        if (wasBlurred != Foreground.IsBlurred) (wasBlurred, framesLeft) = (!wasBlurred, Settling);
        if (framesLeft > 0 && --framesLeft == 0) Refresh();
    }

    private void Refresh()
    {
        area.Object.Active = ZyrelUI.IsController && summary.ActiveCount > 0;
        if (!area.Object.Active) return;
        var width = 0f;
        var count = 0;
        // The way out is always the last one.
        foreach (var entry in summary.EnumerateActiveSummary().OrderByDescending(static entry => entry.key is "Menu" or "Cancel"))
        {
            // Codes put together from pieces end in a '/'.
            if (entry.key == "" && entry.description is null) continue;
            if (count == tips.Count) tips.Add(ZData.Config.buttonIconConfig.tipTemplate!.Make<ButtonIconTip>(area.Object));
            var tip = tips[count++];
            tip.Object.Active = true;
            tip.SetSummary(entry);
            // The first one stands at the right end.
            tip.Object.Rect!.Anchored = new(-width, 0);
            width += tip.Object.Rect.Width + Gap;
        }
        for (var i = count; i < tips.Count; i++) tips[i].Object.Active = false;
        area.Size = area.Size with { X = width - Gap };
        Place();
    }

    private void Place()
    {
        var floats = summary.alignment == Pin.Floating;
        var isBare = !floats && (Foreground.IsBlurred || UINavigator.GetPageLoaderInstance() is not null);
        paper.Enabled = !isBare;
        area.Anchor = floats ? Anchor.Bottom : Anchor.BottomRight;
        area.Anchored = !floats ? home - new Vector2(0, isBare ? BareDrop : 0) : new(Object.Rect!.Width * (summary.pinFloatPivotX - 0.5f), home.Y + summary.pinFloatYOffset);
    }
}
