using Zyrel.Sounds;

// Makes the sounds of the game and writes them to content/sound:
//   dotnet run --project tools/sounds [-- PART OF A NAME] [--pictures FOLDER]
// The second column is how loud each is, in LUFS, when the game plays it at full volume: together they make one mix.
(string Key, double Loudness, Func<Tape[]> Make)[] sounds =
[
    ("music/evening", -18.4, () => [Music.Evening()]),
    ("sea/loop", -29, Weather.Sea),
    ("rain/roof", -30, Weather.RainOnRoof),
    ("rain/window", -33, Weather.RainBehindWindow),
    ("lamp/hum", -44, () => [Things.LampHum()]),
    ("clock/loop", -42, () => [Things.ClockLoop()]),
    .. Enumerable.Range(1, 6).Select(i => ($"step/wood-{i}", -34.0, (Func<Tape[]>)(() => [Things.Step(i)]))),
    ("paper/rustle", -33, () => [Things.PaperRustle()]),
    ("paper/page", -31, () => [Things.PageTurn()]),
    .. Enumerable.Range(1, 4).Select(i => ($"talk/tick-{i}", -36.0, (Func<Tape[]>)(() => [Voices.Tick(i)]))),
    ("button/hover", -40, () => [Signs.Hover()]),
    ("button/click", -32, () => [Signs.Click()]),
    ("button/back", -32, () => [Signs.Back()]),
    ("item/take", -27, () => [Things.TakeItem()]),
    ("item/put", -30, () => [Things.PutOnWood()]),
    ("hook/clink", -31, () => [Things.HookClink()]),
    ("item/tokens", -30, () => [Things.Tokens()]),
    ("door/open", -29, () => [Things.DoorOpen()]),
    ("door/close", -27, () => [Things.DoorClose()]),
    ("hen/cluck", -28, () => [Voices.Cluck()]),
    ("hen/sleepy", -30, () => [Voices.SleepyCluck()]),
    ("stamp/event", -25, () => [Signs.Event()]),
    ("stamp/success", -23, () => [Signs.Success()]),
    ("stamp/failure", -25, () => [Signs.Failure()]),
    ("stamp/butterfly", -25, () => [Signs.Butterfly()]),
    ("stamp/hint", -31, () => [Signs.Hint()]),
    ("typewriter/key", -33, () => [Things.TypeKey()]),
    ("typewriter/space", -32, () => [Things.TypeSpace()]),
    ("ratchet/click", -37, () => [Things.RatchetClick()]),
    ("ratchet/turn", -34, () => [Things.RatchetTurn()]),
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
    if (pictures is not null) Portrait.Draw(tapes[0], Path.Combine(pictures, key.Replace('/', '-') + ".png"));
}
