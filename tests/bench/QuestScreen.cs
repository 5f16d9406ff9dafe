/*
 * Replaces the quests of two stages with twenty events each, all active in the save, before the
 * scene that shows them is loaded. Each run selects the stage that is not shown and runs one
 * frame.
 */
namespace Zyrel.Benchmarks;

/// <summary>The player turns to another quest, and it has twenty events.</summary>
internal static class QuestScreen
{
    private const int Events = 20;

    public static Action Prepare()
    {
        StageIDPair one = new(1, 1), other = new(2, 1);
        foreach (var stage in (StageIDPair[])[one, other])
        {
            // The old icon is read before the new chain takes its place.
            stage.StageInfo!.questChain = MakeQuest(stage.StageInfo.questChain.events[0].info.icon);
            for (var id = 1; id <= Events; id++) stage.GetOrCreateStageSave!.SetQuestEventActive(id);
        }
        ZyrelDataManager.Instance.LoadSceneByName("gallery-quests");
        do Run();
        while (Scenes.IsLoading);
        var screen = Scenes.Find<QuestCenterUI>()!;
        var isOther = false;
        return () =>
        {
            // The first run turns to the other stage, the second back to the first.
            isOther = !isOther;
            screen.SelectQuestStage(isOther ? other : one);
            Run();
        };
    }

    /// <summary>
    /// Events lie in rows of five and take their type from the column: i = 7 gives id 8, type 2 and
    /// grid (2, 3). The chain joins the ids 1 to 20 in one line.
    /// </summary>
    private static StageQuestChain MakeQuest(Sprite? picture) => new()
    {
        chains = new(string.Join(IDChain.Separator_ID, Enumerable.Range(1, Events))),
        events = [.. Enumerable.Range(0, Events).Select(i => new StageQuestEvent
        {
            info = { id = i + 1, icon = picture, text = "Somebody did something." },
            type = (StageQuestEventType)(i % 5), grid = new(i / 5 + 1, i % 5 + 1), extraStampDirection = ExtraStampDirection.Down,
        })],
    };

    private static void Run() => Frame.Run(Clock.FixedStep!.Value, InputFrame.Empty);
}
