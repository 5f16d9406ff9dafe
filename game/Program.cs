using System.Reflection;

namespace Zyrel;

public static class Program
{
    /// <summary>Something may go wrong in every frame. Why the game ended is kept all the same.</summary>
    private const int MostLinesKept = 1000;

    private static readonly Lock saying = new();
    private static int linesKept;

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
        if (line.Level >= least) Say(line.Text, isEnd: false);
    }

    internal static void Say(string text, bool isEnd = true)
    {
        Try(() => Console.Error.WriteLine(text));
        Try(() => Keep(text, isEnd));
        if (isEnd) Window.Explain(text);
    }

    /// <summary>Who starts the game from the desktop sees no terminal: what it had to say last lies beside the saves.</summary>
    private static void Keep(string text, bool isEnd)
    {
        lock (saying)
        {
            if (UserFiles.IsReadOnly || ++linesKept > MostLinesKept && !isEnd) return;
            var file = Path.Combine(Directory.CreateDirectory(UserFiles.Folder).FullName, "last.log");
            if (linesKept == 1) File.WriteAllText(file, $"{DateTime.Now:s}, {typeof(Program).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion}\n");
            File.AppendAllText(file, text + "\n");
        }
    }

    private static void Try(Action write)
    {
        try
        {
            write();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The disk may be full: no reason to end the game.
        }
    }
}
