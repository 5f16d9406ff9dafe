using System.Globalization;

namespace Zyrel.Play;

/// <summary>Goes through a script line by line and stops at the first thing that is not so.</summary>
internal sealed class Director(string pictures, bool showWindow, bool keepsLines) : IDisposable
{
    /// <summary>Scripts name its folders from here, wherever they are called from.</summary>
    private static readonly string project = Path.GetDirectoryName(ContentFolder.Root)!;

    private readonly string data = Directory.CreateTempSubdirectory("zyrel-play-").FullName;
    private readonly string content = Directory.CreateTempSubdirectory("zyrel-content-").FullName;
    private GameProcess? game;
    private GameProcess? otherWindow;
    private List<string> arguments = [];
    private Step? device;
    private string name = "";

    /// <summary>Null when the whole script went as written, else the line and what was there instead.</summary>
    public string? Play(string script)
    {
        name = Path.GetFileNameWithoutExtension(script);
        var place = script;
        try
        {
            foreach (var step in Step.ReadAll(script))
            {
                place = $"{script}:{step.Line}: {step.Text}";
                if (Do(step) is { } trouble) return $"{place}\n  {trouble}";
            }
            return (game?.Quit() ?? otherWindow?.Quit()) is { } last ? $"{script}: at the end: {last}" : null;
        }
        // What is misspelt in one script does not end the others.
        catch (Exception error) when (error is IOException or FormatException or IndexOutOfRangeException)
        {
            return $"{place}\n  {error.Message}";
        }
    }

    public void Dispose()
    {
        game?.Dispose();
        otherWindow?.Dispose();
        Directory.Delete(data, recursive: true);
        Directory.Delete(content, recursive: true);
    }

    private string? Do(Step step)
    {
        switch (step.Verb)
        {
            case "start":
                if (game?.Quit() is { } trouble) return trouble;
                Prepare(step);
                return Open();
            case "restart":
                return game?.Quit() ?? Open();
            case "kill" when step.Words is [var times, "while", "saving"]:
                return PowerCuts.Run(data, int.Parse(times, CultureInfo.InvariantCulture));
            case "kill" when step.Words is ["during", ..]:
                game?.KillDuring(Step.Read(step.Line, step.Text["kill during ".Length..])!);
                return Open();
            case "kill":
                game?.Kill();
                return Open();
            case "delete" or "empty" or "disk":
                return PlayerFiles.Do(step, data);
            case "other" when step.Words is ["window"]:
                (game, otherWindow) = (otherWindow, game);
                return game is null ? Open() : null;
            case "device":
                device = step;
                break;
        }
        return game is null ? "a script begins with \"start\"" : game.Do(step);
    }

    private void Prepare(Step start)
    {
        if (start.Option("data") is { } folder)
        {
            Directory.Delete(data, recursive: true);
            Directory.CreateDirectory(data);
            if (folder != "new")
                foreach (var file in Directory.GetFiles(Path.Combine(project, "tests/play/saves", folder))) File.Copy(file, Path.Combine(data, Path.GetFileName(file)));
        }
        if (start.Option("content") is { } changes) MixContent(changes);
        arguments = [$"script={name}", $"data={data}", $"pictures={(keepsLines ? Path.Combine(pictures, name) : pictures)}", .. start.Words.Where(word => !word.StartsWith("data=") && !word.StartsWith("content="))];
        if (start.Option("content") is not null) arguments.Add($"content={content}");
        // New players would get the language of their system; a script has to know what it will read.
        if (start.Option("data") is not null && start.Option("locale") is null) arguments.Add("locale=en-us");
        if (showWindow) arguments.Add("window=yes");
        if (keepsLines) arguments.Add("lines=yes");
    }

    /// <summary>The game's own content, with some files added or replaced.</summary>
    private void MixContent(string changes)
    {
        foreach (var folder in new[] { ContentFolder.Root, Path.GetFullPath(changes, project) })
            foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            {
                var place = Path.Combine(content, Path.GetRelativePath(folder, file));
                Directory.CreateDirectory(Path.GetDirectoryName(place)!);
                File.Delete(place);
                File.CreateSymbolicLink(place, file);
            }
    }

    private string? Open()
    {
        game?.Dispose();
        game = new GameProcess(arguments);
        arguments.RemoveAll(static argument => argument.StartsWith("locale="));
        return device is null ? null : game.Do(device);
    }
}
