namespace Zyrel.Tests;

public class CollectionTests
{
    private static ZyrelCurrencySaveData Purse => ZData.Save.currencySave;
    private static (int, int) Balance => (Purse.GetBalance(CurrencyType.Druem), Purse.GetBalance(CurrencyType.Pen));

    [Fact]
    public void MoneyComesOnce()
    {
        using var player = new TestPlayer();
        Assert.Equal((3, 0), Balance);
        ZyrelDataManager.Instance.SaveCurrentPlayerData();
        player.Start();
        Assert.Equal((3, 0), Balance);
        new StageIDPair(1, 1).GetOrCreateStageSave!.SetQuestEventActive(8);
        new StageIDPair(1, 1).GetOrCreateStageSave!.SetQuestEventActive(9);
        Assert.Equal((5, 0), Balance);
        Assert.Equal([true, false, false], new[] { "drop_hook", "drop_hook", "drop_moon" }.Select(Purse.TryObatainDrop));
        Assert.Equal((7, 1), Balance);
    }

    [Theory]
    [InlineData(1, 0, true, 2, 1)]
    [InlineData(3, 1, true, 0, 0)]
    [InlineData(1, 2, false, 3, 1)]
    [InlineData(4, 1, false, 3, 1)]
    public void APriceIsPaidWholeOrNotAtAll(int druem, int pens, bool isPaid, int druemLeft, int pensLeft)
    {
        using var player = new TestPlayer();
        Purse.ChangeBalance(CurrencyType.Pen, 1);
        // One Druem each, so that only their sum is too much.
        var units = Enumerable.Repeat(CurrencyType.Druem, druem).Concat(Enumerable.Repeat(CurrencyType.Pen, pens))
            .Select(type => new CurrencyUnit { unitType = CurrencyUnitType.Decrease, currencyType = type, amount = 1 });
        Assert.Equal(isPaid, Purse.ApplyCurrencyInfo(new() { units = [.. units] }));
        Assert.Equal((druemLeft, pensLeft), Balance);
    }

    [Fact]
    public void TheLastMemoryEarnsItsGroupAndTheLastAchievementAllOfThem()
    {
        using var player = new TestPlayer();
        var earned = ZData.Save.achievementSave;
        foreach (var other in ZData.Config.achievementConfig.achievements)
            if (other.type is not (ZyrelAchievementType.Platinum or ZyrelAchievementType.MemoriesGroup)) earned.SetCollected(other.name, trySync: true);
        foreach (var memory in ZData.Config.memoriesConfig.memories)
        {
            Assert.False(earned.IsCollected(ZyrelAchievementAccess.Platinum));
            ZData.Save.memoriesSave.SetCollected(memory.id, null);
            ZData.Config.achievementConfig.ReEvaluateType(ZyrelAchievementType.MemoriesGroup, submit: true);
            Assert.Equal(memory.id >= 202, earned.IsCollected(ZyrelAchievementAccess.MemoriesQuarl));
        }
        Assert.True(earned.IsCollected(ZyrelAchievementAccess.Platinum));
    }

    [Fact]
    public void AMemoryIsNewUntilItIsRead()
    {
        using var player = new TestPlayer();
        var memories = ZData.Save.memoriesSave;
        memories.MarkAsRead(101);
        Assert.False(memories.IsCollected(101) || memories.HasNewMark());
        memories.SetCollected(101, null);
        memories.SetCollected(101, null);
        Assert.True(memories.IsNew(101));
        memories.MarkAsRead(101);
        Assert.True(memories.IsCollected(101) && !memories.IsNew(101));
    }

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(1, 1, 1)]
    [InlineData(4, 2, 2)]
    [InlineData(5, 3, 0)]
    [InlineData(6, 0, -1)]
    public void PostcardsAreReadPageByPage(int page, int card, int pageOfCard)
    {
        using var player = new TestPlayer();
        Assert.Equal((card, pageOfCard), (ZData.Config.memoriesConfig.GetPostcardPage(page, out var local)?.id ?? 0, local));
    }
}
