/*
 * Hands the graphics layer a function pointer for every name it asks for, so no driver is needed.
 * Names are matched from top to bottom, and what has no case of its own gets Nothing.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Zyrel.Benchmarks;

/// <summary>A graphics card that takes every order and does nothing, so that only the game's own work is measured.</summary>
internal static unsafe class IdleCard
{
    public static void Use() => Gpu.Start(name => name switch
    {
        _ when name.StartsWith("glGen") => (nint)(delegate* unmanaged[Cdecl]<int, uint*, void>)&Generate,
        "glGetShaderiv" or "glGetProgramiv" => (nint)(delegate* unmanaged[Cdecl]<uint, uint, int*, void>)&Agree,
        _ => (nint)(delegate* unmanaged[Cdecl]<nint>)&Nothing,
    });

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static nint Nothing() => 1;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Generate(int count, uint* names)
    {
        // Zero is no object in OpenGL, so every name is 1.
        for (var i = 0; i < count; i++) names[i] = 1;
    }

    /// <summary>
    /// The answer 1 is also GL_TRUE, so compiling and linking seem to succeed.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Agree(uint thing, uint question, int* answer) => *answer = 1;
}
