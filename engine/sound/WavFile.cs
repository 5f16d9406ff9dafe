using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Text;

namespace Zyrel.Engine;

/// <summary>Reads and writes sound files with 16 bits a sample.</summary>
public static class WavFile
{
    private const int HeaderSize = 44;

    public static Recording Read(string path)
    {
        using var file = File.OpenRead(path);
        using var data = new OwnMemory<byte>((int)file.Length);
        file.ReadExactly(data.All);
        ReadOnlySpan<byte> rest = data.All;
        if (rest.Length < 12 || !rest.StartsWith("RIFF"u8) || !rest[8..].StartsWith("WAVE"u8))
            throw new InvalidDataException("this is no WAV file");
        rest = rest[12..];
        int channels = 0, rate = 0;
        while (rest.Length >= 8)
        {
            var isFormat = rest.StartsWith("fmt "u8);
            var isData = rest.StartsWith("data"u8);
            // A recorder that was cut off leaves a length behind that the file does not have.
            var length = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(rest[4..]), rest.Length - 8);
            var body = rest.Slice(8, length);
            if (isFormat && length >= 16)
            {
                channels = BinaryPrimitives.ReadUInt16LittleEndian(body[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(body[4..]);
                if (BinaryPrimitives.ReadUInt16LittleEndian(body[14..]) != 16 || channels is < 1 or > 2 || rate <= 0)
                    throw new InvalidDataException("expected one or two channels with 16 bits a sample");
            }
            else if (isData && channels > 0)
            {
                var frame = 2 * channels;
                return new(MemoryMarshal.Cast<byte, short>(body[..(length / frame * frame)]), channels, rate);
            }
            rest = rest[Math.Min(rest.Length, 8 + length + length % 2)..];
        }
        throw new InvalidDataException("there is no sound in this file");
    }

    public static void Write(string path, Recording sound)
    {
        var data = MemoryMarshal.AsBytes(sound.Samples);
        using var writer = new BinaryWriter(File.Create(path), Encoding.ASCII);
        writer.Write("RIFF"u8);
        writer.Write(HeaderSize - 8 + data.Length);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)sound.Channels);
        writer.Write(sound.Rate);
        writer.Write(sound.Rate * sound.Channels * 2);
        writer.Write((short)(sound.Channels * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(data.Length);
        writer.Write(data);
    }
}
