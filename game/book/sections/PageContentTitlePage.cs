namespace Zyrel;

/// <summary>The first page, which says whose journal it is. Odd things are kept there, and once the story is over, the post.</summary>
public sealed class PageContentTitlePage : PageContent
{
    private const float UnrollTime = 0.5f;

    /// <summary>Leads to the hour that waits, if there is one.</summary>
    public Button btnGoOn;
    public Button btnPostcards;
    public Text postLabel;

    private ZyrelUINaviGroup naviGroup;
    private ZyrelCanvasGroupTweener? postcardTweener;
    private bool shouldShowPostcards;

    public override void OnPostPageContentLoad()
    {
        InitPostcards();
        naviGroup = Object.Add<ZyrelUINaviGroup>(static group => group.key = "TitlePage");
        naviGroup.SetActive(true);
        naviGroup.SetCandidates(Object.GetAllBelow<StoryGadgetStamp>());
        RefreshNavi();
    }

    /// <summary>The player may be about to see the post arrive.</summary>
    public void InitPostcards()
    {
        shouldShowPostcards = ZyrelGlobalVarAccess.IsGameClear && !ZData.Runtime.IsReturningFromFinalStageSuccessEnd;
        btnPostcards.Object.Active = shouldShowPostcards;
    }

    public void RefreshNavi()
    {
        btnGoOn.Object.Active = UINavigator.GetPageLoaderInstance() is { CanGoOn: true };
        var tips = new List<string>();
        if (btnGoOn.Object.Active) tips.Add("Confirm:$<Btip-GoOn>");
        if (shouldShowPostcards) tips.Add("Switch:$<Btip-CheckPostcards>");
        if (naviGroup.selectables.Count > 0) tips.Add("Move:$<Btip-Select>");
        naviGroup.SetInputTips(string.Join('/', tips));
    }

    [Callable]
    public void GoOn() => UINavigator.GetPageLoaderInstance()?.GoOnFromTitle();

    [Callable]
    public void OnClickOpenPostcards()
    {
        if (btnPostcards.Object.Active) UINavigator.GetPageLoaderInstance()?.AttachPostcardAddLayer();
    }

    /// <summary>The post falls onto the page.</summary>
    public void AnimateShowPostcards(ZyrelVoidDelegate? onEnd)
    {
        shouldShowPostcards = true;
        var tweener = postcardTweener ??= new(btnPostcards.Object.GetOrAdd<CanvasGroup>(), this) { AniCurve = ZyrelAnimationCurves.Presets.QuartEaseOut };
        btnPostcards.Object.Active = true;
        ZyrelSoundManager.TriggerSound("paper_unroll");
        tweener.SetRT(3, btnPostcards.Object.Rect!.Anchored * 0.18f, offsetFromInitAp: true);
        tweener.AnimateRestoreRT(UnrollTime, () =>
        {
            RefreshNavi();
            onEnd?.Invoke();
        });
        tweener.AnimateAlphaFade(0.2f, fadeIn: true);
    }

    protected override void OnUpdate()
    {
        postLabel.Words = ZyrelGlobalVarAccess.IsPostRead ? "$<Journal-Post-Read>" : "$<Journal-Post>";
        if (naviGroup is not { IsActiveGroup: true }) return;
        if (ZyrelInput.switchX && ZyrelInput.Take(this)) OnClickOpenPostcards();
        else if (btnGoOn.Object.Active && ZyrelInput.confirm && ZyrelInput.Take(this)) GoOn();
        else if (shouldShowPostcards && UIEvents.Selected is null && ZyrelInput.confirm && ZyrelInput.Take(this)) OnClickOpenPostcards();
    }
}
