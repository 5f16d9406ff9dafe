namespace Zyrel;

public sealed partial class ButtonIconTip
{
    private const string KeyCap = "KB_Char_";

    private readonly List<Image> iconClones = [];

    /// <summary>Shows the icons of an action, or those of this very key; several are joined by '&amp;'.</summary>
    public void SetIcon(string iconKey)
    {
        if (ZData.Config.buttonIconConfig.GetVariationGroup(iconKey) is { } group) iconKey = KeyIn(group);
        var keys = iconKey == "" ? [] : iconKey.Split('&');
        while (iconClones.Count < keys.Length - 1) iconClones.Add(CloneIcon());
        for (var i = -1; i < iconClones.Count; i++)
        {
            var image = i < 0 ? icon : iconClones[i];
            image.Object.Active = i + 1 < keys.Length;
            if (image.Object.Active) Show(image, keys[i + 1]);
        }
        (icon.Rect.LocalScale, icon.Rect.LocalAngles) = (Vector3.One, Vector3.Zero);
        Layout.Rebuild(Object);
    }

    private string KeyIn(IconTipVariationGroup group) => overrideVariation switch
    {
        OverrideVariationType.Controller => group.controllerKey,
        OverrideVariationType.Keyboard => group.keyboardKey,
        _ => group.activeKey,
    };

    private Image CloneIcon()
    {
        var copy = icon.Object.Copy(icon.Object.Parent);
        copy.SiblingIndex = icon.Object.SiblingIndex + iconClones.Count + 1;
        return copy.Get<Image>()!;
    }

    /// <summary>A key is as wide as the word on it, all else as its picture.</summary>
    private void Show(Image image, string iconKey)
    {
        var isKey = iconKey.StartsWith(KeyCap);
        image.Sprite = ZData.Config.buttonIconConfig.GetInfo(isKey ? KeyCap : iconKey)?.GetIcon(style);
        image.Enabled = image.Sprite is not null;
        if (!image.Enabled) Log.Error($"ButtonIconTip: there is no icon \"{iconKey}\"", this);
        Write(image, isKey ? Desktop.KeyCap(iconKey[KeyCap.Length..]) : null);
        image.UseNativeSize();
    }

    /// <param name="word">What stands on a key; null for a picture without one.</param>
    private static void Write(Image image, string? word)
    {
        if (image.Object.GetBelow<Text>(withInactive: true) is { } letter)
        {
            letter.Words = word ?? "";
            letter.Object.Active = word is not null;
        }
        if (image.Get<ContentFitter>() is { } fitter) fitter.Enabled = word is not null;
    }
}
