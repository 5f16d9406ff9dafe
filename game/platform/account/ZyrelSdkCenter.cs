namespace Zyrel;

/// <summary>Where all ways in end.</summary>
public static class ZyrelSdkCenter
{
    public const int AppID = 5590;

    public static void EnterGame() => ZyrelDataManager.Instance.LoadMainScene(forceReload: true);
}
