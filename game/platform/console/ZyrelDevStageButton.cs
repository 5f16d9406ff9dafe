namespace Zyrel;

/// <summary>A stage in the console's grid, in the colour of its progress.</summary>
public sealed class ZyrelDevStageButton : Component
{
    private static readonly Color locked = new(0.5f, 0.5f, 0.5f);
    private static readonly Color unlockable = new(1, 0.9215686f, 0.0156863f);
    private static readonly Color won = new(0, 1, 0);
    private static readonly Color lost = new(1, 0, 0);

    private StageIDPair refStage;

    public Button button;
    public Image image;
    public Text text;

    public Rectangle rectTransform => Object.Rect!;

    public void SetOnClick(ZyrelVoidDelegate action) => button.OnClick.Set(action);

    public void SetStage(StageIDPair stage)
    {
        refStage = stage;
        RefreshButton();
    }

    public void RefreshButton()
    {
        text.Words = refStage.ToString();
        image.Color = refStage.StageSave switch
        {
            null or { IsLocked: true } => locked,
            { IsUnlockable: true } => unlockable,
            { IsFinishedSuccess: true } => won,
            { IsFinishedFailed: true } => lost,
            _ => Color.White,
        };
    }
}
