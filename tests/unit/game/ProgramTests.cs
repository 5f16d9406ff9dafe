using Xunit;

namespace Zyrel.Tests;

public sealed class ProgramTests
{
    [Fact]
    public void ALogOnAFullDiskDoesNotEndTheGame()
    {
        Assert.SkipUnless(File.Exists("/dev/full"), "only some systems have a device that is always full");
        var usual = Console.Error;
        // Another copy of the house may be tested at the same time.
        Console.SetError(new StreamWriter(File.Open("/dev/full", FileMode.Open, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true });
        try
        {
            Program.Say("Nothing can be saved.");
        }
        finally
        {
            Console.SetError(usual);
        }
    }
}
