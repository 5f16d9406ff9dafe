namespace Zyrel;

/// <summary>A stage in the console's grid, in the colour of its progress.</summary>
public sealed class ZyrelDevStageButton : Component
{
    private static readonly Color locked = new(0.5f, 0.5f, 0.5f);
    private static readonly Color unlockable = new(1, 0.9215686f, 0.0156863f);
    private static readonly Color won = new(0, 1, 0);
    private static readonly Color lost = new(1, 0, 0);

    public Image image;
    public Text text;

    private StageIDPair refStage;

    public void SetStage(StageIDPair stage)
    {
        refStage = stage;
        text.Words = stage.ToString();
    }

    protected override void OnUpdate() => image.Color = refStage.StageSave switch
    {
        null or { IsLocked: true } => locked,
        { IsUnlockable: true } => unlockable,
        { IsFinishedSuccess: true } => won,
        { IsFinishedFailed: true } => lost,
        _ => Color.White,
    };
}
