namespace Zyrel;

/// <summary>A box that grows wider with the text in it, and never gets narrower than it was drawn.</summary>
public sealed class TextFitResizeBox
{
    private Text? refText;
    private TextRectFitter fitter;
    private float initTextWidth;
    private float widthOffset;

    public Rectangle box;

    public void Fit(Text text)
    {
        if (refText != text) Bind(text);
        var width = Math.Max(initTextWidth, MathF.Ceiling(fitter.GetPreferredWidth(text.Shown)));
        text.Rect.Size = text.Rect.Size with { X = width };
        box.Size = box.Size with { X = width + widthOffset };
    }

    private void Bind(Text text)
    {
        (refText, fitter, initTextWidth) = (text, new(text, TextRectFitter.TextRectExpandDimension.Width), text.Rect.Size.X);
        widthOffset = box.Size.X - initTextWidth;
    }
}
