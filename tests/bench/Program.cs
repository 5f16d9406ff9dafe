using Zyrel.Benchmarks;

// One line each. A figure is the median of many runs, so that a busy machine disturbs it little.
Benchmark[] benchmarks =
[
    new("stage frame", Limit: 2, StageFrame.Prepare),
    new("scene change", Limit: 500, SceneChange.Prepare, Runs: 5),
    new("sound of a frame, 32 sources", Limit: 1, Mixing.Prepare),
    new("text of 300 characters", Limit: 0.3, TextWork.PrepareLayout),
    new("typing step", Limit: 0.05, TextWork.PrepareTyping),
    new("full save, on the disk", Limit: 16, Saving.Prepare, Runs: 50),
    new("all config", Limit: 500, ConfigLoading.Prepare, Runs: 5),
    new("unlocking, 100 stages", Limit: 5, StoryState.PrepareUnlocking),
    new("10000 comparisons of stages", Limit: 1, StoryState.PrepareComparing),
];

Log.Written += static line =>
{
    if (line.Level > LogLevel.Info) Console.Error.WriteLine(line.Text);
};
Clock.FixedStep = 1 / 60.0;
PictureCache.Folder = PictureCache.UsualFolder;
Scenes.Source = new SceneFiles();
UserFiles.Folder = Directory.CreateTempSubdirectory("zyrel-bench-").FullName;
AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(UserFiles.Folder, recursive: true);
IdleCard.Use();
var isFastEnough = true;
foreach (var benchmark in benchmarks)
    if (benchmark.Name.Contains(args.FirstOrDefault() ?? "")) isFastEnough &= benchmark.Measure();
return isFastEnough ? 0 : 1;
