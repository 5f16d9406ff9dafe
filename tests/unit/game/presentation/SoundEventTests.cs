namespace Zyrel.Tests;

public sealed class SoundEventTests : IDisposable
{
    private readonly TestPlayer player = new();
    private readonly ZyrelSoundConfig sounds = new()
    {
        soundEvents =
        [
            new() { name = "click", audioClips = [new("button/click")] },
            new() { name = "step", audioClips = [new("step/wood-1"), new("step/wood-2"), new("step/wood-3")], randomizeMode = ZyrelSoundRandomizeMode.VolumeAndPitch },
            new() { name = "sea", audioClips = [new("sea/loop")], isLoop = true, space = ZyrelSoundSpaceMode.InSpaceFollow, volume = 0.5f },
            new() { name = "text", audioClips = [new("talk/tick-1")], space = ZyrelSoundSpaceMode.Virtual2D },
            new() { name = "nothing" },
        ],
    };

    public SoundEventTests()
    {
        ZyrelSoundManager.Settings = sounds;
        // Right after a scene has opened, everything is quiet.
        player.Game.RunSeconds(2);
    }

    private AudioSource[] Sources => [.. Scenes.FindAll<AudioSource>()];
    private int Playing => Sources.Count(source => source.IsPlaying);

    [Fact]
    public void RepeatedSoundsOverlapAndThenShareTheirSources()
    {
        ZyrelSoundManager.TriggerSound("click");
        ZyrelSoundManager.TriggerSound("click");
        Assert.Equal((2, 2), (Playing, Sources.Length));
        player.Game.RunSeconds(2);
        ZyrelSoundManager.TriggerSound("click");
        Assert.Equal((1, 2), (Playing, Sources.Length));
    }

    [Fact]
    public void NoTwoStepsSoundAlike()
    {
        for (var i = 0; i < 20; i++) ZyrelSoundManager.TriggerSound("step", finalPitchShift: 2, finalVolumeShift: 0.5f);
        Assert.Equal(3, Sources.Select(source => source.Clip).Distinct().Count());
        Assert.True(Sources.Select(source => source.Pitch).Distinct().Count() > 10);
        Assert.All(Sources, source => Assert.True(source is { Pitch: >= 1.9f and <= 2.1f, Volume: >= 0.4f and <= 0.5f }));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("nothing")]
    [InlineData("nobody made this")]
    [InlineData("sea")]
    public void WhatCannotBePlayedIsNotPlayed(string? name)
    {
        ZyrelSoundManager.TriggerSound(name);
        player.Game.Run();
        Assert.Equal(0, Playing);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AnActorsLoopPlaysOnceAndFadesAway()
    {
        var actor = player.Game.Make("boat").Add<ZyrelSoundActor>();
        actor.SetEventRemap("engine", "sea");
        actor.TriggerSound("engine");
        actor.TriggerSound("sea");
        Assert.Equal(1, Playing);
        actor.StopSoundEvent("sea");
        actor.TriggerSound("sea");
        Assert.Equal(2, Playing);
        player.Game.RunSeconds(0.3);
        Assert.Equal(1, Playing);
        Assert.Equal(0.5f, Sources.Single(source => source.IsPlaying).Volume);
        actor.StopSoundEvent("engine");
        player.Game.RunSeconds(0.3);
        Assert.Equal(0, Playing);
    }

    [Fact]
    public void AFadeThatWasCutShortLeavesNothingBehind()
    {
        var actor = player.Game.Make("boat").Add<ZyrelSoundActor>();
        actor.TriggerSound("sea");
        actor.StopSoundEvent("sea");
        actor.Object.Active = false;
        actor.Object.Active = true;
        actor.TriggerSound("sea");
        player.Game.RunSeconds(0.3);
        Assert.Equal(1, Playing);
        actor.StopSoundEvent("sea");
        player.Game.RunSeconds(0.3);
        Assert.Equal(0, Playing);
    }

    [Fact]
    public void EveryVoiceHasItsOwnPitch()
    {
        foreach (var pitch in new[] { 0.75f, 1.35f })
        {
            var speaker = player.Game.Make("speaker").Add<ZyrelSoundActor>();
            for (var letter = 0; letter < 3; letter++)
                ZyrelSoundManager.TriggerSound("text", null, speaker, pitch, 1, ZyrelSoundActorVirtualSourceType.Text);
        }
        ZyrelSoundManager.TriggerSound("text");
        Assert.Equal([0.75f, 1, 1.35f], Sources.Select(source => source.Pitch).Order());
    }

    [Fact]
    public void ASceneThatHasJustOpenedIsQuiet()
    {
        player.Game.OpenScene("other");
        player.Game.RunSeconds(0.73);
        ZyrelSoundManager.TriggerSound("click");
        Assert.Equal(ZyrelAnimationCurves.Presets.ExpoEaseIn.At(0.5f), Sources.Single(source => source.IsPlaying).Volume, 0.01f);
    }

    [Fact]
    public void TheJournalHoldsItsBreathBeforeTheLastStage()
    {
        StageIDPair before = new(5, 4), last = new(5, 6);
        Assert.Equal("intro", ZyrelSoundManager.RedirectedBgmEventName("intro"));
        before.GetOrCreateStageSave!.SetQuestEventActive(before.StageInfo!.questChain.GetStartEvent()!.id);
        Assert.Equal("book_suspense", ZyrelSoundManager.RedirectedBgmEventName("intro"));
        last.GetOrCreateStageSave!.SetStageStatus(StageSaveStatus.Success, forceSet: true);
        Assert.Equal("intro", ZyrelSoundManager.RedirectedBgmEventName("intro"));
        ZData.Save.globalVarSave.SetVarBoolValue(ZyrelGlobalVarAccess.Key_GameClear, true);
        Assert.Equal(["book_clear", "evening"], new[] { "intro", "evening" }.Select(ZyrelSoundManager.RedirectedBgmEventName));
    }

    public void Dispose()
    {
        ZyrelSoundManager.Settings = null;
        player.Dispose();
    }
}
