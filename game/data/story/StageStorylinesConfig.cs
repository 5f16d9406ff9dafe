namespace Zyrel;

/// <summary>All storylines with their stages, and what opens one after another.</summary>
[Config("storylines")]
public sealed partial class StageStorylinesConfig
{
    private Dictionary<StageInfo, StageStoryline>? storylineOfStage;

    public string StageStatusText_Success = "已通过";
    public string StageStatusText_Failed = "未通过";
    public string StageStatusText_Default = "进行中...";

    /// <summary>Of a stage that was entered, and has not come to an end.</summary>
    public string StageStatusText_Begun = "";
    public int finalChapterStorylineID = 5;
    public List<StageStoryline> storylines = [];
    public StageIDPair[]? initialUnlockedStages;
    public StageDependencyInfo dependency = new();
    public int[] storylineIdsInDisplayOrder = [];
    public List<StageIDAlias> stageIdAliases = [];
    public List<SpecialRoleNarrationInfo> specialRoleNarrations = [];

    public IEnumerable<StageInfo> EnumerateStages() => storylines.SelectMany(static storyline => storyline.stages);
    public StageStoryline? GetStorylineByID(int storylineID) => storylines.Find(storylineID, static (row, id) => row.storylineID == id);
    public StageInfo? GetStageInfoByID(int storylineID, int localStageID) => GetStorylineByID(storylineID)?.GetStageInfoByLocalID(localStageID);

    /// <summary>The storyline that lists this very stage.</summary>
    public StageStoryline? GetStorylineByStageInfo(StageInfo stage)
    {
        if (storylineOfStage is null)
        {
            storylineOfStage = [];
            foreach (var storyline in storylines)
                foreach (var own in storyline.stages) storylineOfStage.TryAdd(own, storyline);
        }
        if (storylineOfStage.TryGetValue(stage, out var found)) return found;
        Log.Error($"StageInfo {stage.stageName} not found in StageStoryinesConfig.");
        return null;
    }

    public StageInfo? GetStageInfoBySceneName(string sceneName, bool includeSubScene, bool bypassLog)
    {
        foreach (var storyline in storylines)
            if (storyline.GetStageInfoBySceneName(sceneName, includeSubScene) is { } stage) return stage;
        if (!bypassLog) Log.Error($"SceneName {sceneName} not found in StageStorylinesConfig.");
        return null;
    }

    /// <summary>A stage that is shown in another storyline than its own, and the number printed for it there.</summary>
    public sealed class StageIDAlias
    {
        public StageIDPair original;
        public StageIDPair alias;
        public StageIDPair displayedAs;
    }
}

/// <summary>One protagonist's stages in their order.</summary>
public sealed partial class StageStoryline
{
    [Id] public int storylineID;
    public string storylineTitle = "";
    public string storylineInfo = "";
    public List<StageInfo> stages = [];

    /// <summary>Authors may note here where the storyline parts. Nothing in the game reads it.</summary>
    public List<StageStorylineSegment> branchesByGameplay = [];
    public List<StageStorylineSegment> branchesByTimeline = [];

    public StageInfo? GetStageInfoByLocalID(int localID) => stages.Find(localID, static (stage, id) => stage.localStageID == id);

    public StageInfo? GetStageInfoBySceneName(string sceneName, bool includeSubScene) => stages.Find(stage =>
        stage.stageSceneName == sceneName || includeSubScene && stage.subScenes.Any(scene => scene.filename == sceneName));
}

public sealed class StageStorylineSegment
{
    public int fromLocalStageID;
    public int toLocalStageID;
    public int branchAtLocalStageID;
}

public sealed class StageDependencyInfo
{
    public StageDependency[] dependencyList = [];
}

/// <summary>The condition groups that open a stage and that take it away again; 0 for never.</summary>
public sealed class StageDependency
{
    public StageIDPair stageIDPair;
    public int unlockConditionGroup;
    public int discardConditionGroup;

    public bool EvaluateUnlock() => unlockConditionGroup != 0 && ZData.Config.conditionConfig.EvaluateGroup(unlockConditionGroup);
    public bool EvaluateDiscard() => discardConditionGroup != 0 && ZData.Config.conditionConfig.EvaluateGroup(discardConditionGroup);
}
