using System.Diagnostics;
using System.Globalization;

namespace Zyrel.Play;

/// <summary>Cuts the power again and again while games are saved, and looks whether anything is lost that was saved before.</summary>
internal static class PowerCuts
{
    private const int Players = 10;

    /// <summary>In milliseconds; saving takes a few.</summary>
    private const int LongestWait = 30;

    /// <summary>The child: counts upwards in the player's purse and saves each step, until somebody ends it.</summary>
    /// <remarks>Without the rest of the game, which would take longer to start than all the saving.</remarks>
    public static int Save(string folder)
    {
        const string name = "ZyrelSaveData0.sav";
        UserFiles.Folder = folder;
        var save = UserFiles.Read(name, Records.Read<ZyrelSaveData>) ?? new();
        // Nobody may be left to end it.
        for (var steps = 0; steps < 10_000; steps++)
        {
            Console.WriteLine(save.currencySave.GetBalance(CurrencyType.Pen));
            save.currencySave.ChangeBalance(CurrencyType.Pen, 1);
            if (!UserFiles.Write(name, Records.WriteSealed(save), keepsBackup: true)) return 1;
        }
        return 0;
    }

    /// <summary>The parent: lets several players save at once, to be done sooner. Null when nobody lost anything.</summary>
    public static string? Run(string folder, int times)
    {
        var troubles = new string?[Players];
        Parallel.For(0, Players, player =>
            troubles[player] = Run(Directory.CreateDirectory(Path.Combine(folder, $"player {player}")).FullName, times / Players, new Random(player)));
        return Array.Find(troubles, static trouble => trouble is not null);
    }

    /// <summary>The first number that a game writes is what it found in its file.</summary>
    private static string? Run(string folder, int times, Random chance)
    {
        var saved = 0;
        for (var cut = 0; cut <= times; cut++)
        {
            using var game = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["--saving", folder]) { RedirectStandardOutput = true })!;
            var found = Read(game);
            Thread.Sleep(chance.Next(LongestWait));
            game.Kill();
            if (found is null || found < saved) return $"after {cut} cuts {found} was found where {saved} had been saved";
            for (; found is not null; found = Read(game)) saved = found.Value;
        }
        return null;
    }

    private static int? Read(Process game) =>
        game.StandardOutput.ReadLine() is { } line ? int.Parse(line, CultureInfo.InvariantCulture) : null;
}
