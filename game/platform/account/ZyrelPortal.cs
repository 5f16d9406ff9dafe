namespace Zyrel;

/// <summary>Knows whether somebody is logged in, and lets them do so.</summary>
public sealed class ZyrelPortal(IPortalLogin login)
{
    private bool initialized;

    public static ZyrelPortal Instance { get; internal set; } = new(new LocalAccount());

    /// <summary>What a portal outside this computer would know the game by.</summary>
    public static string PortalClientId { get; set; } = "";

    public void Init()
    {
        if (initialized) return;
        initialized = true;
        login.Init(PortalClientId);
    }

    public async Task<bool> CheckCurrentLogin()
    {
        try
        {
            return await login.GetAccessToken() is not null;
        }
        catch (Exception)
        {
            Log.Info("not logged in");
            return false;
        }
    }

    /// <summary>Asks the player, whoever was there before.</summary>
    public async Task<bool> LoginWithPortal()
    {
        try
        {
            await login.Login();
            return true;
        }
        catch (Exception error)
        {
            if (error is not PortalException refusal) return false;
            Log.Info($"PortalException: {refusal.Code} message: {refusal.Message}");
            if (refusal.Code == PortalException.Cancelled) Log.Info("portal login cancelled");
            return false;
        }
    }

    public void Logout() => login.Logout();
}
