using System.Collections;

namespace Zyrel;

/// <summary>A page of the journal. It is made when the journal opens there, and gone when another page takes its place.</summary>
public class PageContent : Component
{
    /// <summary>Pages still move a little after they were turned.</summary>
    internal const float SettlingTime = 1.1f;

    private Routine? news;
    private bool isTelling;

    /// <summary>The place in the journal, from 0.</summary>
    [Runtime] public int PageIndex { get; set; }

    /// <summary>The page needs the "back" button itself, so that it does not open the menu.</summary>
    [Runtime] public bool IsCancellable { get; set; }

    /// <summary>Fills the page; it does not lie in the journal yet.</summary>
    public virtual void OnPrePageContentLoad() { }
    public virtual void OnPostPageContentLoad() { }

    /// <summary>Called when the page begins to turn, and once more when it is taken away.</summary>
    public virtual void OnPrePageContentUnload() { }
    public virtual void OnPostPageContentUnload() { }

    /// <summary>Lets go of the page. What it still had to tell would never end, and keep the player from everything.</summary>
    public void Leave()
    {
        Stop(news);
        SetTelling(false);
        OnPrePageContentUnload();
    }

    /// <summary>Gives the keys to a part of the page. "Back" then leads out of it, and not to the menu.</summary>
    /// <param name="andLeftRight">It also wants the keys that turn pages.</param>
    protected void HoldKeys(ZyrelUINaviGroup navi, bool hold, bool andLeftRight = false)
    {
        if (navi.CanGoBack == hold) return;
        navi.priority = hold ? ZyrelUINaviGroup.Priority_HeldPage : ZyrelUINaviGroup.Priority_Default;
        IsCancellable = navi.CanGoBack = hold;
        if (andLeftRight) ZyrelUINaviHandler.Instance.BlockBookPageLR = hold;
        ZyrelUINaviHandler.Instance.NotifyPriorityChange();
    }

    /// <summary>Does something once the page lies still and nothing lies over it, unless the player has turned on by then.</summary>
    protected void WhenSettled(ZyrelVoidDelegate tell)
    {
        news = Start(Wait());

        IEnumerator Wait()
        {
            do yield return RoutineYields.WaitForSeconds(SettlingTime);
            while (UINavigator.GetPageLoaderInstance() is { IsPageFree: false });
            tell();
        }
    }

    /// <summary>Keeps the player from interfering while the page tells its news, and shows the whole journal again after them.</summary>
    protected void SetTelling(bool isTelling)
    {
        if (this.isTelling == isTelling) return;
        this.isTelling = isTelling;
        // What was told once is not told again.
        if (!isTelling) ZyrelDataManager.Instance.SaveWhatWasRead();
        var journal = UINavigator.GetPageLoaderInstance();
        if (!isTelling) journal?.ResetZoom(animate: true);
        journal?.SetPageControlHidden(isTelling, refresh: true);
        UINavigator.SetUIBlock(isTelling);
    }
}
