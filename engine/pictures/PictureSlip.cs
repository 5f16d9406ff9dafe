using System.Security.Cryptography;
using System.Text.Json;

namespace Zyrel.Engine;

/// <summary>Lies beside a finished picture in its folder, and says all that a scene has to know before anybody sees the picture itself.</summary>
/// <remarks>Reading the drawing again, and looking through the picture, would take fifty times as long.</remarks>
internal sealed class PictureSlip
{
    /// <summary>To be raised when pictures are painted or looked through in another way.</summary>
    private const int Edition = 2;

    public Vector2 size, pivot, spot, slide;
    public Vector4 border;
    /// <summary>0 where the drawing gives none.</summary>
    public float parallax;
    public int width, height;
    /// <summary>The name of the picture's own file; empty when pictures are not kept.</summary>
    public string picture = "";

    /// <summary>The signs on it, and what they said when it was painted.</summary>
    public string[] signs = [];
    public string words = "";

    /// <summary>The parts of its cover, each by its corner and size.</summary>
    public Vector4[] solid = [], soft = [];

    public Cover Cover
    {
        get => new(Array.ConvertAll(solid, Read), Array.ConvertAll(soft, Read));
        init => (solid, soft) = (Array.ConvertAll(value.Solid, Write), Array.ConvertAll(value.Soft, Write));
    }

    private static Area Read(Vector4 part) => new(part.X, part.Y, part.Z, part.W);
    private static Vector4 Write(Area part) => new(part.Min, part.Size.X, part.Size.Y);

    /// <summary>Where the slip for a drawing lies, which is elsewhere whenever a letter of the drawing changes; null when pictures are not kept.</summary>
    public static string? PlaceOf(string key, float detail)
    {
        if (PictureCache.Folder is null) return null;
        // Read as a stream: every thread that loads pictures would keep room for the longest text that it has put together.
        using var drawing = File.OpenRead(Drawing.FileOf(key));
        return PictureCache.PlaceOf($"{Edition} {Drawing.GroupOf(key)} {detail} {Convert.ToHexString(SHA256.HashData(drawing))}", "slip");
    }

    /// <summary>The slip at this place, if the picture is still there as well, in the player's language.</summary>
    public static PictureSlip? Read(string place)
    {
        try
        {
            if (!File.Exists(place)) return null;
            var slip = Records.Read<PictureSlip>(File.ReadAllBytes(place));
            return slip.words == Lettering.Read(slip.signs) && File.Exists(PictureCache.PathOf(slip.picture)) ? slip : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            return null;
        }
    }
}
