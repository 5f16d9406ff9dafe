namespace Zyrel;

/// <summary>Bookmarks, which lead to the parts of the journal. Keys and pads have them for themselves while they choose one.</summary>
public abstract class Bookmarks : Component
{
    /// <summary>What there are bookmarks for, in the order of the pages.</summary>
    protected enum Part { Map, Story, Memories, Places }

    /// <summary>Something else beside them that keys and pads reach after the last bookmark.</summary>
    public Button? extraButton;

    protected ZyrelUINaviGroup navi;

    public bool IsNaviFocus => navi is { isGroupEnabled: true };

    /// <summary>The part that the open page belongs to; null where no bookmark leads.</summary>
    protected static Part? OpenPart
    {
        get
        {
            var (page, book) = (ZData.Runtime.mainPageIndex, PageLoader.Book);
            return page == book.GetMapPageIndex() ? Part.Map
                : page < book.GetStoryPageStartIndex() ? null
                : page <= book.GetStoryPageEndIndex() ? Part.Story
                : page == book.GetMemoriePageIndex() ? Part.Memories
                : page >= book.GetPlacesStartIndex() && page <= book.GetGeoPageEndIndex() ? Part.Places
                : null;
        }
    }

    /// <summary>The one that keys and pads come to first.</summary>
    protected abstract int CurrentIndex { get; }

    /// <summary>Gives the keys to the bookmarks, or back to the page.</summary>
    public virtual void SetNaviFocus(bool focus)
    {
        if (focus == IsNaviFocus) return;
        ZyrelSoundManager.TriggerSound("event_focus");
        navi.SetActive(focus);
        navi.Cancel();
        ZyrelUINaviHandler.Instance.Update();
        if (focus) navi.SelectIndex(CurrentIndex);
    }

    protected override void OnCreate()
    {
        navi = Get<ZyrelUINaviGroup>()!;
        if (extraButton is not { } extra) return;
        extra.OnClick.Add(LetGo);
        navi.SetCandidates([.. navi.selectables, extra]);
    }

    protected virtual void LeadTo(Button bookmark, Func<int> page) => bookmark.OnClick.Add(() =>
    {
        LetGo();
        UINavigator.FlipToPageIndex(page());
    });

    /// <summary>The press that chose a bookmark is not for the page as well.</summary>
    protected virtual void LetGo()
    {
        ZyrelInput.Take(this);
        SetNaviFocus(false);
    }
}
