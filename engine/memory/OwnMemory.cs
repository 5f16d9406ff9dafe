using System.Runtime.InteropServices;

namespace Zyrel.Engine;

/// <summary>Memory for what is large and comes and goes with scenes: pictures, sounds.</summary>
/// <remarks>On the collected heap hundreds of megabytes of it would lie about until somebody clears up. So whoever owns it gives it back.</remarks>
internal unsafe class OwnMemory<T> : IDisposable where T : unmanaged
{
    private readonly int length;
    private T* start;

    /// <summary>All empty, which costs nothing until something is written.</summary>
    public OwnMemory(int length)
    {
        this.length = length;
        start = (T*)NativeMemory.AllocZeroed((nuint)length, (nuint)sizeof(T));
    }

    /// <summary>Nothing once it was given back.</summary>
    public Span<T> All => new(start, start is null ? 0 : length);

    public void Dispose()
    {
        NativeMemory.Free(start);
        start = null;
    }
}
