using System.IO.Compression;
using System.Text;

namespace Zyrel;

public sealed partial class ZyrelDataManager
{
    public static byte[] CompressData(string text) => CompressData(Encoding.UTF8.GetBytes(text));

    public static byte[] CompressData(byte[] data)
    {
        using var packed = new MemoryStream();
        using (var zip = new GZipStream(packed, CompressionLevel.Optimal)) zip.Write(data);
        return packed.ToArray();
    }

    public static string DecompressData(byte[] packed)
    {
        using var zip = new GZipStream(new MemoryStream(packed), CompressionMode.Decompress);
        using var text = new StreamReader(zip, Encoding.UTF8);
        return text.ReadToEnd();
    }
}
