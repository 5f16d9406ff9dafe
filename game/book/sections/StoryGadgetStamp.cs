namespace Zyrel;

/// <summary>An odd thing that was kept. It lies in the journal once the player has it, and says what it is to whoever looks at it.</summary>
public sealed class StoryGadgetStamp : HoverableUI
{
    public int storyGadgetID;

    /// <summary>Says what it is called.</summary>
    public Text? nameText;

    /// <summary>Where its words appear.</summary>
    public SceneObject? tooltipContainer;

    public void RefreshUI() => Object.Active = ZData.Save.storyGadgetSave.IsStoryGadgetCollected(storyGadgetID);

    public override void DoHover(bool isIn)
    {
        if (tooltipContainer is not { } place || UINavigator.GetPageLoaderInstance()?.GetStoryGadgetTooltipBox() is not { } box) return;
        if (!isIn)
        {
            // The box may have gone on to the next thing.
            if (box.Object.Parent == place) box.AnimatedDeactivate();
            return;
        }
        box.Object.SetParent(place);
        box.Object.Active = true;
        box.SetText(Info?.storyGadgetDescription ?? "", animatePopup: true);
    }

    private StoryGadgetInfo? Info => ZData.Config.storyGadgetConfig.GetStoryGadget(storyGadgetID);

    protected override void OnCreate()
    {
        base.OnCreate();
        Initialize();
        nameText?.Words = Info?.storyGadgetName ?? "";
        RefreshUI();
    }
}
