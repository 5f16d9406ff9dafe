namespace Zyrel;

/// <summary>Finds out how large a box has to be for its text. It begins with the size that its author gave it.</summary>
public sealed class TextRectFitter
{
    /// <summary>Where texts that are too long may go.</summary>
    public enum TextRectExpandDimension { Width, Height }

    /// <summary>A text that is made wider breaks elsewhere: this much more keeps it from needing another line.</summary>
    private const float extraExpandGain = 40;

    private readonly Text textComponent;
    private readonly Vector2 referenceSize;
    private readonly TextRectExpandDimension rectExpand;

    public TextRectFitter(Text text, TextRectExpandDimension expand) =>
        (textComponent, referenceSize, rectExpand) = (text, text.Rect.Area.Size, expand);

    public float CanvasScaleFactor => textComponent.Canvas?.Scale ?? 1;

    /// <summary>In canvas units, as all sizes here; the texts are those that the player reads.</summary>
    public float GetPreferredWidth(string? text) => TextLayout.MeasureWidth(text, Settings) / CanvasScaleFactor;
    public float GetPreferredHeight(string? text) => TextLayout.MeasureHeight(text, Settings) / CanvasScaleFactor;

    public Vector2 GetPreferredSize(string? text)
    {
        if (string.IsNullOrEmpty(text)) return Vector2.Zero;
        var (width, height) = (GetPreferredWidth(text), GetPreferredHeight(text));
        if (rectExpand == TextRectExpandDimension.Height)
            return width > referenceSize.X ? new(referenceSize.X, height) : new(width, referenceSize.Y);
        // A text that was given no height has none to keep to.
        return height > referenceSize.Y && referenceSize.Y > 0
            ? new(referenceSize.X * height / referenceSize.Y + extraExpandGain, referenceSize.Y)
            : new(Math.Min(width, referenceSize.X), height);
    }

    /// <summary>Draws the sides in to the longest line, and returns the new size.</summary>
    public Vector2 FitTextLayoutLineWidth()
    {
        var (size, lines) = (textComponent.Rect.Size, textComponent.CurrentLayout.Lines.Count);
        // A line that had to take in a character hangs over the side. In a wider box all of them may break elsewhere.
        for (var isWider = true; isWider;)
        {
            // Rounded up, or the last word of the longest line may fall out.
            var width = MathF.Ceiling(WidestLine(textComponent.CurrentLayout) / CanvasScaleFactor);
            isWider = width > textComponent.Rect.Size.X;
            textComponent.Rect.Size = textComponent.Rect.Size with { X = width };
        }
        // In the narrower box other places may be the best ones to break at, and ask for a line more.
        if (textComponent.CurrentLayout.Lines.Count > lines) textComponent.Rect.Size = size;
        return textComponent.Rect.Size;
    }

    /// <summary>Goes by where the characters stand, since some may have moved to another line.</summary>
    private static float WidestLine(TextLayout layout)
    {
        var (widest, left, line) = (0f, 0f, float.NaN);
        for (var i = 0; i < layout.Characters.Count; i++)
        {
            if (!layout.IsVisible(i)) continue;
            var character = layout.Characters[i];
            if (character.Cursor.Y != line) (left, line) = (character.Cursor.X, character.Cursor.Y);
            widest = Math.Max(widest, character.Cursor.X + character.Width - left);
        }
        return widest;
    }

    private TextSettings Settings => textComponent.SettingsFor(referenceSize);
}
