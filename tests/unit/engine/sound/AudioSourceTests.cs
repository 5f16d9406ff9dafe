namespace Zyrel.Tests;

public class AudioSourceTests
{
    [Fact]
    public void OnePartTakesOverFromAnotherWithoutASeam()
    {
        using var heard = new Listening();
        var tone = heard.Tone(441, seconds: 0.5);
        var begin = Sound.Time;
        heard.Source(tone).PlayAt(begin);
        heard.Game.RunSeconds(0.8);
        var whole = heard.Left.SkipWhile(sample => Math.Abs(sample) < 1e-6f).ToList();

        heard.Forget();
        begin = Sound.Time;
        heard.Source(tone).PlayAt(begin, begin + 0.2);
        var second = heard.Source(tone);
        second.Position = Listening.Rate / 5;
        second.PlayAt(begin + 0.2);
        Assert.True(second.IsPlaying);
        heard.Game.RunSeconds(0.8);
        var parts = heard.Left.SkipWhile(sample => Math.Abs(sample) < 1e-6f).Take(whole.Count).ToList();
        Assert.All(whole.Zip(parts), pair => Assert.Equal(pair.First, pair.Second, 1e-5f));
    }

    [Fact]
    public void ExactStartsAreAsFarApartAsPlanned()
    {
        using var heard = new Listening();
        var knock = heard.Clip(i => i == 0 ? 0.5 : 0, 10);
        var begin = Sound.Time;
        double[] planned = [0, 0.01, 0.1234, 0.3];
        foreach (var time in planned) heard.Source(knock).PlayAt(begin + time);
        heard.Game.RunSeconds(0.6);
        var found = heard.Left.Index().Where(sample => sample.Item > 0.3f).Select(sample => sample.Index).ToList();
        Assert.Equal(planned.Select(time => (int)Math.Round(time * Listening.Rate)), found.Select(index => index - found[0]));
    }

    [Fact]
    public void AStartThatComesTooLateJoinsInWhereItWouldBe()
    {
        using var heard = new Listening();
        var rising = heard.Clip(i => i / 48000.0 * 0.5, 48000);
        var source = heard.Source(rising);
        source.PlayAt(Sound.Time - 0.6);
        heard.Game.Run();
        Assert.Equal(0.25f, heard.Left[100], 0.005f);
        heard.Game.RunSeconds(0.6);
        Assert.False(source.IsPlaying);
    }

    public static TheoryData<string, Action<AudioSource>, float> Levels => new()
    {
        { "plain", _ => { }, 0.5f },
        { "volume", source => source.Volume = 0.5f, 0.25f },
        { "mute", source => source.Mute = true, 0 },
        { "nonsense", source => source.Volume = float.NaN, 0 },
        { "everything", _ => Sound.Volume = 0.2f, 0.1f },
        { "group", source => Sound.Group(source.Group).Volume = 0.5f, 0.25f },
        { "group fade", source => Sound.Group(source.Group).FadeTo(0, 0.2f), 0 },
        { "snapshot", _ => Sound.Apply(new() { Volumes = { ["Test"] = 0.4f } }, 0.2f), 0.2f },
        { "pause", source => source.Pause(), 0 },
        { "pause and back", source => { source.Pause(); source.Resume(); }, 0.5f },
        { "another place", source => source.Position = 12345, 0.5f },
        { "stop", source => source.Stop(), 0 },
        { "switched off", source => source.Object.Active = false, 0 },
        { "gone", source => source.Object.Destroy(), 0 },
    };

    [Theory]
    [MemberData(nameof(Levels))]
    public void EveryChangeArrivesWithoutAClick(string what, Action<AudioSource> change, float expected)
    {
        using var heard = new Listening();
        var source = heard.Source(heard.Tone(200), source => (source.Loop, source.Group, source.Autoplay) = (true, "Test", true));
        heard.Game.RunSeconds(0.21);
        change(source);
        heard.Game.RunSeconds(0.5);
        Assert.True(Math.Abs(heard.Peak() - expected) < 0.005f, $"{what}: {heard.Peak()} instead of {expected}");
        // A tone of 200 hertz moves by 0.013 a sample.
        Assert.True(heard.WidestStep < 0.02f, $"{what}: a step of {heard.WidestStep}");
        Sound.Group("Test").Volume = 1;
    }

    [Theory]
    [InlineData(48000, 1, 1.0)]
    [InlineData(24000, 1, 1.0)]
    [InlineData(22050, 2, 0.5)]
    [InlineData(48000, 0.8, 1.25)]
    public void PitchAndRateDecideHowLongAndHowHigh(int rate, float pitch, double seconds)
    {
        using var heard = new Listening();
        heard.Source(heard.Tone(300, rate: rate), source => source.Pitch = pitch).Play();
        heard.Game.RunSeconds(2);
        var sounding = heard.Left.FindLastIndex(sample => Math.Abs(sample) > 0.001f) / (double)Listening.Rate;
        Assert.Equal(seconds, sounding, 0.01);
        var waves = heard.Left.Zip(heard.Left.Skip(1)).Count(pair => pair is { First: <= 0.01f, Second: > 0.01f });
        Assert.InRange(waves, 299, 301);
        Assert.InRange(heard.Peak(2), 0.49f, 0.51f);
    }

    [Fact]
    public void OneShotsOverlapEachWithItsOwnVolume()
    {
        using var heard = new Listening();
        var source = heard.Source(heard.Tone(100));
        var flat = heard.Clip(_ => 0.1, 48000);
        source.PlayOnce(flat);
        heard.Game.RunSeconds(0.2);
        source.PlayOnce(flat, 0.5f);
        source.PlayOnce(flat, 2);
        heard.Game.RunSeconds(0.2);
        Assert.Equal(0.35f, heard.Left[^1], 0.001f);
        heard.Game.RunSeconds(1);
        Assert.False(source.IsPlaying);
        Assert.Equal(0, flat.Users);
        Assert.Equal(1, source.Clip!.Users);
    }

    [Fact]
    public void APauseKeepsThePlace()
    {
        using var heard = new Listening();
        var source = heard.Source(heard.Tone(100));
        source.Play();
        heard.Game.RunSeconds(0.3);
        source.Pause();
        heard.Game.RunSeconds(0.1);
        var place = source.Position;
        heard.Game.RunSeconds(3);
        Assert.False(source.IsPlaying);
        Assert.Equal(place, source.Position);
        Assert.Equal(0.3 * Listening.Rate, place, 1000.0);
        source.Play();
        heard.Game.RunSeconds(0.1);
        Assert.Equal(0.4 * Listening.Rate, source.Position, 1000.0);
    }

    [Fact]
    public void AThingIsHeardFromItsSideAndNotFromFarAway()
    {
        using var heard = new Listening();
        heard.Game.Make("camera").Add<Ear>().Transform.LocalPosition = new(0, 1, -6);
        var source = heard.Source(heard.Tone(200), source => (source.Loop, source.InWorld, source.Autoplay) = (true, true, true));
        source.Transform.LocalPosition = new(-3, 1, 0);
        heard.Game.RunSeconds(0.5);
        Assert.Equal(0.5f, heard.Peak(), 0.01f);
        Assert.InRange(heard.PeakRight(), 0.3f, 0.45f);
        source.Transform.LocalPosition = new(40, 1, 0);
        heard.Game.RunSeconds(0.5);
        Assert.Equal(0, heard.PeakRight(), 0.001f);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("no sound at all")]
    [InlineData("RIFF....WAVEdata\u0010\0\0\0")]
    public void ASoundThatCannotBeReadIsReportedAndTheGameGoesOn(string? content)
    {
        using var heard = new Listening();
        if (content is not null) File.WriteAllText(ContentFolder.PathOf("sound/broken.wav"), content);
        var source = heard.Source(new SoundClip("broken"), source => (source.Loop, source.Autoplay) = (true, true));
        heard.Game.Run(5);
        Assert.False(source.IsPlaying);
        Assert.Contains("broken", Assert.Single(heard.Game.Errors));
    }
}
