using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Zyrel.Engine;

/// <summary>The graphics card. Only the thread that opened the window may call it.</summary>
internal static class Gpu
{
    private static readonly ConcurrentQueue<uint> unusedTextures = new();
    private static Thread? owner;

    public static GL GL { get; private set; } = null!;

    /// <summary>False where the driver fills all pixels itself, on the processor.</summary>
    public static bool HasCard { get; private set; } = true;

    /// <summary>Whether whoever asks may draw: calls from another thread do nothing and say nothing.</summary>
    public static bool IsReady => owner == Thread.CurrentThread;

    public static void Start(Func<string, nint> findFunction)
    {
        owner = Thread.CurrentThread;
        GL = GL.GetApi(findFunction);
        GL.Enable(EnableCap.Blend);
        GL.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        GL.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        GL.PixelStore(PixelStoreParameter.PackAlignment, 1);
    }

    public static void LookForCard() => HasCard = !GL.GetStringS(StringName.Renderer).Contains("llvmpipe");

    public static void Stop()
    {
        ReleaseUnused();
        owner = null;
    }

    /// <summary>Speaks up where the driver would silently do nothing.</summary>
    public static void CheckThread()
    {
        if (Thread.CurrentThread != owner) throw new InvalidOperationException("Only the thread that opened the window can draw.");
    }

    /// <summary>Gives a texture back before the next picture; any thread.</summary>
    public static void Release(uint texture) => unusedTextures.Enqueue(texture);

    public static void ReleaseUnused()
    {
        while (unusedTextures.TryDequeue(out var texture)) GL.DeleteTexture(texture);
    }
}
