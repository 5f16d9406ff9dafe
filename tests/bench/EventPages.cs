/*
 * Gives one stage eighteen story events with two options each, makes them all active in the save,
 * and opens the envelope on that stage. The config and the save are filled before the scene is
 * loaded and the envelope is made from them. Each run then selects the other page and draws one
 * frame.
 */
namespace Zyrel.Benchmarks;

/// <summary>The player leafs through an envelope with twice nine events, each of which can be told in two ways.</summary>
internal static class EventPages
{
    private const int Events = 18;

    public static Action Prepare()
    {
        StageIDPair hour = new(1, 1);
        // Read before the list is replaced, because the new events all borrow this icon.
        var picture = hour.StageInfo!.storyEvents[0].info.icon;
        hour.StageInfo.storyEvents = [.. Enumerable.Range(1, Events).Select(id => new StageStoryEvent
        {
            type = StageStoryEventType.OverrideOption, info = { id = id, icon = picture, text = "Somebody did something." },
            overrideOptions = [new() { id = 1, icon = picture, text = "Or something else." }, new() { id = 2, icon = picture, text = "Or nothing." }],
        })];
        foreach (var ev in hour.StageInfo.storyEvents)
            foreach (var option in ev.overrideOptions) hour.GetOrCreateStageSave!.SetStoryEventActive(ev.id, option.id);
        ZyrelDataManager.Instance.LoadSceneByName("gallery-quests");
        do Run();
        while (Scenes.IsLoading);
        var envelope = Assets.Get<Template>("thinking/envelope").Make<ZyrelEventPicker>(Scenes.Find<QuestCenterUI>()!.Object);
        envelope.Init(ZData.Config.reasonConfig.topics[0], [hour], isForReasoning: true);
        envelope.ToggleUI(true);
        // A second of frames at a step of 1/60, so that the opening is not measured.
        for (var i = 0; i < 60; i++) Run();
        var page = 0;
        return () =>
        {
            // Goes 1, 0, 1, 0, so every run really changes the page.
            envelope.SelectStage(hour, page = 1 - page);
            Run();
        };
    }

    private static void Run() => Frame.Run(Clock.FixedStep!.Value, InputFrame.Empty);
}
