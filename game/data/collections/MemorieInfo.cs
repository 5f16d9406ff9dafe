namespace Zyrel;

/// <summary>A small story about somebody, found in a stage.</summary>
public sealed class MemorieInfo
{
    [Id] public int id;

    /// <summary>Whom it is about.</summary>
    public int groupId;
    public string title = "";
    public string summary = "";
    public Sprite? icon;
    public ZyrelSpriteRef infoPic = new();
    public string unlockHint = "";
    public string unlockResponse = "";
    public MemorieInfoPage page = new();

    public int PageCount => page.PageCount;
    public string GetPageInfo(int index) => page.GetPageInfo(index);
}

/// <summary>A text of several pages.</summary>
public sealed class MemorieInfoPage
{
    public const char PageSeparator = '/';

    private string[]? pages;
    private LocalizationProfile? language;

    public string title = "";
    public string info = "";

    public int PageCount => Pages.Length;
    public string GetPageInfo(int index) => Pages[index];
    public void ResetCache() => pages = null;

    private string[] Pages
    {
        get
        {
            if (pages is null || language != L10N.currentProfile)
                (pages, language) = (L10N.Localize(info, inScene: false).Split(PageSeparator), L10N.currentProfile);
            return pages;
        }
    }
}
