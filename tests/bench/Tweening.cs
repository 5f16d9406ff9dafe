namespace Zyrel.Benchmarks;

/// <summary>A screen on which a thousand things move at once. A step must not allocate anything.</summary>
internal static class Tweening
{
    private const int Count = 1000;

    public static Action Prepare()
    {
        // Whatever was measured before would go on meanwhile.
        Scenes.CloseEverything();
        var screen = Scenes.Active.Make("Screen");
        var host = screen.Add<Ticking>();
        for (var i = 0; i < Count; i++)
        {
            var thing = new SceneObject("Thing", screen);
            thing.UseRect();
            new ZyrelUITweener(thing, host).AnimateRT(60, 2, new(100, 0));
        }
        return static () => Frame.Run(1 / 60.0, InputFrame.Empty);
    }

    private sealed class Ticking : Component;
}
