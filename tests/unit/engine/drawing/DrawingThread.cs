using System.Collections.Concurrent;

namespace Zyrel.Tests;

/// <summary>The one thread that may draw: it opens a window that nobody sees and works off what tests bring.</summary>
public static class DrawingThread
{
    private static readonly BlockingCollection<Action> work = [];

    static DrawingThread()
    {
        var thread = new Thread(() =>
        {
            foreach (var piece in work.GetConsumingEnumerable()) piece();
        });
        thread.IsBackground = true;
        thread.Start();
    }

    /// <summary>Runs a game that is drawn at this size, without asynchronous steps: they would go on elsewhere.</summary>
    public static void Run(int width, int height, Action<TestGame> play)
    {
        var done = new TaskCompletionSource();
        work.Add(() =>
        {
            try
            {
                if (!Window.IsOpen) Window.Open("Tests", width, height, onScreen: false);
                Window.Size = (width, height);
                using (var game = new TestGame()) play(game);
                // Games without a window go by the size of the last one.
                Window.Size = (1280, 720);
                done.SetResult();
            }
            catch (Exception error)
            {
                done.SetException(error);
            }
        });
        done.Task.GetAwaiter().GetResult();
    }
}
