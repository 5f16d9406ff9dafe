namespace Zyrel;

/// <summary>The memories to be found, and the postcards that come after the end.</summary>
[Config("memories")]
public sealed class ZyrelMemoriesConfig
{
    public List<MemorieInfo> memories = [];
    public List<MemorieInfo> pellrowPostcards = [];

    public MemorieInfo? Get(int id) => memories.Find(id, static (memory, id) => memory.id == id);
    public IEnumerable<MemorieInfo> GetGroupEnumerator(int groupId) => memories.Where(memory => memory.groupId == groupId);

    public int GetPostcardPageCount() => pellrowPostcards.Sum(static card => card.PageCount);

    /// <summary>The postcard that has a page, when the pages of all are counted through, and the page's number on that card; null and -1 after the last.</summary>
    public MemorieInfo? GetPostcardPage(int globalIndex, out int localIndex)
    {
        localIndex = globalIndex;
        foreach (var card in pellrowPostcards)
        {
            if (localIndex < card.PageCount) return card;
            localIndex -= card.PageCount;
        }
        localIndex = -1;
        return null;
    }

    public void ResetPageCache()
    {
        foreach (var memory in memories.Concat(pellrowPostcards)) memory.page.ResetCache();
    }
}
