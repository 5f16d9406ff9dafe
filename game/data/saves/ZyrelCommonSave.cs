namespace Zyrel;

/// <summary>The settings of this installation, shared by all save slots.</summary>
public sealed partial class ZyrelCommonSave
{
    public const int SaveSlotCount = 3;
    public const int HighFramerate = 60;
    public const int LowFramerate = 30;
    public const int DefaultFramerate = LowFramerate;
    public static readonly ZyrelResolution DefaultResolution = new(1920, 1080);

    public int activeSaveSlot;
    public string localeKey = "";
    public ZyrelResolution resolution = DefaultResolution;
    public bool fullscreen = true;
    public bool hasInitDefaultResolution;
    public bool hasInitSetOnStartup;
    public bool vsync = true;
    public int targetFramerate = DefaultFramerate;
    public float masterVolume = 1;
    public bool mute;
    public int cachedAuthHash;
    public SaveMetaData[] metaDataSlots = new SaveMetaData[SaveSlotCount];

    /// <summary>Says that somebody has played on this computer, and nothing else.</summary>
    public string localAccount = "";
}

/// <summary>The size of the window or screen.</summary>
public struct ZyrelResolution(int width, int height)
{
    public int Width = width;
    public int Height = height;

    public readonly float Ratio => Height == 0 ? 0 : (float)Width / Height;
}
