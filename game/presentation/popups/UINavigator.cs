namespace Zyrel;

/// <summary>The screens that anybody may open from anywhere.</summary>
public static class UINavigator
{
    /// <summary>Asks the player something. It stays until it is answered, whatever scene is opened meanwhile.</summary>
    /// <param name="cancelDelegate">Without one there is nothing to choose, only to agree with.</param>
    public static ConfirmMaskLayer? ShowTopConfirm(string text, Action? confirmDelegate, Action? cancelDelegate, bool xl, bool textCenter)
    {
        var misc = ZData.Config.globalVarConfig.miscellaneous;
        if ((xl ? misc.topConfirmXLTemplate : misc.topConfirmTemplate)?.Make<ConfirmMaskLayer>() is not { } layer) return null;
        if (textCenter) layer.optionalText.Alignment = Anchor.Center;
        layer.SetOptionalText(text);
        layer.SetCancelButtonActive(cancelDelegate is not null);
        layer.SetConfirmDelegate(confirmDelegate);
        layer.SetCancelDelegate(cancelDelegate);
        Scenes.Keep(layer.Object);
        return layer;
    }
}
