namespace Zyrel;

/// <summary>Keeps a paper as large as the text on it, whatever makes that change: other words, another language, another screen.</summary>
public sealed class TextPaper : Component
{
    private TextRectFitter fitter;
    private Vector2 margins;
    private string fittedWords = "";
    private float fittedScale;

    public Text text;

    /// <summary>What has to fit; the object itself if none is given.</summary>
    public Rectangle? paper;

    /// <summary>Where texts that are too long may go. Those that do not wrap always get wider.</summary>
    public TextRectFitter.TextRectExpandDimension expands;

    /// <summary>Narrows a text as long as it needs no further line, so that no word is left alone in the last one.</summary>
    public bool balancesLines;

    private Rectangle Paper => paper ?? Object.Rect!;

    /// <summary>Fits at once. Whoever has just set the words calls it, so that nothing is seen in the wrong size.</summary>
    public void Fit()
    {
        var words = text.Shown;
        (fittedWords, fittedScale) = (words, fitter.CanvasScaleFactor);
        if (!text.Wraps) text.Rect.Size = text.Rect.Size with { X = fitter.GetPreferredWidth(words) };
        else
        {
            var size = fitter.GetPreferredSize(words);
            text.Rect.Size = balancesLines ? size with { X = TextLayout.MeasureBalancedWidth(words, text.SettingsFor(size)) / fitter.CanvasScaleFactor } : size;
            text.Rect.Size = fitter.FitTextLayoutLineWidth();
        }
        Paper.Size = text.Rect.Size + margins;
    }

    protected override void OnCreate()
    {
        fitter = new(text, expands);
        margins = Paper.Area.Size - text.Rect.Area.Size;
    }

    protected override void OnLateUpdate()
    {
        if (fittedWords != "" && (!ReferenceEquals(fittedWords, text.Shown) && fittedWords != text.Shown || fittedScale != fitter.CanvasScaleFactor)) Fit();
    }
}
