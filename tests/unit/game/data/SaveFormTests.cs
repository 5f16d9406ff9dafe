using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Zyrel.Tests;

public class SaveFormTests
{
    /// <summary>Every field of every record stands there once with a value that no new record has.</summary>
    [Fact]
    public void FilesKeepTheirForm()
    {
        AssertKept<ZyrelSaveData>(Golden("player"));
        AssertKept<ZyrelCommonSave>(Golden("common"));
    }

    [Fact]
    public void WhatIsMissingOrEmptyStaysAsANewRecordHasIt()
    {
        var save = Records.Read<ZyrelSaveData>("""
            { "metaData":{}, "globalVarSave":null, "memoriesSave":{"memoriesSave":[null,{"id":3}]}, "minigameSave":{"minigameVars":[{"name":null}]} }
            """u8.ToArray());
        Assert.Empty(save.globalVarSave.variables);
        Assert.Equal(3, Assert.Single(save.memoriesSave.memoriesSave).id);
        Assert.Equal("", save.minigameSave.minigameVars[0].name);
        Assert.Equal(1, Records.Read<ZyrelCommonSave>("{}"u8.ToArray()).masterVolume);
    }

    [Fact]
    public void AStageWithoutEventsInTheFileStillTakesThemDown()
    {
        using var player = new TestPlayer();
        var stage = Records.Read<StageInfo_SaveData>("{\"storylineID\":1,\"stageLocalID\":1}"u8.ToArray());
        Assert.True(stage.SetStoryEventActive(1, 0));
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{"metaData":{},"globalVbrSave":{}}""")]
    [InlineData("""{"metaData":{"saveTimeTickt":1}}""")]
    public void ASaveWithoutItsHeadOrWithAnUnknownKeyIsDamaged(string text) =>
        Assert.Throws<JsonException>(() => Records.Read<ZyrelSaveData>(Encoding.UTF8.GetBytes(text)));

    /// <summary>Whoever goes back to an older game keeps the journal.</summary>
    [Fact]
    public void WhatOnlyANewerGameKnowsIsLeftOutOfAnUndamagedFile() =>
        Assert.Equal(3, Records.Read<StageTask_Save>(Records.WriteSealed(new LaterTask())).localTaskID);

    [Fact]
    public void ADictionaryIsTwoListsInTheFile()
    {
        var names = new SerializableDictionary<int, string> { [3] = "Sprat", [1] = "Zyrel" };
        Assert.Equal("""{"keyList":[3,1],"valueList":["Sprat","Zyrel"]}""", Encoding.UTF8.GetString(Records.Write(names)));
        Assert.Equal(("Zyrel", null), (Records.Copy(names)[1], names[2]));
    }

    [Fact]
    public void WhatCannotBeWrittenIsNotLostInSilence() => Assert.Throws<NotSupportedException>(() => Records.Write(new Dictionary<int, int> { [1] = 2 }));

    internal static string Golden(string name, [CallerFilePath] string here = "") =>
        Regex.Replace(File.ReadAllText(Path.Combine(Path.GetDirectoryName(here)!, "golden", $"{name}.json")), @"\n\s*", "");

    private static void AssertKept<T>(string text) where T : class =>
        Assert.Equal(text, Encoding.UTF8.GetString(Records.Write(Records.Copy(Records.Read<T>(Encoding.UTF8.GetBytes(text))))));

    private sealed class LaterTask
    {
        public List<StageTask_Save> steps = [new()];
        public int localTaskID = 3;
    }
}
