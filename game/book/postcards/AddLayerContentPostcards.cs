namespace Zyrel;

/// <summary>The post, three months late: a stack of cards over the journal, read from front to back and round again.</summary>
public sealed partial class AddLayerContentPostcards : AddLayerContent
{
    private readonly AssetReceipt addrs = new();
    private int currentIndex;

    /// <summary>The shade behind the stack.</summary>
    public Image closeMask;
    public Button switchButton;

    /// <summary>The number of the card, and the cross: they come and go with the shade.</summary>
    public CanvasGroup indexIndicator;
    public Text indexIndicatorText;

    /// <summary>Holds at least three places for cards, the front one last. Cards stay in their places; the places change their order.</summary>
    public Rectangle postcardLayerRoot;

    private static ZyrelMemoriesConfig Config => ZData.Config.memoriesConfig;
    private static int TotalCount => Config.GetPostcardPageCount();

    private CanvasGroup canvasGroup => Object.GetOrAdd<CanvasGroup>();
    private int LayerCount => postcardLayerRoot.Object.Children.Count;

    public override void OnPreLayerAttach()
    {
        for (var i = 0; i < LayerCount; i++) GetCard(i).RefAddrs = addrs;
        switchButton.OnClick.Add(OnClickNext);
        RefreshCards();
    }

    public override void OnPostLayerAttach()
    {
        base.OnPostLayerAttach();
        Start(AniStackIn());
    }

    public void OnClickNext()
    {
        if (canvasGroup.Interactable) Start(AniSwitchCard());
    }

    [Callable]
    public void Dismiss()
    {
        if (canvasGroup.Interactable) Start(AniStackOut());
    }

    protected override void OnUpdate()
    {
        if (Get<Layer>()!.Takes(ZyrelInput.confirm)) OnClickNext();
    }

    protected override void OnDestroy() => addrs.ReleaseAll();

    private Rectangle GetLayer(int fromFront) => postcardLayerRoot.Object.Children[LayerCount - 1 - fromFront].Rect!;
    private PostcardUI GetCard(int fromFront) => GetLayer(fromFront).Object.GetBelow<PostcardUI>()!;

    private void RefreshCards()
    {
        for (var i = 0; i < LayerCount; i++)
            if (Config.GetPostcardPage((currentIndex + i) % TotalCount, out var page) is { } card) GetCard(i).SetMemorie(card, page);
        indexIndicatorText.Words = $"{currentIndex + 1}/{TotalCount}";
        var isLast = currentIndex == TotalCount - 1;
        Get<Layer>()!.Navi.SetInputTips(isLast ? "Confirm:$<Btip-ReadAgain>" : "Confirm:$<Btip-ReadNextCard>");
        if (!isLast || ZyrelGlobalVarAccess.IsPostRead) return;
        ZData.Save.globalVarSave.SetVarBoolValue(ZyrelGlobalVarAccess.Key_PostRead, true);
        ZyrelDataManager.Instance.SaveCurrentPlayerData();
    }
}
