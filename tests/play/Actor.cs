using System.Globalization;

namespace Zyrel.Play;

/// <summary>Sits at the controls of the real game and does what the script says, one step after the other.</summary>
internal sealed partial class Actor
{
    private const double FrameTime = 1 / 60.0;

    /// <summary>Between two presses of somebody who waits for something; whoever looks at every line is slower.</summary>
    private double Patience => linePictures is null ? 0.25 : 0.6;

    private readonly Hands hands = new();
    private readonly Protocol protocol = new();
    private readonly string pictures;
    private readonly string script;
    private readonly bool isWatched;
    private readonly LinePictures? linePictures;

    /// <summary>What opens next is dealt the same cards, however long somebody takes to get there.</summary>
    private (int Seed, Condition End)? steadyLuck;

    private Actor(Step start)
    {
        pictures = start.Option("pictures")!;
        script = start.Option("script")!;
        isWatched = start.Option("window") is not null;
        if (start.Option("lines") is not null) linePictures = new(pictures);
        if (start.Option("content") is { } content) ContentFolder.Root = content;
        if (start.Option("system") is { } system) CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = new(system);
        Clock.FixedStep = FrameTime;
        Program.Open(ReadOptions(start));
        if (start.Option("locale") is { } locale) ZyrelDataManager.Instance.SetLocaleKey(locale);
        Screen.IsWatched = isWatched;
        if (start.Option("template") is { } template) OneTemplate.Show(template);
        Until(static () => !Scenes.IsLoading, 20);
    }

    /// <summary>Plays until the parent closes the line. Answers "ok", or says what was there instead.</summary>
    public static int Run(string[] options)
    {
        var answers = Console.Out;
        Console.SetOut(Console.Error);
        Actor? actor = null;
        while (Console.In.ReadLine() is { } line)
        {
            var cut = line.IndexOf(' ');
            var step = Step.Read(int.Parse(line[..cut], CultureInfo.InvariantCulture), line[(cut + 1)..])!;
            actor ??= new Actor(new Step(0, "", "start", options));
            answers.WriteLine(actor.Answer(step));
            answers.Flush();
        }
        Sound.Close();
        Window.Close();
        return 0;
    }

    private static Options ReadOptions(Step start)
    {
        var options = new Options { IsHidden = start.Option("window") is null, HasConsole = true, Data = start.Option("data") };
        if (start.Option("size")?.Split('x') is [var width, var height]) options = options with { Size = (Number(width), Number(height)) };
        if (start.Option("scene") is { } scene) options = options with { Scene = scene };
        return options with { Seed = Number(start.Option("seed") ?? "7") };

        static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
    }

    private string Answer(Step step)
    {
        string? trouble;
        try
        {
            // A step may still say that it expects what the one before it brought about.
            var before = step.Words.Contains("log") ? null : protocol.TakeError();
            trouble = before is null ? Do(step) : $"before this line {before}";
            if (step.Verb == "leave") trouble ??= protocol.TakeError();
        }
        catch (Exception error)
        {
            trouble = error.ToString();
        }
        if (trouble is null) return "ok";
        var picture = Path.Combine(pictures, $"{script}-failed-line-{step.Line}.png");
        Screen.SavePicture(picture);
        return $"{trouble} (see {picture})".ReplaceLineEndings(" | ");
    }

    private void RunFrame()
    {
        var input = hands.Next();
        if (steadyLuck is { } luck)
        {
            if (luck.End.IsSo()) steadyLuck = null;
            else Chance.Seed(luck.Seed);
        }
        var start = GC.GetAllocatedBytesForCurrentThread();
        Frame.Run(FrameTime, input);
        Usage.Count(GC.GetAllocatedBytesForCurrentThread() - start);
        linePictures?.Look();
        if (isWatched) Thread.Sleep(TimeSpan.FromSeconds(FrameTime));
    }

    private void RunFrames(int count)
    {
        while (count-- > 0) RunFrame();
    }

    /// <summary>Lets the game go on until something is so; false when it does not come within the given game time.</summary>
    private bool Until(Func<bool> isSo, double seconds)
    {
        for (var frames = seconds / FrameTime; !isSo(); frames--)
        {
            if (frames <= 0) return false;
            RunFrame();
        }
        return true;
    }
}
