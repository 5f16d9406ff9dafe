namespace Zyrel;

public static class Program
{
    public static int Main(string[] words)
    {
        if (words is ["--help" or "-h"])
        {
            Console.WriteLine(Options.Help);
            return 0;
        }
        try
        {
            var options = Options.Read(words);
            Log.Written += line => Report(line, options.Log);
            if (!Directory.Exists(ContentFolder.Root))
            {
                Say($"The story is missing: there is no folder {ContentFolder.Root}.");
                return 2;
            }
            Open(options);
            GameLoop.Run();
            return 0;
        }
        catch (Exception error) when (error is FormatException or NoScreenException)
        {
            Say(error.Message);
            return 2;
        }
        catch (Exception error)
        {
            Say($"The game had to stop. {error}");
            return 1;
        }
        finally
        {
            Sound.Close();
            Window.Close();
        }
    }

    /// <summary>Opens the window and asks for the first scene; the frames that follow bring it.</summary>
    public static void Open(Options options)
    {
        if (options.Data is not null) UserFiles.Folder = options.Data;
        UserFiles.Claim();
        if (options.Seed is { } seed) Chance.Seed(seed);
        PictureCache.Folder = PictureCache.UsualFolder;
        Task.Run(PictureCache.Tidy);

        Startup.Wire();
        var scenes = new SceneFiles();
        Scenes.Source = scenes;
        // The system takes as long to open a window as we take to read the story.
        var story = Task.Run(() => ReadAhead(options, scenes));
        GameWindow.Open(options);
        story.GetAwaiter().GetResult();
        Startup.Dress();
        GameWindow.Restore(options);
        ZyrelGlobalVarAccess.Misc.enableRuntimeDevConsole |= options.HasConsole;
        Background.AdoptThread();
        Sound.Open();
        ZyrelDataManager.Instance.LoadSceneByName(SceneToBeginWith(options));
        if (UserFiles.IsReadOnly) UINavigator.ShowTopConfirm(SaveNotice.SecondWindow, null, null, xl: false, textCenter: false);
    }

    /// <summary>Reads the story, then what is shown first.</summary>
    private static void ReadAhead(Options options, SceneFiles scenes)
    {
        var first = SceneToBeginWith(options);
        Startup.ReadCursor();
        scenes.Expect(first);
    }

    private static string SceneToBeginWith(Options options) => ZData.Config.nonStageSceneConfig.SceneToBeginWith(options, ZData.Common);

    private static void Report(LogLine line, LogLevel least)
    {
        if (line.Level >= least) Say(line.Text);
    }

    internal static void Say(string text)
    {
        try
        {
            Console.Error.WriteLine(text);
        }
        catch (IOException)
        {
            // What is said may end in a file, and its disk may be full: no reason to end the game.
        }
    }
}
