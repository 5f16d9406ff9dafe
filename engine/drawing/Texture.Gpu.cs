using Silk.NET.OpenGL;

namespace Zyrel.Engine;

public sealed partial class Texture
{
    private uint handle;

    /// <summary>The card's own number for it, for drawing into it.</summary>
    internal uint Handle
    {
        get
        {
            Use();
            return handle;
        }
    }

    /// <summary>Makes this the texture that is drawn next, sending over what is new.</summary>
    internal void Use()
    {
        var gl = Gpu.GL;
        if (handle == 0)
        {
            Create(gl);
            return;
        }
        gl.BindTexture(TextureTarget.Texture2D, handle);
        SendChanges(gl);
    }

    private void SendChanges(GL gl)
    {
        var (from, to) = ChangedRows;
        if (from == to) return;
        gl.TexSubImage2D<byte>(TextureTarget.Texture2D, 0, 0, from, (uint)Width, (uint)(to - from),
            PixelFormat.Rgba, PixelType.UnsignedByte, Pixels!.All[(from * Width * 4)..]);
        ChangedRows = default;
    }

    private void Create(GL gl)
    {
        handle = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, handle);
        var filter = (int)(IsSmooth ? GLEnum.Linear : GLEnum.Nearest);
        var edge = (int)(Repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, edge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, edge);
        Pixels ??= coming?.Result ?? make?.Invoke();
        coming = null;
        // Bytes in the order that windows have: drivers without a graphics card draw such pictures twice as quickly.
        gl.TexImage2D<byte>(TextureTarget.Texture2D, 0, InternalFormat.Rgba, (uint)Width, (uint)Height, 0,
            PixelFormat.Bgra, PixelType.UnsignedByte, []);
        if (Pixels is null) return;
        // Of a sheet that is filled bit by bit only what is written counts.
        if (!CanChange) ChangedRows = (0, Height);
        SendChanges(gl);
        if (!CanChange) ForgetPixels();
    }
}
