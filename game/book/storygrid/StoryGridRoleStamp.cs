namespace Zyrel;

/// <summary>The emblem of a storyline's person, on a stamp that shows which one is chosen.</summary>
public sealed class StoryGridRoleStamp : HoverableUI
{
    public enum StampStyle { Hidden, Full, IconOnly, StampOnly }

    public Image? stampImage;
    public Image? roleImage;

    /// <summary>Where the person's words appear.</summary>
    public Rectangle? speechContainer;
    public Text? optionalLabel;
    public Image? optionalMarkCurrent;
    public Image? optionalMarkFinished;
    public Image? optionalMarkNew;

    private (Graphic Part, Color Color)[]? parts;

    public int StorylineID { get; set; }
    [Runtime] public StampStyle style { get; private set; } = StampStyle.Full;

    public Rectangle? GetSpeechContainer() => speechContainer;
    public void SetLabel(string text) => optionalLabel?.Words = text;

    /// <summary>Shows whose stage it is, and its number there.</summary>
    public void SetRoleIconByStage(StageIDPair stage)
    {
        var shown = stage.DisplayAlias;
        if (shown.IsNull) return;
        roleImage?.Sprite = ZData.Config.locationConfig.GetStoryline(shown.storylineID)?.draftStamp;
        SetLabel($"{shown.localStageID}");
    }

    public void SetStyle(bool showStamp, bool showIcon)
    {
        stampImage?.Enabled = showStamp;
        roleImage?.Enabled = showIcon;
        style = (showStamp, showIcon) switch
        {
            (true, true) => StampStyle.Full,
            (true, false) => StampStyle.StampOnly,
            (false, true) => StampStyle.IconOnly,
            _ => StampStyle.Hidden,
        };
    }

    /// <summary>Half as bright as it was drawn, or as it was drawn.</summary>
    public void SetBright(bool isBright)
    {
        parts ??= [.. from part in (Graphic?[])[stampImage, roleImage, optionalLabel, optionalLabel?.Object.Parent?.Get<Graphic>()]
                      where part is not null select (part, part.Color)];
        foreach (var (part, color) in parts)
            part.Color = isBright ? color : ZyrelImageTweener.ColorWithBrightness(color, color.ToHsv().Value / 2);
    }

    public void SetMarkCurrent(bool isShown) => optionalMarkCurrent?.Enabled = isShown;
    public void SetMarkFinished(bool isShown) => optionalMarkFinished?.Enabled = isShown;
    public void SetMarkNew(bool isShown) => optionalMarkNew?.Enabled = isShown;

    protected override void OnCreate()
    {
        base.OnCreate();
        Initialize();
    }

    protected override void OnUpdate()
    {
        if (style != StampStyle.Hidden) base.OnUpdate();
    }
}
