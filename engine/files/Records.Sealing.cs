using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text.Json;

namespace Zyrel.Engine;

/// <remarks>
/// A damaged number is still a number, so a file can end with a seal that fits nothing but its text.
/// It is written in blanks, and the file stays one line of plain JSON.
/// </remarks>
public static partial class Records
{
    private const int SealLength = 32;

    public static byte[] WriteSealed(object record)
    {
        var text = Write(record);
        return [.. text, .. SealOf(text)];
    }

    /// <summary>Whether a seal proves that the file is as it was written.</summary>
    private static bool CheckSeal(ReadOnlySpan<byte> file)
    {
        var end = file.LastIndexOf((byte)'}') + 1;
        if (file.Length - end != SealLength) return false;
        if (file[end..].SequenceEqual(SealOf(file[..end]))) return true;
        throw new JsonException("a part of it was damaged; if it was changed by hand, delete the blanks at its end");
    }

    private static byte[] SealOf(ReadOnlySpan<byte> text)
    {
        var number = BinaryPrimitives.ReadUInt32LittleEndian(SHA256.HashData(text));
        var seal = new byte[SealLength];
        for (var i = 0; i < SealLength; i++) seal[i] = (byte)((number >> i & 1) == 0 ? ' ' : '\t');
        return seal;
    }
}
