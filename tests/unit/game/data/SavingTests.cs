using System.Text;
using System.Text.Json;

namespace Zyrel.Tests;

public class SavingTests
{
    private const string Flag = "EnableTimeline";
    private const string Slot0 = "ZyrelSaveData0.sav";

    private static bool IsOn
    {
        get => ZData.Save.globalVarSave.GetVarBoolValue(Flag);
        set => ZData.Save.globalVarSave.SetVarBoolValue(Flag, value);
    }

    private static bool Save() => ZyrelDataManager.Instance.SaveCurrentPlayerData();

    [Fact]
    public void TheFirstStartMakesItsFilesAndOpensAWindow()
    {
        using var player = new TestPlayer();
        Assert.Empty(player.Game.Errors);
        Assert.Equal((false, 1280, 720, 0), (ZData.Common.fullscreen, ZData.Common.resolution.Width, ZData.Common.resolution.Height, ZData.Common.activeSaveSlot));
        Assert.True(L10N.HasLocale(ZData.Common.localeKey));
        Assert.Contains(Slot0, player.Files);
        Assert.Equal([true, false, false], Enumerable.Range(0, 3).Select(ZyrelDataManager.HasSaveDataAtSlot));
        Assert.Equal("D:0:1", ZData.Common.GetSaveSlotMetaData(0).version);
        IsOn = true;
        Assert.True(Save());
        player.Start();
        Assert.True(IsOn);
        Assert.DoesNotContain(player.Files, file => file.StartsWith("Temp_"));
    }

    [Fact]
    public void ASettingCountsAtOnceAndNextTime()
    {
        using var player = new TestPlayer();
        ZData.Common.SetMasterVolume(0.5f);
        Assert.Equal(0.5f, Sound.Volume);
        ZData.Common.SetMute(true);
        Assert.Equal(0, Sound.Volume);
        ZData.Common.SaveSettings();
        Sound.Volume = 1;
        player.Start();
        Assert.Equal(0, Sound.Volume);
        Sound.Volume = 1;
    }

    [Fact]
    public void WhatHappenedInAnHourIsWrittenDownWhenItIsLeft()
    {
        using var player = new TestPlayer();
        ZData.Runtime.SetStageSessionIDP(new(1, 1), ZyrelRuntimeData.CheckpointIDNull);
        IsOn = true;
        ZyrelDataManager.Instance.LeaveStage();
        player.Start();
        Assert.True(IsOn);
    }

    [Fact]
    public void SlotsNeverMix()
    {
        using var player = new TestPlayer();
        IsOn = true;
        Save();
        ZyrelDataManager.Instance.SetCurrentSaveSlot(1);
        Assert.False(Save());
        ZyrelDataManager.Instance.ReloadPlayerDataAndRestartGame();
        Assert.False(IsOn);
        Assert.True(Save());
        player.SwitchTo(0);
        Assert.True(IsOn);
        ZyrelDataManager.DeleteSaveDataAtSlot(0);
        Assert.False(Save());
        player.SwitchTo(0);
        Assert.False(IsOn);
    }

    [Fact]
    public void AGameThatCannotBeDeletedIsStillSaved()
    {
        using var player = new TestPlayer();
        // What nobody can delete as a file.
        File.Delete(player.PathOf("Backup_ZyrelSaveData0.sav"));
        Directory.CreateDirectory(player.PathOf("Backup_ZyrelSaveData0.sav"));
        ZyrelDataManager.DeleteSaveDataAtSlot(0);
        Directory.Delete(player.PathOf("Backup_ZyrelSaveData0.sav"));
        IsOn = true;
        Assert.True(Save());
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("""{"metaData":{"version":"D:0""")]
    [InlineData("{}")]
    [InlineData("""{"metaData":{"version":"D:0:1"},"globalVbrSave":{}}""")]
    [InlineData("""{"metaData":{"version":"D:0:1"},"currencySave":{"hasGotInitialGaim":true}}""")]
    public void ALostMainFileComesBackFromItsBackup(string? text)
    {
        using var player = new TestPlayer();
        IsOn = true;
        Save();
        Save();
        if (text is null) File.Delete(player.PathOf(Slot0));
        else File.WriteAllText(player.PathOf(Slot0), text);
        player.Start();
        Assert.True(IsOn);
        Assert.Equal(text is not null, player.Files.Contains($"Broken1_{Slot0}"));
        Assert.Contains(Slot0, player.Files);
        Assert.Contains($"Backup_{Slot0}", player.Files);
    }

    [Fact]
    public void AFailedSaveIsToldAndLosesNothing()
    {
        using var player = new TestPlayer();
        IsOn = true;
        Save();
        var saved = ZData.Common.GetSaveSlotMetaData(0).saveTimeTicks;
        var failures = 0;
        ZyrelDataManager.SaveFailed += () => failures++;
        // A folder where the new file should be drafted stands for a full disk.
        Directory.CreateDirectory(player.PathOf($"Temp_{Slot0}"));
        IsOn = false;
        Assert.False(Save());
        Assert.Equal((1, saved), (failures, ZData.Common.GetSaveSlotMetaData(0).saveTimeTicks));
        Assert.Single(player.Game.Errors);
        player.Start();
        Assert.True(IsOn);
    }

    [Theory]
    [InlineData("D:0:0", true)]
    [InlineData("", true)]
    [InlineData("D:0:1:0", true)]
    [InlineData("D:0:1", false)]
    [InlineData("D:1:0", false)]
    [InlineData("B:0:0", false)]
    [InlineData("R:0:1", false)]
    public void AnOldSaveBeginsAnewAfterACopyWasKept(string version, bool isOld)
    {
        using var player = new TestPlayer();
        IsOn = true;
        ZData.Save.metaData.version = version;
        Save();
        player.Start();
        Assert.Equal((!isOld, "D:0:1"), (IsOn, ZData.Save.metaData.version));
        Assert.Equal(isOld, player.Files.Contains($"Old1_{Slot0}"));
        // The next old one does not take its place.
        ZData.Save.metaData.version = version;
        Save();
        player.Start();
        Assert.Equal(isOld, player.Files.Contains($"Old2_{Slot0}"));
    }

    [Fact]
    public void AnotherGameRemembersNothingOfTheFormerOne()
    {
        using var papers = new Papers().Write("templates/save-list.json", """{ "name": "List", "ActionList": {} }""");
        using var player = new TestPlayer();
        var template = Assets.Get<Template>("save-list");
        var list = ActionList.Of(template);
        Assert.Same(list, ActionList.Of(template));
        player.SwitchTo(1);
        Assert.NotSame(list, ActionList.Of(template));
    }

    [Fact]
    public void LostSettingsFindTheLatestGame()
    {
        using var player = new TestPlayer();
        player.SwitchTo(2);
        IsOn = true;
        Save();
        File.Delete(player.PathOf("Backup_ZyrelCommonSave.sav"));
        File.WriteAllText(player.PathOf("ZyrelCommonSave.sav"), "junk");
        player.Start();
        Assert.Equal((2, true), (ZData.Common.activeSaveSlot, IsOn));
        Assert.NotEqual(0, ZData.Common.GetSaveSlotMetaData(0).saveTimeTicks);
    }

    [Fact]
    public void AGameFromAnotherComputerTellsAboutItself()
    {
        using var player = new TestPlayer();
        player.SwitchTo(1);
        player.SwitchTo(0);
        Save();
        File.Copy(player.PathOf(Slot0), player.PathOf("ZyrelSaveData1.sav"), overwrite: true);
        player.Start();
        Assert.Equal(ZyrelDataManager.GetSaveDataWriteDateTime(0), ZyrelDataManager.GetSaveDataWriteDateTime(1));
    }

    [Fact]
    public void SettingsBeyondReasonAreMended()
    {
        using var player = new TestPlayer();
        File.WriteAllText(player.PathOf("ZyrelCommonSave.sav"),
            """{"activeSaveSlot":99,"localeKey":"klingon","resolution":{"Width":-4,"Height":0},"targetFramerate":0,"masterVolume":7,"metaDataSlots":[{"saveTimeTicks":3},{"saveTimeTicks":9},{"saveTimeTicks":-1}]}""");
        player.Start();
        var common = ZData.Common;
        Assert.Equal((1, "en-us", 1280, 30, 1f, 3), (common.activeSaveSlot, common.localeKey, common.resolution.Width, common.targetFramerate, common.masterVolume, common.metaDataSlots.Length));
        Assert.Equal(DateTime.MinValue, ZyrelDataManager.GetSaveDataWriteDateTime(2));
    }

    /// <summary>Cut, flipped, emptied and of wrong types: the game starts, and what was there is still somewhere.</summary>
    [Fact]
    public void NoDamageCrashesTheGameOrDestroysTheFile()
    {
        using var player = new TestPlayer();
        var whole = SaveFormTests.Golden("player");
        var chance = new Random(7);
        for (var turn = 0; turn < 3000; turn++)
        {
            var damaged = Damage(whole, chance);
            try
            {
                Records.Write(Records.Read<ZyrelSaveData>(damaged));
            }
            catch (JsonException) { }
            if (turn % 60 != 0) continue;
            File.Delete(player.PathOf($"Backup_{Slot0}"));
            File.WriteAllBytes(player.PathOf(Slot0), damaged);
            player.Start();
            Assert.True(Save());
            Assert.Contains(player.Files, file => file.Contains(Slot0) && File.ReadAllBytes(player.PathOf(file)).AsSpan().SequenceEqual(damaged));
        }
    }

    /// <summary>A wrong number is still a number: only the seal tells.</summary>
    [Fact]
    public void NoFlippedBitGoesUnnoticed()
    {
        using var player = new TestPlayer();
        IsOn = true;
        Assert.True(Save());
        var whole = File.ReadAllBytes(player.PathOf(Slot0));
        Assert.True(Records.Read<ZyrelSaveData>(whole).globalVarSave.GetVarBoolValue(Flag));
        // As it was before there were seals, or after somebody has written in it.
        Assert.True(Records.Read<ZyrelSaveData>([.. whole.AsSpan().TrimEnd(" \t"u8), (byte)'\n']).globalVarSave.GetVarBoolValue(Flag));
        for (var bit = 0; bit < whole.Length * 8; bit++)
        {
            var damaged = whole.ToArray();
            damaged[bit / 8] ^= (byte)(1 << bit % 8);
            Assert.ThrowsAny<JsonException>(() => Records.Read<ZyrelSaveData>(damaged));
        }
    }

    private static byte[] Damage(string text, Random chance)
    {
        var place = chance.Next(text.Length);
        if (chance.Next(4) == 0) return Encoding.UTF8.GetBytes(text[..place]);
        string[] junk = ["null", "[]", "{}", "\"\"", "-1", "1e999", "99999999999999999999", "true", "[[[[", "\\", "\0", "é"];
        var end = Math.Min(text.Length, place + chance.Next(4));
        if (chance.Next(2) == 0)
        {
            // A whole value of another kind.
            place = text.IndexOf(':', place) + 1;
            end = place == 0 ? 0 : text.IndexOfAny([',', '}', ']'], place);
        }
        return Encoding.UTF8.GetBytes(text[..place] + junk[chance.Next(junk.Length)] + text[end..]);
    }
}
