namespace Zyrel;

/// <summary>The account of whoever plays on this computer. It has no name and guards nothing: it only remembers that somebody has been here.</summary>
public sealed class LocalAccount : IPortalLogin
{
    public void Init(string clientId) { }

    public Task<string?> GetAccessToken() => Task.FromResult(ZData.Common.HasAccount ? ZData.Common.localAccount : null);

    /// <summary>Beginning to play is all there is to it, so the first settings ask for that as well.</summary>
    public async Task<string> Login()
    {
        var settings = Assets.Get<Template>("book/first-settings").Make<AddLayerInitialSettings>();
        if (!await settings.Ask()) throw new PortalException(PortalException.Cancelled, "not yet");
        ZData.Common.SetHasInitSetOnStartup();
        ZData.Common.SetAccount(ZyrelCommonSave.NewAccount());
        return ZData.Common.localAccount;
    }

    public void Logout() => ZData.Common.SetAccount("");
}
