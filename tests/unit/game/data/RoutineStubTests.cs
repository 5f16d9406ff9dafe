using System.Collections;

namespace Zyrel.Tests;

public class RoutineStubTests
{
    [Fact]
    public void WhoeverStartsItsSuccessorMakesRoomForIt()
    {
        using var game = new TestGame();
        var host = game.Make("host").Add<Image>();
        var stub = new RoutineStub();
        var steps = new List<string>();
        stub.Start(First(), host);
        game.Run(2);
        Assert.Equal(["first", "second", "second", "second"], steps);
        stub.Stop(host);
        game.Run(2);
        Assert.Equal(4, steps.Count);

        IEnumerator First()
        {
            stub.Start(Second(), host);
            while (true)
            {
                steps.Insert(0, "first");
                yield return null;
            }
        }

        IEnumerator Second()
        {
            while (true)
            {
                steps.Add("second");
                yield return null;
            }
        }
    }
}
