namespace Zyrel;

/// <summary>A screen where one thinks: the sheet where one chooses a question, or the board of one map, thought or draft.</summary>
public interface IThinkingScreen
{
    /// <summary>The player has thought of something that no file knows of yet. Saving takes it back.</summary>
    bool HasUnsavedChanges { get; set; }

    /// <summary>Comes into the picture. One screen can be opened again and again.</summary>
    /// <param name="topic">What to think about; null lets the player choose.</param>
    /// <param name="onClosed">Called when the screen has left the picture. It is up to the caller to keep it or to do away with it.</param>
    void Open(IThinkingTopic? topic, ZyrelVoidDelegate onClosed);
}

public static class ThinkingScreens
{
    /// <summary>For a screen that closes, and for whoever takes one away in the middle of a thought.</summary>
    public static void SaveChanges(this IThinkingScreen screen)
    {
        if (!ZyrelGlobalVarAccess.Misc.enableAutoSaveOnBookPage || !screen.HasUnsavedChanges) return;
        Log.Info("BookPage AutoSave Mindmap");
        screen.HasUnsavedChanges = !ZyrelDataManager.Instance.SaveCurrentPlayerData();
    }
}
