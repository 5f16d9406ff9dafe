using Silk.NET.OpenGL;
using SkiaSharp;

namespace Zyrel.Engine;

/// <summary>What can be drawn into: a texture, or the window.</summary>
internal sealed class Target : IDisposable
{
    /// <summary>Quicker than a picture that has to be copied there, but nothing can be read from it.</summary>
    public static readonly Target Window = new();

    private readonly uint frame;

    private Target() => Texture = null!;

    public Target(int width, int height) : this(Texture.ForDrawing(width, height)) { }

    public Target(Texture texture)
    {
        Texture = texture;
        var gl = Gpu.GL;
        frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0,
            TextureTarget.Texture2D, texture.Handle, 0);
    }

    public Texture Texture { get; }
    public int Width => IsWindow ? Screen.Width : Texture.Width;
    public int Height => IsWindow ? Screen.Height : Texture.Height;
    private bool IsWindow => this == Window;

    /// <summary>Drawing goes here from now on.</summary>
    public void Use()
    {
        Gpu.GL.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        Gpu.GL.Viewport(0, 0, (uint)Width, (uint)Height);
    }

    public void Clear(Color color)
    {
        Use();
        Gpu.GL.Disable(EnableCap.ScissorTest);
        Gpu.GL.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        Gpu.GL.Clear(ClearBufferMask.ColorBufferBit);
    }

    /// <summary>Copies a part, counted from the lower left corner, into a texture of its own.</summary>
    public Texture Copy(int x, int y, int width, int height)
    {
        var copy = Texture.ForDrawing(width, height);
        copy.Use();
        Gpu.GL.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        Gpu.GL.CopyTexSubImage2D(TextureTarget.Texture2D, 0, 0, 0, x, y, (uint)width, (uint)height);
        return copy;
    }

    /// <summary>All pixels, highest row first as picture files want them.</summary>
    public byte[] Read()
    {
        var pixels = new byte[Width * Height * 4];
        Read(pixels, PixelFormat.Rgba);
        Pixels.Flip(pixels, Width * 4);
        return pixels;
    }

    /// <summary>All pixels, lowest row first as textures have them.</summary>
    public unsafe void Read(Span<byte> into, PixelFormat format)
    {
        Gpu.GL.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        fixed (byte* data = into)
            Gpu.GL.ReadPixels(0, 0, (uint)Width, (uint)Height, format, PixelType.UnsignedByte, data);
    }

    /// <summary>Writes all of it into a PNG file.</summary>
    public void Save(string file)
    {
        if (Path.GetDirectoryName(file) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        using var stream = File.Create(file);
        Save(stream, SKEncodedImageFormat.Png, 100);
    }

    public void Save(Stream into, SKEncodedImageFormat format, int quality)
    {
        using var image = SKImage.FromPixelCopy(new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul), Read());
        using var picture = image.Encode(format, quality);
        picture.SaveTo(into);
    }

    public void Dispose()
    {
        Gpu.GL.DeleteFramebuffer(frame);
        Texture.Dispose();
    }
}
