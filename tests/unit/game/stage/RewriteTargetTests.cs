namespace Zyrel.Tests;

public class RewriteTargetTests
{
    private static readonly StageIDPair house = new(1, 1), boat = new(2, 1), kitchen = new(4, 1), line = new(3, 1);

    [Fact]
    public void ThereIsRoomOnlyForWhatSomebodyNeeds()
    {
        using var player = new TestPlayer();
        PlayIn(house);
        var whistle = Target(player, new HotspotRewriteTargetInfo { unlockButterflyEventID = 3, targetQuestStage = boat, alternativeQuestStages = [kitchen] });
        Assert.Null(whistle.GetTarget(boat, isSuperRewrite: false));

        Begin(boat);
        whistle.ClearTargetInfoCache();
        Assert.Null(whistle.GetTarget(line, isSuperRewrite: false));
        Assert.NotNull(whistle.GetTarget(kitchen, isSuperRewrite: false));
        Assert.False(whistle.HasRewritedAllAvailableTargets());

        whistle.GetTarget(boat, isSuperRewrite: false)!.RewriteTarget();
        whistle.ClearTargetInfoCache();
        Assert.True(house.StageSave!.IsStoryEventEffectAllowed(3));
        Assert.False(house.StageSave.IsStoryEventActive(3, 0));
        Assert.Null(whistle.GetTarget(boat, isSuperRewrite: false));
        Assert.True(whistle.HasRewritedAllAvailableTargets());

        // Whoever leaves without a look has changed it all the same.
        house.StageSave.eventSave.HappenUnseen();
        Assert.True(house.StageSave.IsStoryEventActive(3, 0));
    }

    [Fact]
    public void WhatMustHaveHappenedBeforeIsWaitedFor()
    {
        using var player = new TestPlayer();
        PlayIn(house);
        Begin(boat);
        var window = Target(player,
            new() { type = HotspotRewriteTargetType.Trivial, trivialRewriteTag = "hen_warm", targetQuestStage = boat },
            new() { type = HotspotRewriteTargetType.Trivial, trivialRewriteTag = "window_lit", targetQuestStage = boat, optionalConditionSceneVar = "sv_lamp_on" },
            new() { type = HotspotRewriteTargetType.Trivial, trivialRewriteTag = "bowls", targetQuestStage = boat, optionalConditionEvent = new(kitchen, 1) });
        var put = new List<string>();
        void PutIn()
        {
            window.ClearTargetInfoCache();
            if (window.GetTarget(boat, isSuperRewrite: false) is not { } target) return;
            target.RewriteTarget();
            put.Add(target.trivialRewriteTag);
        }

        PutIn();
        PutIn();
        Assert.Equal(["hen_warm"], put);
        window.ClearTargetInfoCache();
        Assert.True(window.HasRewritedAllAvailableTargets());
        ZyrelSceneVariable.SetSceneVarBool("sv_lamp_on", true);
        window.ClearTargetInfoCache();
        Assert.False(window.HasRewritedAllAvailableTargets());
        PutIn();
        kitchen.GetOrCreateStageSave!.SetStoryEventActive(1, 0);
        PutIn();
        Assert.Equal(["hen_warm", "window_lit", "bowls"], put);
        Assert.Equal(put, house.StageSave!.trivialRewriteTags);
    }

    /// <summary>The event can happen then, and yet the thing may be changed again.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void AnEndingOfAMinigameDecidesWhetherItStaysOpen(bool endsIt)
    {
        using var player = new TestPlayer();
        PlayIn(house);
        Begin(boat);
        var minigame = new ZyrelMinigameVar { name = "drawer", logicInfo = new() { ruleSets = [new() { setAllowButterflyEvent = true, disableRewriteAfterCutscene = endsIt }] } };
        ZData.Config.minigameConfig.minigameVars.Add(minigame);
        try
        {
            var drawer = Target(player, new HotspotRewriteTargetInfo { type = HotspotRewriteTargetType.Minigame, minigameKey = "drawer", unlockButterflyEventID = 3, targetQuestStage = boat });
            drawer.targetInfos[0].SetAllowCriticalEventEffect();
            Assert.True(house.StageSave!.IsStoryEventEffectAllowed(3));
            Assert.Equal(endsIt, drawer.HasRewritedAllAvailableTargets());
        }
        finally
        {
            ZData.Config.minigameConfig.minigameVars.Remove(minigame);
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void AConclusionPointsAtAPlaceAsLongAsThereIsRoom(bool hasHappened)
    {
        using var player = new TestPlayer();
        PlayIn(house);
        var whistle = Target(player, new HotspotRewriteTargetInfo { unlockButterflyEventID = 3, targetQuestStage = boat });
        Assert.Null(whistle.GetHintedTarget());
        Conclude(boat);
        Assert.NotNull(whistle.GetHintedTarget());
        if (hasHappened) house.StageSave!.SetStoryEventActive(3, 0);
        else
        {
            whistle.targetInfos[0].RewriteTarget();
            whistle.ClearTargetInfoCache();
        }
        Assert.Null(whistle.GetHintedTarget());
    }

    [Fact]
    public void WhoStandsThereIsTold()
    {
        using var stage = new TestStage();
        PlayIn(house);
        Conclude(boat);
        var whistle = stage.Game.Make("whistle").Add<HotspotRewriteTarget>(target => target.targetInfos = [new() { unlockButterflyEventID = 3, targetQuestStage = boat }]);
        var area = stage.Game.Make("area");
        area.Transform.Position = new(3, 1, 0);
        area.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (new(2, 2, 2), true));
        area.Add<TriggerHintRewriteHotspot>(trigger => trigger.hintTargets = [whistle]);
        HotspotRewriteTargetInfo? Told(float x)
        {
            stage.Korrin.Transform.Position = new(x, 0, 0);
            stage.Game.Run(3);
            return StageUI.Current!.currentEffectAreaTarget;
        }

        Assert.Null(Told(0));
        Assert.Equal(whistle.targetInfos[0], Told(3));
        Assert.Null(Told(0));
        Assert.NotNull(Told(3));
        area.Active = false;
        Assert.Null(Told(3));

        area.Active = true;
        Assert.NotNull(Told(3));
        new ActionZyrelDataSet { dataCategory = ZyrelDataSetActionCategory.StoryEvent, localEntryID = 3 }.Run();
        Assert.Null(Told(3));
    }

    private static void Conclude(StageIDPair quest)
    {
        var map = ZData.Save.mindmapSave.Get(quest.RefMindmap!.id, autoCreate: true)!;
        foreach (var conclusion in quest.RefMindmap!.EnumerateQEDNodes()) map.Get(conclusion.id, autoCreate: true)!.isOnMap = true;
    }

    private static void PlayIn(StageIDPair stage)
    {
        ZData.Runtime.stageSession.IDPair = stage;
        _ = stage.GetOrCreateStageSave;
    }

    private static void Begin(StageIDPair quest) => quest.GetOrCreateStageSave!.SetQuestEventActive(quest.StageInfo!.questChain.GetStartEvent()!.id);

    private static HotspotRewriteTarget Target(TestPlayer player, params HotspotRewriteTargetInfo[] infos) =>
        player.Game.Make("thing").Add<HotspotRewriteTarget>(target => target.targetInfos = infos);
}
