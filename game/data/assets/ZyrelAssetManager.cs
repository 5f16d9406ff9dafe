namespace Zyrel;

/// <summary>Holds what belongs to the journal as a whole and to none of its pages.</summary>
public sealed class ZyrelAssetManager
{
    public static ZyrelAssetManager Instance { get; } = new();

    public AssetReceipt BookAssets { get; } = new();
}
