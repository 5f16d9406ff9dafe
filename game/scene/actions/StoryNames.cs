namespace Zyrel;

/// <summary>Looks up what lists of actions name by numbers and words. A slip there would do nothing, and nobody would hear of it.</summary>
/// <param name="stage">Whose numbers are meant; null in a template, which any stage may use.</param>
/// <param name="fault">What is wrong already when there is no such stage.</param>
internal readonly struct StoryNames(StageInfo? stage, string? fault = null)
{
    /// <summary>Those of the stage that a scene belongs to.</summary>
    public StoryNames(string file)
        : this(Config.Get<StageStorylinesConfig>().GetStageInfoBySceneName(Path.GetFileNameWithoutExtension(file), includeSubScene: true, bypassLog: true)) { }

    public StoryNames(int storylineID, int localStageID)
        : this(Config.Get<StageStorylinesConfig>().GetStageInfoByID(storylineID, localStageID), $"there is no stage {storylineID}-{localStageID}") { }

    public static string? Miss(object? found, string what) => found is null ? $"there is no {what}" : null;

    public string? Miss(Func<StageInfo, object?> find, string what) => stage is null ? fault : Miss(find(stage), what);

    public string? MissStage() => stage is null ? fault : null;
    public string? MissEvent(int id, int option) => Miss(stage => Array.Find(stage.storyEvents, ev => ev.id == id)?.GetOverrideOption(option), option == 0 ? $"event {id}" : $"event {id} option {option}");

    /// <summary>Room is made only for what can be written down at once. Any other event would happen, but be forgotten.</summary>
    public string? MissButterflyEffect(int id) => Miss(stage => stage.EnumerateButterflyEvents().FirstOrDefault(ev => ev.id == id), $"butterflyEffect {id}");
    public string? MissQuest(int id) => Miss(stage => Array.Find(stage.questChain.events, ev => ev.id == id), $"quest {id}");
    public string? MissEffect(int id) => Miss(stage => stage.GetButterflyEffectByLocalID(id), $"effect {id}");
    public string? MissTask(int id) => Miss(stage => stage.GetTaskByLocalID(id), $"task {id}");
    public string? MissClue(int id) => Miss(stage => stage.GetClueByLocalID(id), $"clue {id}");
    public string? MissCheckpoint(int id) => Miss(stage => stage.GetCheckpointByLocalID(id), $"checkpoint {id}");
    public string? MissFlag(int id) => Miss(stage => stage.GetAccessFlag(id), $"flag {id}");
    public string? MissTip(int id) => Miss(stage => Config.Get<TutorialConfig>().GetGroup(stage.associatedTutorialGroupID)?.GetNote(id), $"tip {id}");

    public static string? MissNote(int id) => Miss(Config.Get<GeographyNoteConfig>().GetGeographyNoteByID(id), $"note {id}");
    public static string? MissGadget(int id) => Miss(Config.Get<StoryGadgetConfig>().GetStoryGadget(id), $"gadget {id}");
    public static string? MissMemory(int id) => Miss(Config.Get<ZyrelMemoriesConfig>().Get(id), $"memory {id}");
    public static string? MissMoney(string key) => Miss(Config.Get<ZyrelCurrencyConfig>().GetCurrencyDrop(key), $"money {key}");
    public static string? MissVariable(string name) => Miss(Config.Get<ZyrelGlobalVarConfig>().GetVar(name), $"{name} in config/globals.json");
}
