namespace Zyrel.Engine;

/// <summary>Keeps an error in one callback from ending the game.</summary>
public static class Guard
{
    public static void Run<T>(T subject, Action<T> callback) where T : class
    {
        try
        {
            callback(subject);
        }
        catch (Exception error)
        {
            Log.Error($"{subject}: {error}", subject);
        }
    }

    /// <summary>The same with something to hand over, so that the callback need not be made anew each time.</summary>
    public static void Run<T, TWith>(T subject, TWith with, Action<T, TWith> callback) where T : class
    {
        try
        {
            callback(subject, with);
        }
        catch (Exception error)
        {
            Log.Error($"{subject}: {error}", subject);
        }
    }
}
