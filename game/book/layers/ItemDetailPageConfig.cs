namespace Zyrel;

/// <summary>Things to be looked at closely.</summary>
[Config("item-details")]
public sealed class ItemDetailPageConfig
{
    public Template? defaultPopupTemplate;
    public ItemDetailPageInfo[] infos = [];

    public ItemDetailPageInfo? GetInfo(int id) => Array.Find(infos, row => row.id == id);
}

public sealed class ItemDetailPageInfo
{
    [Id] public int id;
    public string title = "";
    public Template? overrideTemplate;
    public Sprite? image;
    public string text = "";
}
