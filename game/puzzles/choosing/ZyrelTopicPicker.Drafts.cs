namespace Zyrel;

/// <summary>Only drafts cost something, and only they are kept: above the sheet lies what was told so far.</summary>
public sealed partial class ZyrelTopicPicker
{
    private const float FileInterval = 150;
    private const float FilesHeight = 280;
    private const float RoomForFiles = 1740;

    private readonly List<ZyrelDraftStamp> draftStamps = [];
    private SlidingPart? filesSlide;
    private bool hasPaid;

    public SceneObject purse;
    public Text coinRemainText;
    public Text penRemainText;

    /// <summary>The strip with all drafts, the one that is not finished among them, and an empty page at its end.</summary>
    public Rectangle files;
    public Template draftStampTemplate;

    /// <summary>Says what the draft under the pointer is about.</summary>
    public ZyrelDraftInfoBar draftInfoBar;

    private static ZyrelDraftSaveData Drafts => ZData.Save.draftSave;
    private static ZyrelCurrencySaveData Currency => ZData.Save.currencySave;
    private static CurrencyInfo Price => ZData.Config.currencyConfig.unlockDraftTopic;

    private static bool IsLocked(IThinkingTopic topic) => topic is DraftTopic draft && !Currency.IsDraftTopicUnlocked(draft.id);

    private void ShowDrafts()
    {
        var isDrafting = kind.what == ThinkingKind.What.Draft;
        purse.Active = isDrafting;
        ShowBalance();
        draftInfoBar.Popup(popup: false, animate: false);
        foreach (var stamp in draftStamps) stamp.Object.Destroy();
        draftStamps.Clear();
        var told = Drafts.save.FindAll(static draft => draft.CanBeRead);
        var hasFiles = isDrafting && told.Count > 0;
        (filesSlide ??= new(files, new(0, FilesHeight), this)).Show(hasFiles);
        if (!hasFiles) return;
        foreach (var draft in told) AddStamp(draft, () => GoAndThink(draft));
        AddStamp(null, () => layer.Navi.Select(pages.Shown.FirstOrDefault().Bar?.buttonBoard));
        var interval = Math.Min(FileInterval, RoomForFiles / draftStamps.Count);
        for (var i = 0; i < draftStamps.Count; i++) draftStamps[i].rectTransform.Anchored = new((i - told.Count / 2f) * interval, 0);
        files.Size = files.Size with { X = (draftStamps.Count + 0.4f) * interval };
    }

    /// <summary>As soon as there is something that it opens.</summary>
    private void ExplainMoney()
    {
        if (topics.Exists(static topic => topic is DraftTopic draft && IsLocked(draft) && !DraftPrices.IsFree(Price, draft))) ZData.Config.uiGuideConfig.TryTriggerFirstDropGuideGroup();
    }

    private void ShowBalance()
    {
        coinRemainText.Words = Currency.GetBalanceText(CurrencyType.Druem);
        penRemainText.Words = Currency.GetBalanceText(CurrencyType.Pen);
    }

    private void AddStamp(DraftSave? draft, ZyrelVoidDelegate onClick)
    {
        var stamp = draftStampTemplate.Make<ZyrelDraftStamp>(files.Object);
        stamp.Object.Name = draft is null ? "New draft" : $"Draft {draftStamps.Count + 1}";
        stamp.InitWithDraftSave(draft);
        stamp.clickDelegate = onClick;
        stamp.SetHoverDelegate((_, isIn) =>
        {
            stamp.SetFocus(isIn);
            if (draft is not null && isIn) draftInfoBar.SetInfoBar(draft);
            draftInfoBar.Popup(isIn && draft is not null, animate: true);
        });
        draftStamps.Add(stamp);
    }

    /// <summary>Opens an evening that was paid for: the draft that was left, or a new one.</summary>
    private void PickDraft(DraftTopic topic, ZyrelDraftInfoBar bar)
    {
        if (IsLocked(topic)) DraftPrices.Ask("$<UI-Draft-Open>", Price, topic, () => UnlockTopic(topic, bar));
        else if (Drafts.GetTempDraft(topic.id) is { } left) GoAndThink(left);
        else if (Drafts.CreateDraft(topic.id) is { } begun) GoAndThink(begun);
        else UINavigator.ShowTopConfirm("$<UI-Draft-GiveUp>", () =>
        {
            Drafts.ClearTempDrafts();
            GoAndThink(Drafts.CreateDraft(topic.id)!);
        }, static () => { }, xl: false, textCenter: true);
    }

    /// <summary>The lock of an evening that costs nothing flies off by itself.</summary>
    private void UnlockFreeTopics()
    {
        foreach (var (bar, index) in pages.Shown.ToList())
            if (topics[index] is DraftTopic topic && IsLocked(topic) && DraftPrices.IsFree(Price, topic)) UnlockTopic(topic, bar);
    }

    private void UnlockTopic(DraftTopic topic, ZyrelDraftInfoBar bar)
    {
        if (!DraftPrices.Pay(Price, topic)) return;
        Currency.SetDraftTopicUnlocked(topic.id);
        hasPaid = true;
        this.SaveChanges();
        ShowBalance();
        SetInteractable(false);
        bar.AnimateUnlock(() =>
        {
            SetInteractable(true);
            // Evenings also open by themselves, several at once, while something else is lit.
            var lit = layer.Navi.LocalSelected;
            pages.Refresh();
            if (ZyrelUI.IsController && lit is not null) layer.Navi.Select(lit);
        });
    }
}
