using System.Globalization;

namespace Zyrel;

/// <summary>Owns all data of the game. It is made when somebody first asks for data.</summary>
public sealed partial class ZyrelDataManager
{
    public const string assetRootName = "ZyrelAssetRoot";

    private static ZyrelDataManager? instance;

    /// <summary>Known before it is ready, since settings and languages ask for the config while they load.</summary>
    public static ZyrelDataManager Instance
    {
        get
        {
            if (instance is not null) return instance;
            instance = new();
            instance.InitApplicationSettings();
            instance.InitData();
            return instance;
        }
    }

    public ZyrelAssetRoot AssetRoot { get; set; }
    public ZyrelData ConfigData { get; set; }
    public ZyrelCommonSave CommonSave { get; set; } = new();
    public ZyrelSaveData SaveData { get; set; } = new();
    public ZyrelRuntimeData RuntimeData { get; set; } = new();

    public string GetLocaleKey() => CommonSave.localeKey;

    public void SetLocaleKey(string localeKey)
    {
        CommonSave.SetLocaleKey(localeKey);
        SaveCommonDataAsJsonFile();
        L10N.NotifyLocaleChanged();
    }

    /// <summary>Lets the next reader of data start afresh, as a new run of the game would.</summary>
    internal static void Forget() => instance = null;

    private void InitData()
    {
        LoadConfigDataAsset();
        InitLoadSave();
        RuntimeData = new();
        RuntimeData.InferCurrentStage();
    }

    private void LoadConfigDataAsset()
    {
        AssetRoot = Config.Get<ZyrelAssetRoot>();
        ConfigData = AssetRoot.zyrelDataAsset;
        ConfigData.book.RebuildPageIndexAndParams();
        ZyrelUI.LoadFromConfig();
    }

    /// <summary>Before anything is read: in some languages even the signs of numbers are others.</summary>
    private void InitApplicationSettings()
    {
        Log.Info("ZyrelDataManager.InitApplicationSettings");
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
    }
}
