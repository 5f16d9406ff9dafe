using Xunit;

namespace Zyrel.Tests;

public sealed class ProgramTests
{
    [Fact]
    public void ALogOnAFullDiskDoesNotEndTheGame()
    {
        Assert.SkipUnless(File.Exists("/dev/full"), "only some systems have a device that is always full");
        var usual = Console.Error;
        Console.SetError(new StreamWriter(File.OpenWrite("/dev/full")) { AutoFlush = true });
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
