namespace Zyrel.Tests;

/// <summary>A player with a folder of saves, who may start the game as often as needed.</summary>
public sealed class TestPlayer : IDisposable
{
    private readonly string before = UserFiles.Folder;
    private readonly Func<bool> submit = UIEvents.IsSubmitPressed;
    private readonly TestGame game = new();

    public TestPlayer()
    {
        UserFiles.Folder = Directory.CreateTempSubdirectory("zyrel-saves-").FullName;
        // Painting the same rooms for each test would take most of the time.
        PictureCache.Folder = PictureCache.UsualFolder;
        game.OpenScene("main");
        // Whatever the player before has left in hand.
        ZyrelUI.ZyrelInputMethod = ZyrelInputMethod.PC;
        ZyrelInput.ButtonSource = ZyrelButtonSource.Keyboard;
        ZyrelUINaviHandler.Instance.Update();
        Input.Taken += ZyrelUI.RefreshInputMethod;
        UIEvents.IsSubmitPressed = ZyrelInput.TakeLit;
        Start();
    }

    /// <summary>One who can go through the story as it was written, in English.</summary>
    public static TestPlayer InTheStory()
    {
        var player = new TestPlayer();
        Scenes.Source = new SceneFiles();
        ZyrelDataManager.Instance.SetLocaleKey("en-us");
        return player;
    }

    /// <summary>The scenes of all hours that the story has.</summary>
    public static TheoryData<string> Hours =>
        [.. Directory.GetFiles(ContentFolder.PathOf("scenes"), "stage-?-?.json").Select(static file => Path.GetFileNameWithoutExtension(file))];

    public TestGame Game => game;
    public string[] Files => [.. Directory.GetFileSystemEntries(UserFiles.Folder).Select(Path.GetFileName).Order(StringComparer.Ordinal)!];

    /// <summary>Starts the game anew on the same files, as if it had been killed.</summary>
    public void Start()
    {
        ZyrelDataManager.Forget();
        game.Lines.Clear();
        _ = ZyrelDataManager.Instance;
    }

    /// <summary>Goes to another slot as the journal does.</summary>
    public void SwitchTo(int slot)
    {
        ZyrelDataManager.Instance.SetCurrentSaveSlot(slot);
        ZyrelDataManager.Instance.ReloadPlayerDataAndRestartGame();
        game.Run();
    }

    /// <summary>A storyline may grow; its <paramref name="last"/> stage can be one of the final chapter, which is no part of it.</summary>
    public static List<StageIDPair> StagesOf(int storylineID, int last = 0) =>
        [.. ZData.Config.storylines.GetStorylineByID(storylineID)!.stages.Select(static stage => stage.IDPair).Where(stage => stage.localStageID != last)];

    public string PathOf(string file) => Path.Combine(UserFiles.Folder, file);

    public void Dispose()
    {
        Input.Taken -= ZyrelUI.RefreshInputMethod;
        UIEvents.IsSubmitPressed = submit;
        game.Dispose();
        PictureCache.Folder = null;
        ZyrelDataManager.Forget();
        Directory.Delete(UserFiles.Folder, recursive: true);
        UserFiles.Folder = before;
    }
}
