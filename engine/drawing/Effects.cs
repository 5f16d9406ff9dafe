using Silk.NET.OpenGL;
using SkiaSharp;

namespace Zyrel.Engine;

/// <summary>What happens to a picture as a whole.</summary>
internal static class Effects
{
    private const float GrainStrength = 0.22f;

    private static uint nothing;
    private static Target? first, second, paper, sketch;
    private static (Camera? Camera, long Frame) blurred;

    /// <summary>An empty picture of half the size, for what will be out of focus.</summary>
    public static Target TakeSketch(Target picture)
    {
        Resize(ref sketch, Math.Max(1, picture.Width / 2), Math.Max(1, picture.Height / 2)).Clear(Screen.Background);
        return sketch!;
    }

    /// <summary>Whether the last frame's blur was that of this camera, and would do for this picture, too.</summary>
    public static bool HoldsBlurOf(Camera camera, Target picture) =>
        blurred == (camera, Frame.Number - 1) && first!.Width == Shrink(picture.Width, camera.Blur) && first.Height == Shrink(picture.Height, camera.Blur);

    /// <summary>Changes the picture as a camera asks. What is off costs nothing.</summary>
    /// <param name="painted">What the camera has painted: the picture itself, or a sketch for it. Null to blur it as in the last frame.</param>
    public static void Apply(Camera camera, Target? painted, Target picture)
    {
        if (painted is null) Fill(picture, first!.Texture);
        else if (camera.Blur.Shown > 0)
        {
            Soften(painted, picture, camera.Blur);
            blurred = (camera, Frame.Number);
        }
        if (camera.BoxBlur > 0) SoftenQuickly(picture, camera.BoxBlur);
        // What lies over the scene keeps its own colours.
        var (tint, vignette) = camera.OnlyCanvases ? (camera.Tint, camera.Vignette) : PictureVolume.Blend(camera.Tint, camera.Vignette);
        if (vignette > 0 || tint != Color.White) Grade(picture, tint, vignette);
    }

    /// <summary>Gives what was drawn into a target the grain of paper.</summary>
    public static void Finish(Target picture)
    {
        TakePaper(picture.Width, picture.Height);
        picture.Use();
        Start("whole");
        Multiply(paper!.Texture);
    }

    /// <summary>The same, but on its way into another target of the same size.</summary>
    public static void Finish(Target picture, Target into)
    {
        Fill(into, picture.Texture);
        Finish(into);
    }

    /// <summary>The grain depends on the window's size alone, so it is worked out once for each.</summary>
    private static void TakePaper(int width, int height)
    {
        if (paper?.Texture.Size == new Vector2(width, height)) return;
        Gpu.GL.Disable(EnableCap.Blend);
        paper?.Dispose();
        paper = new(Texture.ForDrawing(width, height, isSmooth: false));
        paper.Use();
        var shader = Start("paper");
        // Seen from farther away, in a small window, paper looks smoother.
        var scale = height / Canvas.StandardSize.Y;
        Gpu.GL.Uniform1(shader.Find("strength"), GrainStrength * Math.Min(1, scale));
        Gpu.GL.Uniform1(shader.Find("density"), 1 / scale);
        using var grain = MakeGrain();
        Cover(grain);
        Gpu.GL.Enable(EnableCap.Blend);
    }

    private static void Soften(Target painted, Target picture, Blur blur)
    {
        var (width, height) = (Shrink(picture.Width, blur), Shrink(picture.Height, blur));
        var one = Resize(ref first, width, height);
        var other = Resize(ref second, width, height);
        Gpu.GL.Disable(EnableCap.Blend);
        one.Use();
        var shader = Start("shrink");
        Gpu.GL.Uniform2(shader.Find("step"), new Vector2(0.25f) / one.Texture.Size);
        Cover(painted.Texture);

        shader = Start("blur");
        for (var round = 0; round < blur.Rounds; round++)
        {
            var reach = (blur.Spread / (1 << blur.Halvings) + round) * blur.Shown;
            other.Use();
            Gpu.GL.Uniform2(shader.Find("step"), reach / one.Width, 0f);
            Cover(one.Texture);
            one.Use();
            Gpu.GL.Uniform2(shader.Find("step"), 0f, reach / one.Height);
            Cover(other.Texture);
        }

        Gpu.GL.Enable(EnableCap.Blend);
        if (blur.Shown * 3 >= 1)
        {
            Fill(picture, one.Texture);
            return;
        }
        picture.Use();
        shader = Start("copy");
        Gpu.GL.Uniform1(shader.Find("alpha"), blur.Shown * 3);
        Cover(one.Texture);
    }

    /// <summary>Three rounds of four samples each, at an eighth of the size.</summary>
    private static void SoftenQuickly(Target picture, float size)
    {
        blurred = default;
        var (width, height) = (Math.Max(1, picture.Width / 8), Math.Max(1, picture.Height / 8));
        var one = Resize(ref first, width, height);
        var other = Resize(ref second, width, height);
        Gpu.GL.Disable(EnableCap.Blend);
        var shader = Start("shrink");
        Draw(picture, one, 1);
        Draw(one, other, 0.5f);
        Draw(other, one, 0.5f + size);
        Draw(one, picture, 0);
        Gpu.GL.Enable(EnableCap.Blend);

        void Draw(Target from, Target to, float reach)
        {
            to.Use();
            Gpu.GL.Uniform2(shader.Find("step"), new Vector2(reach) / from.Texture.Size);
            Cover(from.Texture);
        }
    }

    /// <summary>Puts another picture in the place of this one. Without a graphics card that is much quicker than blending it in.</summary>
    public static void Fill(Target picture, Texture by)
    {
        Gpu.GL.Disable(EnableCap.Blend);
        picture.Use();
        Start("whole");
        Cover(by);
        Gpu.GL.Enable(EnableCap.Blend);
    }

    private static int Shrink(int length, Blur blur) => Math.Max(1, length >> blur.Halvings);

    private static Target Resize(ref Target? target, int width, int height)
    {
        if (target?.Width == width && target.Height == height) return target;
        target?.Dispose();
        return target = new(width, height);
    }

    private static void Grade(Target picture, Color tint, float vignette)
    {
        picture.Use();
        var shader = Start("grade");
        Gpu.GL.Uniform3(shader.Find("tint"), new Vector3(tint.R, tint.G, tint.B));
        Gpu.GL.Uniform1(shader.Find("vignette"), vignette);
        Multiply(null);
    }

    private static void Multiply(Texture? colors)
    {
        Gpu.GL.BlendFunc(BlendingFactor.DstColor, BlendingFactor.Zero);
        Cover(colors);
        Gpu.GL.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    private static Shader Start(string name)
    {
        var shader = Shader.Get(name);
        shader.Use();
        return shader;
    }

    private static void Cover(Texture? source)
    {
        source?.Use();
        if (nothing == 0) nothing = Gpu.GL.GenVertexArray();
        Gpu.GL.BindVertexArray(nothing);
        Gpu.GL.DrawArrays(PrimitiveType.Triangles, 0, 6);
    }

    /// <summary>The paper that everything is cut from: one small noisy tile, repeated over the whole screen.</summary>
    private static Texture MakeGrain()
    {
        const int size = 256;
        using var bitmap = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var canvas = new SKCanvas(bitmap);
        using var noise = SKShader.CreatePerlinNoiseFractalNoise(0.8f, 0.8f, 2, 1, new SKSizeI(size, size));
        using var paint = new SKPaint { Shader = noise, BlendMode = SKBlendMode.Src };
        canvas.DrawPaint(paint);
        return new Texture(size, size, bitmap.Bytes) { Repeats = true };
    }
}
