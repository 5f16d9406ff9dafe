using System.Collections;

namespace Zyrel.Tests;

public class RoutineTests
{
    private sealed class Host : Component;

    private readonly List<string> steps = [];

    [Fact]
    public void TheFirstStepRunsInsideStartAndNestedOnesGoOnInTheSameFrame()
    {
        using var game = new TestGame();
        var host = game.Make("host").Add<Host>();
        var routine = host.Start(Outer());
        Assert.Equal(["outer", "inner"], steps);
        game.Run();
        Assert.Equal(["outer", "inner", "inner end", "outer end"], steps);
        Assert.False(routine.IsRunning);

        IEnumerator Outer()
        {
            steps.Add("outer");
            yield return Inner();
            steps.Add("outer end");
        }

        IEnumerator Inner()
        {
            steps.Add("inner");
            yield return null;
            steps.Add("inner end");
        }
    }

    [Fact]
    public void WhoWaitsForRunningOnesGoesOnInTheFrameThatEndsThem()
    {
        using var game = new TestGame();
        var host = game.Make("host").Add<Host>();
        host.Start(Chain());
        for (var frame = 1; frame <= 3; frame++)
        {
            steps.Add($"{frame}:");
            game.Run();
        }
        Assert.Equal("1: 2: both 3: chain", string.Join(" ", steps));

        IEnumerator Chain()
        {
            yield return host.Start(Both());
            yield return null;
            steps.Add("chain");
        }

        IEnumerator Both()
        {
            var (one, other) = (host.Start(Frames(1)), host.Start(Frames(2)));
            yield return one;
            yield return other;
            steps.Add("both");
        }

        static IEnumerator Frames(int count)
        {
            while (count-- > 0) yield return null;
        }
    }

    [Theory]
    [InlineData(1, 1.0)]
    [InlineData(6, 1 / 6.0)]
    [InlineData(0, double.PositiveInfinity)]
    public void WaitsFollowTheScaleOfTime(double scale, double expected)
    {
        using var game = new TestGame();
        Clock.Scale = scale;
        var routine = game.Make("host").Add<Host>().Start(WaitASecond());
        var frames = 0;
        for (; routine.IsRunning && frames < 200; frames++) game.Run();
        if (double.IsInfinity(expected)) Assert.True(routine.IsRunning);
        else Assert.InRange(frames * TestGame.Step, expected, expected + 2 * TestGame.Step);

        static IEnumerator WaitASecond() { yield return Wait.For(1); }
    }

    [Fact]
    public void ItEndsWithItsObjectAndMayStopItself()
    {
        using var game = new TestGame();
        var host = game.Make("host").Add<Host>();
        Routine? own = null;
        own = host.Start(StopsItself());
        var other = host.Start(Forever());
        game.Run();
        Assert.False(own.IsRunning);
        host.Object.Active = false;
        Assert.False(other.IsRunning);
        Assert.False(host.Start(Forever()).IsRunning);
        host.Object.Active = true;
        game.Run(2);
        Assert.Equal(["last words"], steps);

        IEnumerator StopsItself()
        {
            yield return null;
            host.Stop(own);
            steps.Add("last words");
            yield return null;
            steps.Add("never said");
        }

        static IEnumerator Forever() { while (true) yield return null; }
    }

    [Fact]
    public void DrainingSkipsAllWaitsAndSurvivesAnEndlessLoop()
    {
        using var game = new TestGame();
        Routines.Drain(Story());
        Assert.Equal(["slow", "done"], steps);
        Routines.Drain(Endless());
        Assert.Single(game.Errors);

        IEnumerator Story()
        {
            yield return Slow();
            while (!Routines.Skipping) yield return null;
            steps.Add("done");
        }

        IEnumerator Slow() { yield return Wait.For(100); steps.Add("slow"); }
        static IEnumerator Endless() { while (true) yield return null; }
    }

    [Fact]
    public void ThousandWaitingRoutinesAllocateNothing()
    {
        using var game = new TestGame();
        var host = game.Make("host").Add<Host>();
        for (var i = 0; i < 1000; i++) host.Start(Blink());
        game.Run(10);
        Garbage.ExpectNone(() => game.Run(100));

        static IEnumerator Blink() { while (true) { yield return Wait.For(0.05f); yield return null; } }
    }
}
