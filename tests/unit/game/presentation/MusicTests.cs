namespace Zyrel.Tests;

public sealed class MusicTests : IDisposable
{
    private const int Beat = Listening.Rate / 2;
    private readonly Listening heard = new();

    /// <summary>At 120 beats a minute: two beats of intro, four that repeat, one that rings over the next turn.</summary>
    private ZyrelBGMEvent Piece(string name, Func<int, double> sample) =>
        new() { name = name, audioClip = heard.Clip(sample, 7 * Beat), BPM = 120, introBeats = 2, outroBeats = 1 };

    private ZyrelBGMEvent Steady(string name, double level) => Piece(name, i => i < 6 * Beat ? level : 0);

    private void Hear(params ZyrelBGMEvent[] pieces) =>
        ZyrelSoundManager.Settings = new() { mixerGroupMusic = "Music", bgmEvents = [.. pieces] };

    private float Level => heard.Left[^1];

    /// <summary>A wave that goes on through every joint, while its height tells the place.</summary>
    private static double Wave(int i) => (0.1 + 0.2 * i / (7 * Beat)) * Math.Sin(2 * Math.PI * i / 60);

    [Fact]
    public void TurnsJoinAtTheExactSampleForEver()
    {
        Hear(Piece("evening", Wave));
        ZyrelSoundManager.SetBGM("evening", 0);
        heard.Game.RunSeconds(12);

        var begin = heard.Left.FindIndex(sample => sample > 0.005f) - 1;
        Assert.InRange(begin, 0, Listening.Rate / 4);
        var wrong = Enumerable.Range(0, heard.Left.Count - begin).Where(i => Math.Abs(heard.Left[begin + i] - Expected(i)) > 0.01);
        Assert.Empty(wrong.Take(3));

        static double Expected(int i)
        {
            var place = i < 6 * Beat ? i : 2 * Beat + (i - 6 * Beat) % (4 * Beat);
            var isOverTheLastTurn = i >= 6 * Beat && place < 3 * Beat;
            return Wave(place) + (isOverTheLastTurn ? Wave(place + 4 * Beat) : 0);
        }
    }

    [Theory]
    [InlineData(0.7)]
    [InlineData(3.8)]
    [InlineData(7.8)]
    public void APieceInStepWithTheLastGoesOnWhereThatWas(double seconds)
    {
        Hear(Piece("evening", i => 0.05 + 0.1 * i / (7 * Beat)), Piece("dark", i => 0.3 + 0.1 * i / (7 * Beat)));
        ZyrelSoundManager.SetBGM("evening", 0);
        heard.Game.RunSeconds(seconds);
        // Not while two turns overlap.
        var (place, from) = ((Level - 0.05) / 0.1 * 7 * Beat, heard.Left.Count);
        ZyrelSoundManager.SetBGM("dark", 0, syncTime: true);
        heard.Game.RunSeconds(0.2);
        Assert.Equal(0.3 + 0.1 * (place + heard.Left.Count - from) / (7 * Beat), Level, 0.001);
    }

    [Fact]
    public void OnePieceFadesIntoAnotherAndNobodyKnowsTheThird()
    {
        Hear(Steady("evening", 0.1), Steady("dark", 0.3));
        ZyrelSoundManager.SetBGM("evening", 0);
        heard.Game.RunSeconds(0.3);
        ZyrelSoundManager.SetBGM("dark", 0.4f);
        heard.Game.RunSeconds(0.2);
        Assert.InRange(Level, 0.12f, 0.28f);
        heard.Game.RunSeconds(0.3);
        Assert.Equal(0.3f, Level, 0.01f);
        ZyrelSoundManager.SetBGM("nobody wrote this", 2);
        heard.Game.RunSeconds(0.2);
        Assert.Equal(0, Level, 0.001f);
    }

    [Fact]
    public void WhatPlaysAlreadyGoesOn()
    {
        Hear(Piece("evening", i => 0.05 + 0.1 * i / (7 * Beat)));
        ZyrelSoundManager.SetBGM("evening", 0);
        heard.Game.RunSeconds(1.5);
        var before = Level;
        ZyrelSoundManager.SetBGM("evening", 0.2f);
        heard.Game.RunSeconds(0.3);
        Assert.InRange(Level, before, before + 0.02f);
    }

    [Fact]
    public void QuickChangesDoNotPileUp()
    {
        Hear(Steady("evening", 0.05), Steady("dark", 0.05));
        for (var i = 0; i < 20; i++)
        {
            ZyrelSoundManager.SetBGM(i % 2 == 0 ? "evening" : "dark", 0.5f);
            heard.Game.RunSeconds(0.2);
        }
        Assert.InRange(Level, 0, 0.15f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatHasBeenReplacedIsNotCalledBack(bool byOtherHeadphones)
    {
        Hear(Steady("evening", 0.1), Steady("dark", 0.3));
        ZyrelSoundManager.SetBGM("evening", 0);
        heard.Game.RunSeconds(0.3);
        ZyrelSoundManager.SetBGM("dark", 0.4f);
        heard.Game.RunSeconds(0.2);
        if (byOtherHeadphones) Sound.TellDeviceChanged();
        else ZyrelSoundManager.SetBGMVolume(1, 0.1f);
        heard.Game.RunSeconds(0.5);
        Assert.Equal(0.3f, Level, 0.01f);
    }

    [Fact]
    public void MusicComesBackAfterSilence()
    {
        Hear(Steady("evening", 0.2));
        ZyrelSoundManager.SetBGM("evening", 0);
        ZyrelSoundManager.SetBGMVolume(0, 0.1f);
        heard.Game.RunSeconds(0.4);
        Assert.Equal(0, Level, 0.001f);
        ZyrelSoundManager.SetBGM("evening", 0.1f);
        heard.Game.RunSeconds(0.4);
        Assert.Equal(0.2f, Level, 0.01f);

        // Called back while it was leaving.
        ZyrelSoundManager.SetBGMFadeOut(0.5f);
        heard.Game.RunSeconds(0.25);
        ZyrelSoundManager.SetBGMVolume(1, 0.1f);
        heard.Game.RunSeconds(1);
        Assert.Equal(0.2f, Level, 0.01f);
    }

    [Fact]
    public void AMomentOfSilenceCallsNothingBack()
    {
        Hear(Steady("evening", 0.2));
        ZyrelSoundManager.SetBGM("evening", 0);
        ZyrelSoundManager.SetBGMFadeOut(2);
        heard.Game.RunSeconds(0.5);
        ZyrelSoundManager.SetBGMVolume(0, 0.1f);
        heard.Game.RunSeconds(0.5);
        ZyrelSoundManager.SetBGMVolume(1, 0.1f);
        heard.Game.RunSeconds(2);
        Assert.Equal(0, Level, 0.001f);
    }

    [Fact]
    public void NoNewPieceIsHeardOverAThingThatPlaysItsOwn()
    {
        Hear(Steady("evening", 0.1), Steady("dark", 0.3));
        ZyrelSoundManager.SetBGM("evening", 0);
        ZyrelSoundManager.HoldBGMBack(true, 0.1f);
        heard.Game.RunSeconds(0.3);
        ZyrelSoundManager.SetBGM("dark", 0.1f);
        heard.Game.RunSeconds(0.4);
        Assert.Equal(0, Level, 0.001f);
        Sound.TellDeviceChanged();
        heard.Game.RunSeconds(0.4);
        Assert.Equal(0, Level, 0.001f);
        ZyrelSoundManager.HoldBGMBack(false, 0.1f);
        heard.Game.RunSeconds(0.4);
        Assert.Equal(0.3f, Level, 0.01f);
    }

    [Fact]
    public void MusicFromTheNextRoomIsDullUntilTheNextPiece()
    {
        Hear(Piece("evening", i => 0.3 * Math.Sin(i)));
        ZyrelSoundManager.SetBGM("evening", 0);
        heard.Game.RunSeconds(0.3);
        Assert.InRange(heard.Peak(), 0.28f, 0.31f);
        ZyrelSoundManager.SetBGMLowpass(true, 0.2f);
        heard.Game.RunSeconds(0.5);
        Assert.InRange(heard.Peak(), 0, 0.05f);
        ZyrelSoundManager.SetBGM("evening", 0);
        heard.Game.RunSeconds(0.5);
        Assert.InRange(heard.Peak(), 0.28f, 0.31f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-60)]
    public void APieceWithoutTempoStaysSilent(int bpm)
    {
        var piece = Steady("evening", 0.2);
        piece.BPM = bpm;
        Hear(piece);
        ZyrelSoundManager.SetBGM("evening", 0);
        heard.Game.RunSeconds(0.3);
        Assert.Equal((0, 100), (heard.Peak(), ZyrelSoundManager.GetLastBgmBpm()));
        Assert.Empty(heard.Game.Errors);
    }

    public void Dispose()
    {
        ZyrelSoundManager.Settings = null;
        heard.Dispose();
    }
}
