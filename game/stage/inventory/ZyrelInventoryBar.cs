namespace Zyrel;

/// <summary>The things that the player carries, to look at and to use.</summary>
/// <remarks>An item is looked at first, then chosen, and then used: by itself, or on something in the scene.</remarks>
public sealed partial class ZyrelInventoryBar : Component
{
    /// <summary>What the further texts of an item are for.</summary>
    public enum FrameworkInventoryPropertyID { Tooltip, ButtonLabel, SelfUseStages }

    private readonly List<UIEventDelegateObject> buttonItems = [];
    private readonly List<ZyrelUITweener> buttonTweeners = [];
    private CanvasGroup canvasGroup;
    private ZyrelUINaviGroup navi;

    public Rectangle buttonsParent;

    /// <summary>The button of one item; its last picture shows the item.</summary>
    public Template buttonTemplate;
    public Template hoverTooltipBoxTemplate;
    public Template? actionBoxTemplate;

    /// <summary>Pops up over an item that the mouse points at, and says what a click does.</summary>
    public Rectangle focusIcon;
    public string focusIconDefaultLabel = "";

    /// <summary>Darkens the scene while an item is in hand.</summary>
    public Image? focusBlackMask;

    /// <summary>Whether an item can be used by itself here, without a thing to use it on.</summary>
    public static bool CheckInvItemSelfUsableInCurrentStage(InventoryItem? item)
    {
        if (item?.Examine is null) return false;
        if (item.Texts.GetValueOrDefault((int)FrameworkInventoryPropertyID.SelfUseStages, "") is not { Length: > 0 } stages) return true;
        return Array.Exists(stages.Split('/'), static stage => StageIDPair.Parse(stage) is { } pair && pair.Equals(ZData.Runtime.CurrentStage));
    }

    /// <summary>Brings the buttons in line with what is carried.</summary>
    public void RefreshItems()
    {
        if (isHolding && Inventory.Selected is null) PutAwayWhatIsGone();
        ShowActionBox(false);
        SetFocusObject(null);
        while (buttonItems.Count < Inventory.Items.Count) AddButton();
        while (buttonItems.Count > Inventory.Items.Count) RemoveButton();
        for (var i = 0; i < buttonItems.Count; i++) buttonItems[i].Object.GetAllBelow<Image>()[^1].Sprite = Inventory.Items[i].Picture;
        buttonsParent.Size = new(ButtonWidth * buttonItems.Count, ButtonWidth);
        SetVisible(buttonItems.Count > 0);
        // What was looked at may be gone, and with it the way back to walking.
        if (navi.isGroupEnabled && Inventory.Selected is null) SetNaviGroupActive(focusMode == FocusMode.Navi);
    }

    public void SetVisible(bool visible) => canvasGroup.Alpha = visible ? 1 : 0;

    /// <summary>A locked bar can be seen, but not used.</summary>
    public void SetLocked(bool locked) => canvasGroup.Interactable = canvasGroup.BlocksPointer = !locked;

    /// <summary>While the items have the keys, the other buttons do not say theirs.</summary>
    private static void SetBarIconTipVisible(bool visible)
    {
        foreach (var tip in StageUI.Current?.Object.GetAllBelow<ButtonIconTip>(withInactive: true) ?? [])
            if (tip.Object.GetAbove<InventoryActionBox>() is null) tip.SetActive(visible);
        StageUI.Current?.RefreshPauseButton();
    }

    protected override void OnCreate()
    {
        canvasGroup = Object.GetOrAdd<CanvasGroup>();
        navi = Object.Add<ZyrelUINaviGroup>(group => (group.key, group.priority) = ("InventoryBar", ZyrelUINaviGroup.Priority_AddLayer));
        navi.SetInputTips(BarTips);
        ShowFocusBlackMask(false, animateFade: false);
    }

    protected override void OnStart() => RefreshItems();

    /// <summary>The first item is the rightmost one.</summary>
    private float PlaceOf(int index) => -ButtonWidth * (index + 0.5f);
    private float ButtonWidth => buttonTemplate.Pattern.Rect!.Size.X;

    private void AddButton()
    {
        var button = buttonTemplate.Make<UIEventDelegateObject>(buttonsParent.Object);
        button.Object.Rect!.Anchored = new(PlaceOf(buttonItems.Count), 0);
        button.onPointerClick = OnItemButtonClick;
        button.onPointerEnter = OnItemButtonPointerEnter;
        button.onPointerExit = OnItemButtonPointerExit;
        buttonItems.Add(button);
        // The button stays under the pointer; what it shows is lifted.
        buttonTweeners.Add(new(button.Object.Children[0], this) { ApplyTweenScale = false });
    }

    private void RemoveButton()
    {
        buttonItems[^1].Object.Destroy();
        buttonItems.RemoveAt(buttonItems.Count - 1);
        buttonTweeners.RemoveAt(buttonTweeners.Count - 1);
    }

    private InventoryItem? GetItem(int index) => index >= 0 && index < Inventory.Items.Count ? Inventory.Items[index] : null;
    private static int IndexOf(InventoryItem item) => Inventory.Items.Index().First(entry => entry.Item == item).Index;
    private int IndexOf(SceneObject? button) => buttonItems.FindIndex(other => other.Object == button);
}
