using System.Diagnostics;
using Zyrel.Sounds;

// Makes the sounds of the game and writes them to content/sound:
//   dotnet run --project tools/sounds [-- PART OF A NAME] [--pictures FOLDER]
// The longer ones are compressed with oggenc (tools/need vorbis-tools).
// The second column is how loud each is, in LUFS, when the game plays it at full volume: together they make one mix.
(string Key, double Loudness, Func<Tape[]> Make)[] sounds =
[
    ("music/intro", -19.2, Music.Intro),
    ("music/evening", -19.2, Music.Evening),
    ("music/afternoon", -19.2, Music.Afternoon),
    ("music/dark", -19.2, Music.Dark),
    ("music/book-suspense", -19.2, Music.BookSuspense),
    ("music/ending", -19.2, Music.Ending),
    ("music/book-clear", -19.2, Music.BookClear),
    ("music/backwards", -20.5, () => [Music.Backwards()]),
    ("music/cards", -21, () => [Music.Cards()]),
    ("sea/loop", -26, Weather.Sea),
    ("rain/roof", -27, Weather.RainOnRoof),
    ("rain/window", -30, Weather.RainBehindWindow),
    ("lamp/hum", -44, () => [Things.LampHum()]),
    ("clock/loop", -42, () => [Things.ClockLoop()]),
    .. Enumerable.Range(1, 6).Select(i => ($"step/wood-{i}", -34.0, (Func<Tape[]>)(() => [Things.Step(i)]))),
    ("paper/rustle", -33, () => [Things.PaperRustle()]),
    ("paper/page", -31, () => [Things.PageTurn()]),
    .. Enumerable.Range(1, 4).Select(i => ($"talk/tick-{i}", -32.5, (Func<Tape[]>)(() => [Voices.Tick(i)]))),
    ("button/hover", -40, () => [Signs.Hover()]),
    ("button/click", -32, () => [Signs.Click()]),
    ("button/back", -32, () => [Signs.Back()]),
    ("item/take", -27, () => [Things.TakeItem()]),
    ("item/put", -30, () => [Things.PutOnWood()]),
    ("hook/clink", -31, () => [Things.HookClink()]),
    ("item/tokens", -30, () => [Things.Tokens()]),
    ("door/open", -29, () => [Things.DoorOpen()]),
    ("door/knock", -29, () => [Things.Knock()]),
    ("door/close", -27, () => [Things.DoorClose()]),
    ("hen/cluck", -28, () => [Voices.Cluck()]),
    ("hen/sleepy", -30, () => [Voices.SleepyCluck()]),
    ("whistle/howl", -24, () => [Voices.FogWhistle()]),
    ("gull/flock", -38, () => [Voices.Gulls()]),
    ("gull/offended", -31, () => [Voices.OffendedGulls()]),
    ("whistle/breath", -31, () => [Voices.TubeBreath()]),
    ("whistle/tin", -28, () => [Voices.TinWhistle()]),
    ("goat/bleat", -29, () => [Voices.Bleat()]),
    ("stamp/event", -25, () => [Signs.Event()]),
    ("stamp/success", -23, () => [Signs.Success()]),
    ("stamp/failure", -25, () => [Signs.Failure()]),
    ("stamp/butterfly", -25, () => [Signs.Butterfly()]),
    ("stamp/hint", -31, () => [Signs.Hint()]),
    ("typewriter/key", -33, () => [Things.TypeKey()]),
    ("typewriter/space", -32, () => [Things.TypeSpace()]),
    ("ratchet/click", -37, () => [Things.RatchetClick()]),
    ("ratchet/turn", -34, () => [Things.RatchetTurn()]),

    .. Enumerable.Range(1, 4).Select(i => ($"step/stone-{i}", -34.0, (Func<Tape[]>)(() => [Things.StoneStep(i)]))),
    .. Enumerable.Range(1, 4).Select(i => ($"step/garden-{i}", -35.0, (Func<Tape[]>)(() => [Things.GardenStep(i)]))),
    ("sign/question", -33, () => [Signs.Question()]),
    ("sign/surprise", -33, () => [Signs.Surprise()]),
    ("sign/silence", -36, () => [Signs.Silence()]),
    ("sign/song", -33, () => [Signs.Song()]),

    // The journal.
    ("paper/cut-open", -33, () => [Paper.Cut(opens: true)]),
    ("paper/cut-close", -34, () => [Paper.Cut(opens: false)]),
    ("paper/hard-in", -30, () => [Paper.HardPage(comes: true)]),
    ("paper/hard-out", -31, () => [Paper.HardPage(comes: false)]),
    ("paper/cover-open", -29, () => [Paper.Cover(opens: true)]),
    ("paper/cover-close", -28, () => [Paper.Cover(opens: false)]),
    ("paper/envelope-open", -31, () => [Paper.Envelope(opens: true)]),
    ("paper/envelope-close", -32, () => [Paper.Envelope(opens: false)]),
    ("paper/thread-in", -34, () => [Paper.Thread(comes: true)]),
    ("paper/thread-out", -35, () => [Paper.Thread(comes: false)]),
    .. Enumerable.Range(1, 3).Select(i => ($"card/lay-{i}", -34.0, (Func<Tape[]>)(() => [Paper.Card(0.9 + 0.12 * i, 150 + i)]))),
    ("card/open", -31, () => [Paper.Cards(come: true, 4, 160)]),
    ("card/close", -32, () => [Paper.Cards(come: false, 4, 160)]),
    ("card/spread", -31, () => [Paper.Cards(come: true, 9, 170)]),
    ("card/gather", -32, () => [Paper.Cards(come: false, 9, 170)]),
    ("event/in", -31, () => [Signs.Appear("F5:2")]),
    ("event/in-butterfly", -30, () => [Signs.Appear("Bb4 D5 F5:2")]),
    ("event/in-success", -30, () => [Signs.Appear("F5 Bb5:2")]),
    ("event/in-fail", -30, () => [Signs.Appear("Db5 Bb4:2")]),
    ("event/out", -34, () => [Signs.Vanish()]),
    ("button/pop", -35, () => [Signs.Pop("F4")]),
    ("button/pop-click", -33, () => [Signs.Pop("Bb4")]),

    // How the night goes.
    ("stamp/quest-start", -25, () => [Signs.QuestStart()]),
    ("stamp/quest-complete", -23, () => [Signs.QuestComplete()]),
    ("stamp/quest-failed", -25, () => [Signs.QuestFailed()]),
    ("stamp/stage-unlock", -26, () => [Signs.StageUnlock()]),
    ("stamp/checkpoint", -28, () => [Signs.Checkpoint()]),
    ("stamp/place", -29, () => [Signs.GeoNote()]),
    ("stamp/congratulation", -26, () => [Signs.Congratulation()]),
    ("rewrite/success", -25, () => [Signs.RewriteSuccess()]),
    ("rewrite/failed", -27, () => [Signs.RewriteFailed()]),
    ("rewrite/hold-loop", -36, () => [Things.HoldLoop()]),
    ("rewrite/unable", -31, () => [Signs.RewriteUnable()]),
    ("button/pause-in", -30, () => [Signs.Pause(begins: true)]),
    ("button/pause-out", -30, () => [Signs.Pause(begins: false)]),

    // Machines.
    ("typewriter/bell", -30, () => [Machines.TypeBell()]),
    ("typewriter/feed", -32, () => [Machines.TypeFeed()]),
    ("typewriter/eject", -32, () => [Machines.TypeEject()]),
    ("typewriter/rewind", -31, () => [Machines.TypeRewind()]),
    ("ratchet/back", -34, () => [Machines.RatchetBack()]),
    ("ratchet/lock", -32, () => [Machines.Lock()]),
    ("projector/on", -31, () => [Machines.ProjectorOn()]),
    ("projector/off", -32, () => [Machines.ProjectorOff()]),
    ("projector/slide", -30, () => [Machines.ProjectorSlide()]),
    ("projector/loop", -40, () => [Machines.ProjectorLoop()]),
    ("drawer/open", -30, () => [Machines.Drawer(opens: true)]),
    ("drawer/close", -29, () => [Machines.Drawer(opens: false)]),

    // The kitchen, the pavilion, the sky.
    ("kitchen/put", -29, () => [Kitchen.Put()]),
    ("kitchen/hit", -30, () => [Kitchen.Hit()]),
    ("kitchen/bad", -28, () => [Kitchen.Bad()]),
    ("kitchen/flare", -29, () => [Kitchen.Flare()]),
    ("kitchen/log", -29, () => [Kitchen.Log()]),
    ("kitchen/fire", -36, () => [Kitchen.Fire()]),
    ("kitchen/whoosh", -31, () => [Paper.Sweep(0.4, 300, 1500, 180)]),
    ("kitchen/blade-up", -31, () => [Machines.Blade(goesUp: true)]),
    ("kitchen/blade-down", -31, () => [Machines.Blade(goesUp: false)]),
    ("arcade/click", -33, () => [Arcade.Click()]),
    ("arcade/focus", -39, () => [Arcade.Focus()]),
    ("arcade/no", -33, () => [Arcade.No()]),
    ("arcade/attack", -30, () => [Arcade.Attack()]),
    ("arcade/score", -30, () => [Arcade.Score()]),
    ("arcade/import", -29, () => [Arcade.Import()]),
    ("arcade/win", -27, () => [Arcade.Win()]),
    ("arcade/lose", -28, () => [Arcade.Lose()]),
    ("thunder/near", -22, () => [Weather.Thunder(isNear: true)]),
    ("thunder/outside", -28, () => [Weather.Thunder(isNear: false)]),
    ("sea/storm", -24, Weather.Storm),

    // The last hours.
    ("horn/call", -23, () => [LastHours.Horn()]),
    ("boat/rock", -30, () => [LastHours.Rock()]),
    ("tube/spoon", -33, () => [LastHours.Spoon()]),
    ("tube/bench", -29, () => [LastHours.Bench()]),
    ("tube/pail", -31, () => [LastHours.Pail()]),
    ("lamp/spark", -36, () => [LastHours.Spark()]),
    ("lamp/breath", -36, () => [LastHours.Breath()]),
    ("lamp/lights", -27, () => [LastHours.LampLights()]),
    ("lamp/turns", -30, () => [LastHours.LensTurns()]),

    // What comes out of boxes.
    ("radio/saw", -29, () => [Boxes.Saw()]),
    ("radio/weather", -32, () => [Boxes.WeatherReport()]),
    ("radio/listening", -32, () => [Boxes.Listening()]),
    ("radio/good-evening", -30, () => [Voices.GoodEvening()]),
    ("player/winding", -27, () => [Boxes.Winding()]),
    ("player/leaving", -21, Boxes.Leaving),
    ("player/leaving-later", -21, Boxes.LeavingLater),
    ("player/soup", -21, Boxes.Soup),
    ("arcade/loop", -25, () => [Boxes.Cabinet()]),
    ("spring/loop", -41, () => [Machines.Springs()]),
    ("ratchet/roll-loop", -36, () => [Machines.Roll()]),
];

var pictures = args.SkipWhile(word => word != "--pictures").ElementAtOrDefault(1);
var wanted = args.FirstOrDefault(word => word != "--pictures" && word != pictures) ?? "";
foreach (var (key, loudness, make) in sounds.Where(sound => sound.Key.Contains(wanted)))
{
    var tapes = make();
    var rate = tapes[0].Rate;
    var volume = Math.Pow(10, (loudness - Loudness.Of(rate, [.. tapes.Select(tape => tape.Samples)])) / 20);
    foreach (var tape in tapes) tape.Shape(_ => volume);
    var peak = tapes.Max(tape => tape.Samples.Max(Math.Abs));
    Console.WriteLine($"{key,-16}{tapes[0].Samples.Length / (double)rate,6:0.00} s   peak {20 * Math.Log10(peak),6:0.0} dB");

    var samples = new short[tapes[0].Samples.Length * tapes.Length];
    for (var i = 0; i < samples.Length; i++)
        samples[i] = (short)Math.Clamp(Math.Round(tapes[i % tapes.Length].Samples[i / tapes.Length] * 32767), -32768, 32767);
    var path = ContentFolder.PathOf($"sound/{key}.wav");
    Directory.CreateDirectory(Path.GetDirectoryName(path)!);
    WavFile.Write(path, new(samples, tapes.Length, rate));
    if (!tapes[0].IsRound && tapes[0].Samples.Length >= rate) Compress(path);
    if (pictures is not null) Portrait.Draw(tapes[0], Path.Combine(pictures, key.Replace('/', '-') + ".png"));
}

// What lasts a second or more would fill the repository otherwise. Loops stay as they are, or one might hear their seam.
static void Compress(string path)
{
    using var encoder = Process.Start("oggenc", ["--quiet", "--quality", "4", "--serial", "1", path]);
    encoder.WaitForExit();
    if (encoder.ExitCode != 0) throw new InvalidOperationException($"oggenc could not read {path}");
    File.Delete(path);
}
