namespace Zyrel.Engine;

/// <summary>A look of the whole picture that can be faded in: dusk, a dream, somebody choosing.</summary>
public sealed class PictureVolume : Component
{
    private static readonly List<PictureVolume> all = [];

    /// <summary>How much of it is seen, from 0 to 1.</summary>
    public float Weight = 1;

    /// <summary>Of several the highest comes last, over the others.</summary>
    public int Priority;

    /// <summary>How much darker the picture gets towards its corners, from 0 to 1.</summary>
    public float Vignette;

    /// <summary>Multiplied with the picture.</summary>
    public Color Tint = Color.White;

    /// <summary>The volumes that change what a camera shows, the strongest last.</summary>
    public static IReadOnlyList<PictureVolume> Acting
    {
        get
        {
            Scenes.FindAll(all);
            all.Sort(static (one, other) => one.Priority.CompareTo(other.Priority));
            return all;
        }
    }

    /// <summary>Lays all volumes over a camera's own look.</summary>
    internal static (Color Tint, float Vignette) Blend(Color tint, float vignette)
    {
        foreach (var volume in Acting)
        {
            var part = Math.Clamp(volume.Weight, 0, 1);
            vignette += (volume.Vignette - vignette) * part;
            tint = Color.Mix(tint, tint * volume.Tint, part);
        }
        return (tint, vignette);
    }
}
