using System.Diagnostics;

namespace Zyrel.Tests;

public class MixerTests
{
    [Theory]
    [InlineData(100, 1)]
    [InlineData(2000, 0.7)]
    [InlineData(7000, 0.07)]
    public void ANamedCutoffDullsOnlyHighTones(double hertz, double share)
    {
        using var heard = new Listening();
        Sound.NameCutoff("test_cutoff", "Music");
        heard.Source(heard.Tone(hertz), source => (source.Loop, source.Group, source.Autoplay) = (true, "Music", true));
        heard.Game.RunSeconds(0.5);
        Assert.Equal(0.5f, heard.Peak(), 0.02f);
        Sound.Set("test_cutoff", 2000);
        heard.Game.RunSeconds(0.5);
        Assert.Equal(0.5 * share, heard.Peak(), 0.02);
        Sound.Set("test_cutoff", MixerGroup.Open);
        Assert.Equal(MixerGroup.Open, Sound.Get("test_cutoff"));
        Assert.Null(Sound.Get("unheard_of"));
    }

    [Fact]
    public void TooMuchAtOnceIsBentNotCut()
    {
        using var heard = new Listening();
        var tone = heard.Tone(100);
        for (var i = 0; i < 2; i++) heard.Source(tone).Play();
        heard.Game.RunSeconds(0.3);
        Assert.InRange(heard.Peak(), 0.9f, 0.95f);
        for (var i = 0; i < 200; i++) heard.Source(tone).Play();
        heard.Game.RunSeconds(0.3);
        Assert.InRange(heard.Peak(), 0.95f, 1);
        Assert.Empty(heard.Game.Errors);
    }

    [Fact]
    public void ManySoundsAllocateNothing()
    {
        using var heard = new Listening();
        var tone = heard.Tone(100);
        for (var i = 0; i < 32; i++) heard.Source(tone, source => (source.Loop, source.Autoplay, source.InWorld) = (true, true, true));
        Sound.Listener = null;
        heard.Game.Run(10);
        Garbage.ExpectNone(() => heard.Game.Run(100));
    }

    [Fact]
    public void WithOrWithoutASoundCardTheClockRuns()
    {
        using var game = new TestGame();
        Clock.FixedStep = null;
        Sound.Open();
        var begin = Sound.Time;
        var patience = Stopwatch.StartNew();
        while (Sound.Time < begin + 0.1 && patience.Elapsed.TotalSeconds < 20)
        {
            game.Run();
            Thread.Sleep(5);
        }
        Sound.Close();
        Assert.True(Sound.Time >= begin + 0.1);
    }
}
