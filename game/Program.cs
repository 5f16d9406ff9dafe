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
            Open(options);
            GameLoop.Run();
            return 0;
        }
        catch (Exception error) when (error is FormatException or NoScreenException)
        {
            Console.Error.WriteLine(error.Message);
            return 2;
        }
        catch (Exception error)
        {
            Console.Error.WriteLine($"The game had to stop. {error}");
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
        if (options.Scene is null && ZData.Common.HasInitSetOnStartup) ZyrelDataManager.Instance.LoadMainScene(forceReload: true);
        else if (options.Scene is null) ZyrelDataManager.Instance.LoadInitScene();
        else ZyrelDataManager.Instance.LoadSceneByName(options.Scene);
        if (UserFiles.IsReadOnly) UINavigator.ShowTopConfirm(SaveNotice.SecondWindow, null, null, xl: false, textCenter: false);
    }

    /// <summary>Reads the story, then what is shown first.</summary>
    private static void ReadAhead(Options options, SceneFiles scenes)
    {
        var config = ZyrelDataManager.Instance.ConfigData;
        Startup.ReadCursor();
        if (options.Scene is null && config.nonStageSceneConfig.GetMainSceneInfo() is { } main) scenes.Expect(main.refSceneName);
    }

    private static void Report(LogLine line, LogLevel least)
    {
        if (line.Level >= least) Console.Error.WriteLine(line.Text);
    }
}
