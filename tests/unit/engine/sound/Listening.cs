namespace Zyrel.Tests;

/// <summary>A running game that keeps what it plays, with a content folder of its own for a few test tones.</summary>
public sealed class Listening : IDisposable
{
    public const int Rate = 48000;

    private readonly string usualFolder = ContentFolder.Root;
    private readonly string folder = Directory.CreateTempSubdirectory("zyrel-sound-").FullName;
    private int clips;

    public Listening(bool withGameSounds = false)
    {
        if (!withGameSounds) ContentFolder.Root = folder;
        Directory.CreateDirectory(Path.Combine(folder, "sound"));
        Sound.Listener = block =>
        {
            for (var i = 0; i < block.Length; i += 2)
            {
                Left.Add(block[i]);
                Right.Add(block[i + 1]);
            }
        };
    }

    public TestGame Game { get; } = new();
    public List<float> Left { get; } = [];
    public List<float> Right { get; } = [];

    /// <summary>The loudest sample of what was heard last.</summary>
    public float Peak(double seconds = 0.1) => Last(Left, seconds).Max(Math.Abs);
    public float PeakRight(double seconds = 0.1) => Last(Right, seconds).Max(Math.Abs);

    /// <summary>The widest step between two neighbouring samples: where it is wide, one hears a click.</summary>
    public float WidestStep => Left.Zip(Left.Skip(1), (a, b) => Math.Abs(b - a)).Max();

    public SoundClip Tone(double hertz, double seconds = 1, double level = 0.5, int rate = Rate) =>
        Clip(i => level * Math.Sin(2 * Math.PI * hertz * i / rate), (int)(seconds * rate), rate);

    public SoundClip Clip(Func<int, double> sample, int length, int rate = Rate)
    {
        var clip = new SoundClip($"tone-{clips++}");
        var samples = Enumerable.Range(0, length).Select(i => (short)Math.Round(sample(i) * 32767)).ToArray();
        WavFile.Write(Path.Combine(folder, "sound", clip.Key + ".wav"), new(samples, 1, rate));
        return clip;
    }

    public AudioSource Source(SoundClip clip, Action<AudioSource>? configure = null) =>
        Game.Make("source").Add<AudioSource>(source =>
        {
            source.Clip = clip;
            configure?.Invoke(source);
        });

    public void Forget()
    {
        Left.Clear();
        Right.Clear();
    }

    public void Dispose()
    {
        Game.Dispose();
        Sound.Volume = 1;
        Sound.Apply(new(), 0);
        Sound.Listener = null;
        // What was stopped needs a moment to fade.
        Frame.Run(TestGame.Step, InputFrame.Empty);
        Frame.Run(TestGame.Step, InputFrame.Empty);
        ContentFolder.Root = usualFolder;
        Directory.Delete(folder, recursive: true);
    }

    private static IEnumerable<float> Last(List<float> heard, double seconds) =>
        heard.Skip(heard.Count - (int)(seconds * Rate));
}
