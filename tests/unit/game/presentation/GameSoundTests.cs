using System.Text.RegularExpressions;
using Zyrel.Sounds;

namespace Zyrel.Tests;

public class GameSoundTests
{
    private const double WantedLoudness = -18;

    [Theory]
    [InlineData(997, 0, 0.0)]
    [InlineData(997, -23, -23.0)]
    [InlineData(100, -23, -24.9)]
    [InlineData(10000, -23, -19.7)]
    public void TheMeasureKnowsTonesOfKnownLoudness(double hertz, double decibels, double expected)
    {
        const int rate = 48000;
        var level = Math.Pow(10, decibels / 20);
        // The silence after it must not count.
        var tone = Enumerable.Range(0, 6 * rate).Select(i => i < 3 * rate ? (float)(level * Math.Sin(2 * Math.PI * hertz * i / rate)) : 0);
        Assert.Equal(expected, Loudness.Of(rate, [.. tone]), 0.3);
    }

    [Fact]
    public void AnEveningIndoorsIsAsLoudAsItShouldBe()
    {
        using var heard = new Listening(withGameSounds: true);
        Scenes.Source = new SceneFiles();
        heard.Game.OpenScene("stage-1-1");
        heard.Forget();
        heard.Game.RunSeconds(80);
        var loudness = Loudness.Of(Listening.Rate, [.. heard.Left], [.. heard.Right]);
        Assert.InRange(loudness, WantedLoudness - 1, WantedLoudness + 1);
        Assert.Empty(heard.Game.Errors);
    }

    [Fact]
    public void NoSoundOfTheGameClicksWhereItEndsOrGoesRound()
    {
        var folder = ContentFolder.PathOf("sound");
        var files = Directory.GetFiles(folder, "*", SearchOption.AllDirectories);
        Assert.NotEmpty(files);
        Assert.All(files, file =>
        {
            var clip = new SoundClip(Path.ChangeExtension(Path.GetRelativePath(folder, file), null));
            clip.Take();
            Assert.True(clip.Finish());
            var channels = clip.Recording.Channels;
            var samples = clip.Recording.Samples.ToArray().Where((_, i) => i % channels == 0).Select(sample => sample / 32768f).ToArray();
            clip.Release();
            var endsInSilence = Math.Abs(samples[0]) < 0.002f && Math.Abs(samples[^1]) < 0.002f;
            var seam = Math.Abs(samples[0] - samples[^1]);
            var usual = samples[..1000].Zip(samples[1..], (a, b) => Math.Abs(b - a)).Max();
            Assert.True(endsInSilence || seam <= usual, $"{file}: a step of {seam}");
        });
    }

    [Fact]
    public void EverySoundThatTheGameAsksForWasMade()
    {
        using var player = new TestPlayer();
        var code = Path.Combine(ContentFolder.Root, "..", "game");
        var names = Directory.GetFiles(code, "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => Regex.Matches(File.ReadAllText(file), @"TriggerSound(2D)?\(""(\w+)""")).Select(match => match.Groups[2].Value).ToHashSet();
        Assert.NotEmpty(names);
        var missing = names.Where(static name => ZData.Config.soundConfig.GetSoundEvent(name) is null).ToList();
        Assert.Empty(missing);
    }
}
