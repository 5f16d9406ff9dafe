namespace Zyrel.Tests;

public class HotspotFilterTests
{
    private const ZyrelHotspotFilter.FilterMode Allow = ZyrelHotspotFilter.FilterMode.Allowlist, Deny = ZyrelHotspotFilter.FilterMode.Denylist;

    public static TheoryData<string, ZyrelHotspotFilter.FilterMode, string, bool, string> Changes => new()
    {
        { "a/b", Allow, "b/c", true, "abc" },
        { "a/b", Allow, "a", false, "b" },
        { "a", Allow, "a", false, "" },
        { "+", Allow, "c", true, "c" },
        { "a", Deny, "a", true, "abc" },
        { "", Deny, "c", false, "ab" },
        { "a", Deny, "", false, "bc" },
    };

    [Theory, MemberData(nameof(Changes))]
    public void TalksAllowAndForbidGroups(string before, ZyrelHotspotFilter.FilterMode mode, string keys, bool allows, string usable)
    {
        using var game = new TestGame();
        var hotspots = "abc".Select(name => game.Make($"{name}").Add<Hotspot>()).ToArray();
        var filter = game.Make("filter").Add<ZyrelHotspotFilter>(filter =>
            filter.groups = [.. hotspots.Select(hotspot => new ZyrelHotspotFilter.HotspotGroup { key = hotspot.Object.Name, hotspots = [hotspot] })]);
        Assert.All(hotspots, hotspot => Assert.True(filter.ValidateHotspot(hotspot)));
        filter.SetFilter(before, mode);
        filter.ModifyFilterKeys(keys, allows);
        Assert.Equal(usable, string.Concat(hotspots.Where(filter.ValidateHotspot).Select(hotspot => hotspot.Object.Name)));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void AGroupThatNobodyMadeIsReported()
    {
        using var game = new TestGame();
        var hook = game.Make("hook").Add<Hotspot>();
        var filter = game.Make("filter").Add<ZyrelHotspotFilter>(filter => filter.groups = [new() { key = "front", hotspots = [hook] }]);
        Assert.True(filter.CheckValid("front"));
        Assert.False(filter.CheckValid(""));
        filter.SetFilter("front/attic", Allow);
        Assert.True(filter.ValidateHotspot(hook));
        Assert.Equal(["HotspotFilterGroup not found: attic"], game.Errors);
    }
}
