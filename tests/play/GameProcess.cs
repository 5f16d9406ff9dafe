using System.Diagnostics;

namespace Zyrel.Play;

/// <summary>The game as a process of its own, so that leaving and killing it are real.</summary>
internal sealed class GameProcess : IDisposable
{
    private readonly Process process;

    public GameProcess(IEnumerable<string> arguments)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardInput = true, RedirectStandardOutput = true };
        start.ArgumentList.Add("--game");
        foreach (var argument in arguments) start.ArgumentList.Add(argument);
        process = Process.Start(start)!;
    }

    /// <summary>Has the game do a step; null when it went well, else what was there instead.</summary>
    public string? Do(Step step)
    {
        try
        {
            Tell(step);
        }
        catch (IOException)
        {
            return "the game is gone";
        }
        return process.StandardOutput.ReadLine() switch
        {
            null => "the game ended without being asked",
            "ok" => null,
            var answer => answer,
        };
    }

    /// <summary>Leaves the game as a player would.</summary>
    public string? Quit()
    {
        var trouble = Do(new Step(0, "leave", "leave", []));
        process.StandardInput.Close();
        return process.WaitForExit(20_000) ? trouble : "the game does not end";
    }

    /// <summary>Ends the game as a power cut would.</summary>
    public void Kill()
    {
        if (!process.HasExited) process.Kill();
        process.WaitForExit();
    }

    /// <summary>The same, in the midst of a step.</summary>
    public void KillDuring(Step step)
    {
        Tell(step);
        Thread.Sleep(Random.Shared.Next(50, 500));
        Kill();
    }

    public void Dispose()
    {
        Kill();
        process.Dispose();
    }

    private void Tell(Step step)
    {
        process.StandardInput.WriteLine($"{step.Line} {step.Text}");
        process.StandardInput.Flush();
    }
}
