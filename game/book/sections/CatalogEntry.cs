namespace Zyrel;

/// <summary>A line of the list of what is where. What the player has not heard of yet has no name there.</summary>
public sealed class CatalogEntry : Component
{
    public Button stampButton;
    public Image stampImage;
    public Image stampImageDisabled;
    public Text titleText;
    public Text pageNumberText;

    private int pageIndex;

    public void SetEntry(ZyrelBookCatalogPageEntryInfo? info)
    {
        if (info is null)
        {
            Log.Error("CatalogEntry: null entry info.");
            return;
        }
        var isKnown = info.IsKnown;
        pageIndex = info.PageIndex;
        (stampImage.Enabled, stampImageDisabled.Enabled, stampButton.Interactable) = (isKnown, !isKnown, isKnown);
        (stampImage.Sprite, stampImageDisabled.Sprite) = (info.unlockedIcon, info.lockedIcon);
        titleText.Words = isKnown ? info.optionalTitle : "$<UI-Unknown>";
        pageNumberText.Words = $"{pageIndex + 1:00}";
    }

    protected override void OnCreate() => stampButton.OnClick.Add(() => UINavigator.FlipToPageIndex(pageIndex));
}
