namespace Zyrel;

/// <summary>Hides the letters of a text that are still to be typed. The text is laid out as a whole, so nothing moves meanwhile.</summary>
public sealed class UITextTypewriterEffect : Component, IMeshEffect
{
    private float typewriterProgress = 1;

    /// <summary>The part that can be seen, from 0 to 1.</summary>
    [Runtime]
    public float TypewriterProgress
    {
        get => typewriterProgress;
        set
        {
            if (value == typewriterProgress) return;
            typewriterProgress = Math.Clamp(value, 0, 1);
            Get<Graphic>()?.MarkMeshStale();
        }
    }

    public void HideAll() => TypewriterProgress = 0;
    public void ShowAll() => TypewriterProgress = 1;

    public void Change(Mesh mesh)
    {
        if (typewriterProgress >= 1) return;
        var corners = mesh.Vertices;
        var shown = (int)MathF.Round(typewriterProgress * corners.Length);
        for (var i = 0; i < corners.Length; i++) corners[i].Color.A = (byte)(i < shown ? 255 : 0);
    }
}
