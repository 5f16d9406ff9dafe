namespace Zyrel;

/// <summary>Owns all data of the game. It is made when somebody first asks for data.</summary>
public sealed partial class ZyrelDataManager
{
    private static ZyrelDataManager? instance;

    public static ZyrelDataManager Instance => instance ??= new();

    public ZyrelAssetRoot AssetRoot { get; set; } = Config.Get<ZyrelAssetRoot>();
    public ZyrelData ConfigData => AssetRoot.zyrelDataAsset;
    public ZyrelCommonSave CommonSave { get; set; } = new();
    public ZyrelSaveData SaveData { get; set; } = new();
    public ZyrelRuntimeData RuntimeData { get; set; } = new();
}
