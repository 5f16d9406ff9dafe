namespace Zyrel;

/// <summary>Shows the picture beside it in another version to those who read other letters.</summary>
public sealed class LocalizedPicture : Component
{
    private Sprite? usual;

    /// <summary>By the keys of languages, "ja-jp".</summary>
    public Dictionary<string, Sprite> variations = [];

    private Image Image => Get<Image>()!;

    protected override void OnCreate()
    {
        usual = Image.Sprite;
        WhileEnabled(() => L10N.OnLocaleChanged += Refresh, () => L10N.OnLocaleChanged -= Refresh);
        Refresh();
    }

    private void Refresh() => Image.Sprite = variations.GetValueOrDefault(L10N.currentProfile?.localeKey ?? "") ?? usual;
}
