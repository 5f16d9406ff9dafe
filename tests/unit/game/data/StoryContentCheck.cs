namespace Zyrel.Tests;

public class StoryContentCheck
{
    [Fact]
    public void NoNumberIsGivenTwice()
    {
        using var player = new TestPlayer();
        ZyrelDataManager.Instance.ValidateConfigData();
        Assert.Empty(player.Game.Errors);
    }
}
