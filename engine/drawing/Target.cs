using Silk.NET.OpenGL;

namespace Zyrel.Engine;

/// <summary>A texture that can be drawn into.</summary>
internal sealed class Target : IDisposable
{
    private readonly uint frame;
    private uint depth;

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
    public int Width => Texture.Width;
    public int Height => Texture.Height;

    /// <summary>Drawing goes here from now on.</summary>
    public void Use()
    {
        Gpu.GL.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        Gpu.GL.Viewport(0, 0, (uint)Width, (uint)Height);
    }

    /// <summary>Drawing goes straight into the window from now on.</summary>
    public static void UseWindow()
    {
        Gpu.GL.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        Gpu.GL.Viewport(0, 0, (uint)Screen.Width, (uint)Screen.Height);
    }

    public void Clear(Color color)
    {
        Use();
        Gpu.GL.Disable(EnableCap.ScissorTest);
        Gpu.GL.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        Gpu.GL.Clear(ClearBufferMask.ColorBufferBit);
    }

    /// <summary>From now on nothing in it hides anything.</summary>
    public void ForgetDepth()
    {
        var gl = Gpu.GL;
        if (depth == 0)
        {
            depth = gl.GenRenderbuffer();
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, depth);
            gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.DepthComponent24, (uint)Width, (uint)Height);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment,
                RenderbufferTarget.Renderbuffer, depth);
        }
        gl.Disable(EnableCap.ScissorTest);
        gl.ClearDepth(0);
        gl.Clear(ClearBufferMask.DepthBufferBit);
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
    public unsafe byte[] Read()
    {
        var pixels = new byte[Width * Height * 4];
        Gpu.GL.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        fixed (byte* data = pixels)
            Gpu.GL.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, data);
        Pixels.Flip(pixels, Width * 4);
        return pixels;
    }

    public void Dispose()
    {
        Gpu.GL.DeleteFramebuffer(frame);
        if (depth != 0) Gpu.GL.DeleteRenderbuffer(depth);
        Texture.Dispose();
    }
}
