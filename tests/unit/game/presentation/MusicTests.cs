namespace Zyrel.Tests;

public sealed class MusicTests : IDisposable
{
    private readonly Listening heard = new();

    private ZyrelBGMEvent Piece(string name, double level)
    {
        // A second of beginning, one of body, and a soft half that rings over the next turn.
        var clip = heard.Clip(i => level * (i < Listening.Rate ? 1 : i < 2 * Listening.Rate ? 2 : 0.5), 5 * Listening.Rate / 2);
        return new() { name = name, audioClip = clip, BPM = 120, introBeats = 2, outroBeats = 1 };
    }

    private float Level => heard.Left[^1];

    [Fact]
    public void APieceGoesOnForEverWithoutASeam()
    {
        ZyrelSoundManager.Settings = new() { bgmEvents = [Piece("evening", 0.1)] };
        ZyrelSoundManager.SetBGM("evening", 0);
        float[] levels = [0.1f, 0.2f, 0.25f, 0.25f, 0.25f, 0.25f, 0.25f];
        heard.Game.RunSeconds(0.4);
        foreach (var level in levels)
        {
            Assert.Equal(level, Level, 0.01f);
            heard.Game.RunSeconds(1);
        }
        Assert.True(heard.Left.Skip(3 * Listening.Rate).Min() > 0.19f);
    }

    [Fact]
    public void OnePieceFadesIntoAnotherAndNobodyKnowsTheThird()
    {
        ZyrelSoundManager.Settings = new() { bgmEvents = [Piece("evening", 0.1), Piece("dark", 0.3)] };
        ZyrelSoundManager.SetBGM("evening", 0);
        heard.Game.RunSeconds(0.3);
        ZyrelSoundManager.SetBGM("evening", 5);
        heard.Game.Run();
        Assert.Equal(0.1f, Level, 0.01f);
        ZyrelSoundManager.SetBGM("dark", 0.4f);
        heard.Game.RunSeconds(0.2);
        Assert.InRange(Level, 0.15f, 0.25f);
        heard.Game.RunSeconds(0.3);
        Assert.Equal(0.3f, Level, 0.01f);
        ZyrelSoundManager.SetBGM("nobody wrote this", 2);
        heard.Game.RunSeconds(0.2);
        Assert.Equal(0, Level, 0.001f);
    }

    public void Dispose()
    {
        ZyrelSoundManager.Settings = null;
        heard.Dispose();
    }
}
