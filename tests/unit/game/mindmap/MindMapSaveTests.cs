namespace Zyrel.Tests;

/// <summary>Played on the game's own maps.</summary>
public class MindMapSaveTests
{
    private static readonly StageIDPair lantern = new(1, 1);
    private static readonly StageIDPair stairs = new(1, 2);

    private static ZyrelMindMap_Save? Map => ZData.Save.mindmapSave.Get(1, autoCreate: false);

    [Fact]
    public void CardsComeWhenTheirTimeHasCome()
    {
        using var player = new TestPlayer();
        var save = ZData.Save.mindmapSave;
        lantern.GetOrCreateStageSave!.SetStoryEventActive(1, 0);
        save.RefreshAllUnlockables();
        Assert.Null(Map);

        lantern.StageSave!.SetQuestEventActive(1);
        save.RefreshAllUnlockables();
        Assert.True(Map!.Has(3));
        Assert.False(Map.Has(4));
        Assert.True(save.IsMapUnread(1));
        save.SetMapAsRead(1);
        save.RefreshAllUnlockables();
        // Nobody could look at a map that the game no longer has.
        save.Get(99, autoCreate: true)!.Get(1, autoCreate: true)!.isNew = true;
        Assert.False(save.HasAnyUnreadMap());
        // The journal asks in every frame.
        Garbage.ExpectNone(() => save.HasAnyUnreadMap());
        Assert.False(Map.IsMindmapFinished());
        foreach (var conclusion in (int[])[8, 20]) Map.Get(conclusion, autoCreate: true)!.isOnMap = true;
        Assert.True(Map.IsMindmapFinished());
    }

    [Fact]
    public void WhatHappensByItselfIsHandedOverOnce()
    {
        using var player = new TestPlayer();
        lantern.GetOrCreateStageSave!.SetQuestEventActive(1);
        stairs.GetOrCreateStageSave!.SetStoryEventActive(21, 0);
        var (map, save) = (ZData.Config.mindmapConfig.Get(1)!, ZData.Save.mindmapSave);
        save.RefreshAllUnlockables();
        save.SetMapAsRead(1);
        Assert.True(save.IsMapUnread(1));
        var gift = Assert.Single(map.TryAutoGetQEDButterflyEffectUnlockChainNodes());
        Assert.Equal((20, "21,22"), (gift.qedNodeId, string.Join(',', gift.chainNodeIds)));
        Assert.Empty(map.TryAutoGetQEDButterflyEffectUnlockChainNodes());
        save.SetMapAsRead(1);
        save.RefreshAllUnlockables();
        Assert.False(save.IsMapUnread(1));
    }
}
