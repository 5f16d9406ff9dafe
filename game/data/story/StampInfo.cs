namespace Zyrel;

/// <summary>What a card says and shows.</summary>
public sealed class StampInfo
{
    [Id] public int id;
    public string name = "";
    public Sprite? icon;
    public string text = "";

    /// <summary>Noted without a popup.</summary>
    public bool silentGet;
}

public enum EventStampIconStyle { Stack, Inlay }
