namespace Zyrel;

/// <summary>The memories of one person, opened over the journal: a row of stamps, and the picture and words of the chosen one.</summary>
public sealed partial class AddLayerContentMemories : AddLayerContent
{
    private const float FadeTime = 0.2f;

    public CanvasGroup canvasGroup;
    public CanvasGroup imgCanvasGroup;
    public CanvasGroup textCanvasGroup;
    public Image imgPicture;
    public Text textInfo;

    /// <summary>Where a memory may be found, as long as it is not, and the sentence that says so.</summary>
    public Text textHint;
    public string tipHintFormat = "{0}";
    public Rectangle handSign;

    /// <summary>These turn the pages, and are not there when there is only one.</summary>
    public Button btnPrev;
    public Button btnNext;
    public List<MemorieStamp> stamps = [];

    private readonly List<int> idGroupList = [];
    private readonly AssetReceipt addrs = new();
    private Action<int>? markAsReadDelegate;
    private ZyrelCanvasGroupTweener textTweener;
    private ZyrelCanvasGroupTweener imgTweener;
    private ZyrelUITweener? handTweener;
    private int currentStampIndex = -1;
    private int currentMemoriePageIndex;

    private static ZyrelMemoriesConfig MConfig => ZData.Config.memoriesConfig;
    private static ZyrelMemoriesSaveData MSave => ZData.Save.memoriesSave;

    private MemorieStamp CurrentStamp => stamps[currentStampIndex];
    private int AvailablePages => AvailablePagesOf(CurrentStamp.ID);

    /// <summary>Told of each memory that was looked at.</summary>
    public void SetMarkAsReadDelegate(Action<int> callback) => markAsReadDelegate = callback;

    /// <summary>Opens a memory among the others of the same person.</summary>
    public void InitWithMemorieID(int id)
    {
        if (MConfig.Get(id) is not { } memory) return;
        idGroupList.Clear();
        idGroupList.AddRange(MConfig.GetGroupEnumerator(memory.groupId).Select(static memory => memory.id));
        while (stamps.Count < idGroupList.Count) stamps.Add(stamps[^1].Object.Copy(stampRoot).Get<MemorieStamp>()!);
        for (var i = 0; i < stamps.Count; i++)
        {
            var stamp = stamps[i];
            stamp.Object.Active = i < idGroupList.Count;
            if (!stamp.Object.Active) continue;
            stamp.Index = i;
            stamp.SetID(idGroupList[i]);
            stamp.SetHoverDelegate(OnHoverStamp);
            stamp.SetClickDelegate(OnClickStamp);
            stamp.SetPageIndicatorCount(AvailablePagesOf(stamp.ID));
            stamp.SetPageIndicatorIndex(-1);
            stamp.SetLabelType(MemorieStamp.LabelType.Check);
        }
        Layout.Rebuild(stampRoot);
        var canTurn = idGroupList.Count > 1 || AvailablePagesOf(id) > 1;
        btnPrev.Object.Active = btnNext.Object.Active = canTurn;
        layer.Navi.SetInputTips(canTurn ? "Cancel:$<Btip-Back>/Move:$<UI-MemorieStampPage>" : "Cancel:$<Btip-Back>");
        SelectStamp(idGroupList.IndexOf(id));
    }

    public void SelectStamp(int index)
    {
        Log.Info($"Select stamp index {index}");
        if (index != currentStampIndex)
        {
            if (currentStampIndex >= 0) LeaveStamp(CurrentStamp);
            currentStampIndex = index;
            LookAtStamp(CurrentStamp);
        }
        SetPageIndex(0, animate: true);
    }

    /// <summary>Turns the page. After the last one comes the next memory, or the first page again.</summary>
    public void SwitchPage(bool next, bool overflowToAdjacent)
    {
        var step = next ? 1 : -1;
        var page = currentMemoriePageIndex + step;
        if (page >= 0 && page < AvailablePages) SetPageIndex(page, animate: true);
        else if (overflowToAdjacent) SelectStamp((currentStampIndex + step + idGroupList.Count) % idGroupList.Count);
        else SetPageIndex(0, animate: true);
    }

    public void SetPageIndex(int pageIndex, bool animate)
    {
        var memory = MConfig.Get(CurrentStamp.ID)!;
        var isFound = AvailablePages > 0;
        currentMemoriePageIndex = isFound ? pageIndex : 0;
        Log.Info(isFound ? $"SetPageIndex {pageIndex}" : "ShowLockedPage");
        if (isFound) CurrentStamp.SetPageIndicatorIndex(pageIndex);
        textTweener.AnimateAlphaFadeTo(animate ? FadeTime : 0, 0, () =>
        {
            textInfo.Words = isFound ? memory.GetPageInfo(currentMemoriePageIndex) : "";
            textHint.Words = isFound ? "" : string.Format(L10N.Localize(tipHintFormat, inScene: false), L10N.Localize(memory.unlockHint, inScene: false));
            textTweener.AnimateAlphaFadeTo(FadeTime, 1);
        });
    }

    private static int AvailablePagesOf(int id) => MSave.IsCollected(id) ? MConfig.Get(id)!.PageCount : 0;

    private void LeaveStamp(MemorieStamp stamp)
    {
        stamp.SetPageIndicatorIndex(-1);
        stamp.ShowLabel(false);
        stamp.AnimateHover(false);
        stamp.SetLabelType(MemorieStamp.LabelType.Check);
    }

    private void LookAtStamp(MemorieStamp stamp)
    {
        var isFound = AvailablePages > 0;
        stamp.AnimateHover(true);
        stamp.SetLabelType(AvailablePages > 1 ? MemorieStamp.LabelType.Page : MemorieStamp.LabelType.Check);
        if (ZyrelUI.IsController || AvailablePages < 2) stamp.ShowLabel(false);
        if (isFound)
        {
            MSave.MarkAsRead(stamp.ID);
            markAsReadDelegate?.Invoke(stamp.ID);
            stamp.SetHighlight(false);
        }
        imgTweener.AnimateAlphaFadeTo(FadeTime, 0, () =>
        {
            if (isFound) ShowPicture(stamp);
        });
        PointAt(stamp);
    }

    /// <summary>A picture may arrive when another memory is already chosen.</summary>
    private void ShowPicture(MemorieStamp stamp) => addrs.LoadSpriteInfo(MConfig.Get(stamp.ID)!.infoPic, picture =>
    {
        if (picture is null || stamp != CurrentStamp || isClosing) return;
        imgPicture.Sprite = picture;
        imgTweener.AnimateAlphaFadeTo(FadeTime, 1);
    }, asyncLoad: true);

    private void PointAt(MemorieStamp stamp)
    {
        handSign.Object.Active = true;
        var place = stamp.GetAnchoredPosition();
        if (handTweener is null)
        {
            handSign.Anchored = handSign.Anchored with { X = place.X };
            handTweener = new(handSign, this) { AniCurve = ZyrelAnimationCurves.Presets.ExpoEaseOut, ApplyTweenScale = false };
            handTweener.SetInitRT(Vector3.One, handSign.Anchored with { X = 0 });
        }
        else handTweener.AnimateRT(FadeTime, 1, new(place.X, 0));
    }
}
