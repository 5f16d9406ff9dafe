namespace Zyrel.Adventure;

/// <summary>Something that the player can carry.</summary>
[ConfigSet("items")]
public sealed class InventoryItem
{
    [Id] public int Id;
    public string Label = "";
    public Sprite? Picture;

    /// <summary>Further texts by number, whose meaning is up to the game.</summary>
    public Dictionary<int, string> Texts = [];

    /// <summary>The list that runs when the item is looked at, or used by itself.</summary>
    public Template? Examine;

    /// <summary>What comes of it together with other items.</summary>
    public List<Combination> Combinations = [];

    public void RunExamine()
    {
        if (Examine is not null) ActionList.Of(Examine).Run();
    }
}

public sealed class Combination
{
    public InventoryItem With;
    public Template List;
}
