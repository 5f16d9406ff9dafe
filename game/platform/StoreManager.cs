namespace Zyrel;

/// <summary>The services of a shop. This build is sold in none, so they never come up.</summary>
public sealed class StoreManager : Component
{
    public bool Initialized => false;
}
