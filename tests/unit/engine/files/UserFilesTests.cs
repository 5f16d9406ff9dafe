using System.Text;

namespace Zyrel.Tests;

public sealed class UserFilesTests : IDisposable
{
    private readonly string before = UserFiles.Folder;
    private readonly string folder = Directory.CreateTempSubdirectory("zyrel-files-").FullName;

    // The folder need not exist yet.
    public UserFilesTests() => UserFiles.Folder = Path.Combine(folder, "player");

    public void Dispose()
    {
        UserFiles.Folder = before;
        Directory.Delete(folder, recursive: true);
    }

    private static string? Read(string name) => UserFiles.Read(name, content =>
        Encoding.UTF8.GetString(content) is var text && text != "junk" ? text : throw new FormatException("junk"));

    private string[] Names => [.. Directory.GetFiles(UserFiles.Folder).Select(Path.GetFileName).Order(StringComparer.Ordinal)!];

    [Fact]
    public void AnUnreadableFileIsSetAsideAndItsBackupTakesOver()
    {
        Assert.Null(Read("a.sav"));
        Assert.True(UserFiles.Write("a.sav", "one"u8.ToArray(), keepsBackup: true));
        Assert.True(UserFiles.Write("a.sav", "two"u8.ToArray(), keepsBackup: true));
        Assert.Equal("two", Read("a.sav"));
        Assert.True(UserFiles.Write("a.sav", "junk"u8.ToArray(), keepsBackup: true));
        Assert.Equal("two", Read("a.sav"));
        Assert.True(UserFiles.Write("a.sav", "three"u8.ToArray(), keepsBackup: true));
        Assert.Equal("three", Read("a.sav"));
        Assert.Equal(["Backup_a.sav", "Broken1_a.sav", "a.sav"], Names);
        Assert.True(UserFiles.Delete("a.sav"));
        Assert.Null(Read("a.sav"));
        Assert.Equal(["Broken1_a.sav"], Names);
    }

    [Fact]
    public void ASecondGameReadsEverythingAndChangesNothing()
    {
        UserFiles.Write("a.sav", "one"u8.ToArray());
        UserFiles.Write("a.sav", "junk"u8.ToArray(), keepsBackup: true);
        using (new FileStream(Path.Combine(UserFiles.Folder, "InUse"), FileMode.Create, FileAccess.ReadWrite, FileShare.None))
        {
            UserFiles.Claim();
            Assert.True(UserFiles.IsReadOnly);
            Assert.Equal("one", Read("a.sav"));
            Assert.False(UserFiles.Write("a.sav", "two"u8.ToArray()));
            Assert.False(UserFiles.Delete("a.sav"));
            Assert.Equal(["Backup_a.sav", "InUse", "a.sav"], Names);
        }
        // The first one has gone, but has written meanwhile: what this one knows is old.
        var path = Path.Combine(UserFiles.Folder, "Backup_a.sav");
        var age = File.GetLastWriteTimeUtc(path);
        File.SetLastWriteTimeUtc(path, age.AddSeconds(1));
        Assert.False(UserFiles.Write("a.sav", "two"u8.ToArray()));
        File.SetLastWriteTimeUtc(path, age);
        Assert.True(UserFiles.Write("a.sav", "two"u8.ToArray()));
        Assert.Equal("two", Read("a.sav"));
    }

    /// <summary>Two windows are opened at once, and the second one looks before the first has written anything.</summary>
    [Fact]
    public void WhoeverFoundNothingDestroysNothingThatCameLater()
    {
        Directory.CreateDirectory(UserFiles.Folder);
        using (new FileStream(Path.Combine(UserFiles.Folder, "InUse"), FileMode.Create, FileAccess.ReadWrite, FileShare.None))
        {
            UserFiles.Claim();
            Assert.Null(Read("a.sav"));
            File.WriteAllText(Path.Combine(UserFiles.Folder, "a.sav"), "hours");
        }
        Assert.False(UserFiles.Write("a.sav", "nothing"u8.ToArray()));
        Assert.Equal("hours", Read("a.sav"));
    }

    [Fact]
    public void AHalfWrittenFileIsNeverRead()
    {
        UserFiles.Write("a.sav", "whole"u8.ToArray());
        File.WriteAllText(Path.Combine(UserFiles.Folder, "Temp_a.sav"), "hal");
        Assert.Equal("whole", Read("a.sav"));
        Assert.True(UserFiles.Write("a.sav", "new"u8.ToArray()));
        Assert.Equal(["a.sav"], Names);
    }

    [Fact]
    public void AnEnormousFileIsSetAsideUnread()
    {
        UserFiles.Write("a.sav", "x"u8.ToArray());
        using (var file = File.OpenWrite(Path.Combine(UserFiles.Folder, "a.sav"))) file.SetLength(1L << 30);
        Assert.Null(Read("a.sav"));
        Assert.Equal(["Broken1_a.sav"], Names);
    }

    [Fact]
    public void AFailureIsToldNotThrown()
    {
        File.WriteAllText(UserFiles.Folder, "a file where the folder should be");
        Assert.False(UserFiles.Write("a.sav", "x"u8.ToArray()));
        Assert.False(UserFiles.Move("a.sav", "b.sav"));
        Assert.Null(Read("a.sav"));
    }

    [Theory]
    [InlineData("../a")]
    [InlineData("/etc/a")]
    [InlineData("..")]
    [InlineData("b\\a")]
    [InlineData("")]
    public void NoNameLeadsOutOfTheFolder(string name)
    {
        UserFiles.Write("a", "x"u8.ToArray());
        Assert.False(UserFiles.Write(name, "x"u8.ToArray()));
        Assert.False(UserFiles.Move("a", name));
        Assert.False(UserFiles.Delete(name));
        Assert.Null(Read(name));
        Assert.Equal(["a"], Names);
    }
}
