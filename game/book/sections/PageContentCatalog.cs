namespace Zyrel;

/// <summary>Says what is where in the journal, and leads there.</summary>
public sealed class PageContentCatalog : PageContent
{
    public ZyrelBookCatalogPageEntryInfo[] entryInfos = [];
    public CatalogEntry[] entries = [];

    public override void OnPrePageContentLoad()
    {
        if (entries.Length < entryInfos.Length) Log.Error("CatalogEntry count < EntryInfo count.");
        for (var i = 0; i < entries.Length; i++) entries[i].SetEntry(GetEntryInfo(i));
    }

    public override void OnPostPageContentLoad()
    {
        var group = Object.GetOrAdd<ZyrelUINaviGroup>();
        (group.key, group.alwaysSelects) = ("Catalog", true);
        group.SetCandidates(entries.Select(static entry => entry.stampButton).Where(static button => button.Interactable));
        group.SetInputTips("Confirm:$<Btip-Open>/Move:$<Btip-Select>");
        group.SetActive(true);
    }

    public ZyrelBookCatalogPageEntryInfo? GetEntryInfo(int slotIndex) => entryInfos.ElementAtOrDefault(slotIndex);
}
