using Zyrel.Benchmarks;

// What the drawing itself costs, as long as there is a real card to ask. The time is that of all processors.
// It takes some seconds until what stands still has become a picture.
Benchmark[] drawn =
[
    new("drawn stage, 1280x720", Limit: 45, () => DrawnFrame.Prepare("stage-1-1", 1280, 720), Runs: 200) { Clock = Benchmark.ProcessorTime },
    new("drawn stage, 1920x1080", Limit: 100, () => DrawnFrame.Prepare("stage-1-1", 1920, 1080), Runs: 200) { Clock = Benchmark.ProcessorTime },
    new("drawn minigame, two frames", Limit: 72, OpenMinigame.PrepareDrawn, Runs: 200) { Clock = Benchmark.ProcessorTime },
    new("drawn pier, 1280x720", Limit: 45, () => DrawnFrame.Prepare("stage-2-1", 1280, 720), Runs: 200) { Clock = Benchmark.ProcessorTime },
    new("drawn pier, 1920x1080", Limit: 100, () => DrawnFrame.Prepare("stage-2-1", 1920, 1080), Runs: 200) { Clock = Benchmark.ProcessorTime },
    new("drawn desk, 1280x720", Limit: 40, () => DrawnFrame.Prepare("main", 1280, 720), Runs: 200) { Clock = Benchmark.ProcessorTime },
];

// One line each. A figure is the median of many runs, unless it says otherwise, so that a busy machine disturbs it little.
Benchmark[] benchmarks =
[
    new("stage frame", Limit: 2, StageFrame.Prepare),
    new("frame with six speakers", Limit: 2, SixSpeakers.Prepare),
    new("frame with a minigame", Limit: 2, OpenMinigame.Prepare, Runs: 150),
    new("300 gulls, 40 in view", Limit: 4, BareStage.PrepareCrowd) { Share = 0.98 },
    new("frame with 200 things to use", Limit: 0.5, BareStage.PrepareThings),
    new("scene change", Limit: 500, SceneChange.Prepare, Runs: 5),
    // From here on some put more into the story than it has.
    new("another quest, 20 events", Limit: 16, QuestScreen.Prepare),
    new("nine other events", Limit: 2, EventPages.Prepare),
    new("mind map, opened", Limit: 10, MindmapBoard.PrepareOpening, Runs: 50),
    new("mind map, step of a drag", Limit: 0.3, MindmapBoard.PrepareDragging),
    new("frame while leafing", Limit: 4, JournalPages.PrepareLeafing),
    new("journal page, 100 stages", Limit: 8, JournalPages.PrepareFullPage, Runs: 50),
    new("sound of a frame, 32 sources", Limit: 1, Mixing.Prepare),
    new("text of 300 characters", Limit: 0.3, TextWork.PrepareLayout),
    new("typing step", Limit: 0.05, TextWork.PrepareTyping),
    new("1000 running tweens", Limit: 0.3, Tweening.Prepare),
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
// Who has not heard the prologue yet is not let near the desk.
foreach (var save in Directory.GetFiles(Path.Combine(ContentFolder.Root, "../tests/play/saves/empty"))) File.Copy(save, Path.Combine(UserFiles.Folder, Path.GetFileName(save)));
AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(UserFiles.Folder, recursive: true);
var isFastEnough = !IsWanted(SceneMemory.Name) || SceneMemory.Measure();
Measure(drawn);
IdleCard.Use();
Measure(benchmarks);
return isFastEnough ? 0 : 1;

void Measure(Benchmark[] list)
{
    foreach (var benchmark in list)
        if (IsWanted(benchmark.Name)) isFastEnough &= benchmark.Measure();
}

bool IsWanted(string name) => name.Contains(args.FirstOrDefault() ?? "");
