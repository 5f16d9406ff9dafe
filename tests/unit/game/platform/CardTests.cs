namespace Zyrel.Tests;

public sealed class CardTests : IDisposable
{
    private readonly TestScreen screen = new();

    public void Dispose() => screen.Dispose();

    [Theory]
    [InlineData("a,b,c,d,e,f,42,h,i,j")]
    [InlineData("a,b,c,d,e,f,../42,h,i,j,Oona")]
    public void ARowThatMakesNoCardIsNamed(string row)
    {
        var table = Path.Combine(UserFiles.Folder, "cards.csv");
        File.WriteAllText(table, "1,2,3,4,5,6,7,8,9,10,11\n" + row);
        var captor = screen.Box("Captor", 0, 0).Add<ZyrelScreenshotCaptor>(captor =>
        {
            captor.probe = screen.Box("Probe", 0, 0).Add<Camera>();
            captor.idText = screen.Box("Number", 0, 0).Add<Text>();
            captor.nameText = screen.Box("Name", 0, 0).Add<Text>(static text => text.Words = "To XX.");
        });
        screen.Game.Run();
        Assert.False(captor.Start(captor.BatchProcessFromCsv(table)).IsRunning);
        Assert.Contains(screen.Game.Lines, line => line.Level == LogLevel.Warning && line.Text.Contains(row));
    }
}
