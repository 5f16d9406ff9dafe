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
}
