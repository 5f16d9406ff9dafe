namespace Zyrel;

/// <summary>The console's page about one stage. What is changed there also counts for the visit, if the stage is being played.</summary>
public sealed class ZyrelDevStageTab : Component
{
    public Text title;
    public ZyrelDevStageTab_Info info;
    public ZyrelDevStageTab_Event events;
    public ZyrelDevStageTab_Quest quests;

    public void InitWithStage(StageIDPair stage)
    {
        title.Words = $"Stage{stage}\n{stage.StageInfo?.stageName}";
        info.Init(stage);
        events.Init(stage);
        quests.Init(stage);
    }
}
