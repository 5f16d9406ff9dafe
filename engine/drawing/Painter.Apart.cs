namespace Zyrel.Engine;

public sealed partial class Painter
{
    private readonly Mesh screen = new();

    /// <summary>Paints things into a picture of their own, as large as the screen. Nothing else may be half drawn.</summary>
    internal void PaintApart(Target picture, List<WorldGraphic> things)
    {
        var (target, clip) = (Target, Clip);
        Target = picture;
        Target.Clear(default);
        foreach (var thing in things) Draw(thing);
        Finish();
        (Target, Clip) = (target, clip);
    }

    /// <summary>Draws such a picture.</summary>
    internal void DrawScreen(Texture picture)
    {
        screen.Clear();
        screen.AddQuad(view.Frame, Area.Whole, Color32.White);
        Draw(screen.Vertices, picture, null, view.FromPixels, Vector4.One);
    }
}
