namespace Zyrel.Tests;

/// <summary>What an author writes in a few words is the same as the long form.</summary>
public class ShortFormTests
{
    private const string Room = """
        { "name": "lamp", "children": [
          { "name": "Look", "ActionList": [ACTION] }, { "name": "Other", "ActionList": [] } ] }
        """;

    [Theory]
    [InlineData("event 9 option 2", "event 9", "{ \"ActionZyrelDataSet\": { \"dataCategory\": \"storyEvent\", \"localEntryID\": 9, \"optionID\": 2 } }")]
    [InlineData("task 1 finished", "task 1 begins", "{ \"ActionZyrelDataSet\": { \"dataCategory\": \"stageTaskSetStatus\", \"localEntryID\": 1, \"setTaskStatus\": \"finished\" } }")]
    [InlineData("unless event 1: #Other", "if event 1: #Other", "{ \"ActionZyrelDataCheck\": { \"dataCategory\": \"storyEvent\", \"localEntryID\": 1, \"no\": { \"runs\": \"#Other\" } } }")]
    [InlineData("if event 12 of 1-1: #Other", "if event 12: #Other", "{ \"ActionZyrelDataCheck\": { \"dataCategory\": \"storyEvent\", \"localEntryID\": 12, \"isCurrentStage\": false, \"storylineID\": 1, \"localStageID\": 1, \"yes\": { \"runs\": \"#Other\" } } }")]
    [InlineData("in turn: continue, #Other", "by chance: continue, #Other", "{ \"ActionCheckExecuteCount\": { \"endings\": [{}, { \"runs\": \"#Other\" }] } }")]
    [InlineData("do [wait:1]", "talk wait", "{ \"ActionZyrelTranscript\": { \"transcript\": \">>_x\\n[wait:1]\" } }")]
    [InlineData("lose oar", "take oar", "{ \"ActionInventory\": { \"item\": \"oar\", \"takes\": true } }")]
    [InlineData("switch lamp on, hook off", "switch lamp on", "{ \"ActionOnOffSwitch\": { \"switchPairs\": [{ \"key\": \"lamp\", \"enabled\": true }, { \"key\": \"hook\" }] } }")]
    public void AFewWordsSayTheSameAsTheLongForm(string words, string others, string longForm)
    {
        using var game = new TestGame();
        Assert.Equal(Describe(longForm), Describe($"\"{words}\""));
        Assert.NotEqual(Describe(longForm), Describe($"\"{others}\""));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void WordsThatMeanNothingAreReportedWithWhatWouldDo()
    {
        using var game = new TestGame();
        Describe("\"task 1 starts\"");
        Assert.Contains("\"task {localEntryID} begins\"", Assert.Single(game.Errors));
    }

    /// <summary>Every member of the one action in the list, lists and records included.</summary>
    private static string Describe(string action)
    {
        using var papers = new Papers().Write("templates/room.json", Room.Replace("ACTION", action));
        var list = new Template("room").Pattern.Find("Look")!.Get<ActionList>()!;
        return string.Join(", ", list.Actions.Select(Tell));
    }

    private static string Tell(object? value) => value switch
    {
        null or string or ValueType => $"{value}",
        SceneObject or Component => $"#{value}",
        Asset asset => asset.Key,
        System.Collections.IEnumerable all => $"[{string.Join(", ", all.Cast<object>().Select(Tell))}]",
        _ => $"{value.GetType().Name}({string.Join(", ", Members.Of(value.GetType()).All.Where(member => member.CanRead).Select(member => $"{member.Name}={Tell(member.Get(value))}"))})",
    };
}
