using Xunit;

namespace Zyrel.Tests;

public sealed class ProgramTests
{
    [Fact]
    public void ALogOnAFullDiskDoesNotEndTheGameAndLiesBesideTheSavesAsWell()
    {
        Assert.SkipUnless(File.Exists("/dev/full"), "only some systems have a device that is always full");
        var (usual, folder) = (Console.Error, UserFiles.Folder);
        UserFiles.Folder = Directory.CreateTempSubdirectory().FullName;
        // Another copy of the house may be tested at the same time.
        Console.SetError(new StreamWriter(File.Open("/dev/full", FileMode.Open, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true });
        try
        {
            // However much was said before.
            for (var line = 0; line <= 1000; line++) Program.Say("A picture is missing.", isEnd: false);
            Program.Say("Nothing can be saved.");
            Assert.EndsWith("Nothing can be saved.\n", File.ReadAllText(Path.Combine(UserFiles.Folder, "last.log")));
        }
        finally
        {
            Console.SetError(usual);
            Directory.Delete(UserFiles.Folder, recursive: true);
            UserFiles.Folder = folder;
        }
    }
}
