namespace Zyrel;

/// <summary>Where the player's account is kept. The game asks for no more than this.</summary>
public interface IPortalLogin
{
    /// <summary>Once in a run, before anything else.</summary>
    void Init(string clientId);

    /// <summary>The token of whoever is logged in; null when nobody is.</summary>
    Task<string?> GetAccessToken();

    /// <summary>Asks the player, and fails with a <see cref="PortalException"/> when there is no account in the end.</summary>
    Task<string> Login();

    void Logout();
}

/// <summary>Why nobody was logged in.</summary>
public sealed class PortalException(int code, string message) : Exception(message)
{
    /// <summary>The player would rather not.</summary>
    public const int Cancelled = 80002;

    public int Code => code;
}
