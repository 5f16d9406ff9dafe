namespace Zyrel.Tests;

/// <summary>Every talk of every stage, played where it belongs.</summary>
public sealed class StageTalkTests : IDisposable
{
    private readonly TestPlayer player = TestPlayer.InTheStory();

    public static TheoryData<string> Stages =>
        [.. Directory.GetFiles(ContentFolder.PathOf("scenes"), "*.talk.txt").Select(file => Path.GetFileName(file)[..^".talk.txt".Length])];

    public void Dispose() => player.Dispose();

    [Theory]
    [MemberData(nameof(Stages))]
    public void WhoeverSkipsEveryLineFindsTheSceneAsIfAllHadBeenRead(string stage) =>
        Assert.Equal(PlayAll(stage, isHurried: false), PlayAll(stage, isHurried: true));

    [Fact]
    public void WhatIsBeingSaidGoesOnInTheLanguageChosenMeanwhile()
    {
        Open("stage-1-1");
        var list = Begin("plimm-waits");
        Assert.Equal("Well?", Bubbles.Single().speechText.Words);
        ZyrelDataManager.Instance.SetLocaleKey("ja-jp");
        player.Game.Run(2);
        Assert.Equal(L10N.Transcript("plimm-waits")!.Split('\n')[1], Bubbles.Single().speechText.Words);
        while (Bubbles.Count() == 1) Press();
        Assert.Equal(L10N.Transcript("plimm-waits")!.Split('\n')[3], Bubbles.Last().speechText.Words);
        list.Kill();
    }

    private static IEnumerable<DialogueTextBubble> Bubbles =>
        Scenes.FindAll<DialogueTextBubble>().Where(bubble => !bubble.IsClosing && bubble.speechText.Words != "").OrderBy(bubble => bubble.Object.SiblingIndex);

    /// <summary>What each talk leads to, one after another.</summary>
    private List<Found> PlayAll(string stage, bool isHurried)
    {
        Open(stage);
        var found = new List<Found>();
        var file = ContentFolder.PathOf($"scenes/{stage}.talk.txt");
        foreach (var id in ZyrelTranscriptHelper.ReadFromFile(file).Transcripts.Keys)
        {
            var list = Begin(id);
            for (var left = 5000; list.IsRunning; left--)
            {
                Assert.True(left > 0, $"{id} does not end");
                if (isHurried || Scenes.Find<SceneObjectInfoTip>() is not null || !Bubbles.Any(bubble => bubble.IsTypewriterInProgress())) Press();
                else player.Game.Run();
            }
            // Until everybody has come to rest.
            player.Game.RunSeconds(0.4);
            for (var left = 600; left > 0 && Scenes.FindAll<Character>().Any(person => person.IsMovingAlongPath); left--) player.Game.Run();
            found.AddRange(Describe(id));
        }
        return found;
    }

    private static IEnumerable<Found> Describe(string talk) =>
    [
        // Hands move with every breath, boats with every wave.
        .. SceneObjectDictionary.Instance!.sceneObjectDict.Select(entry => entry.value).OfType<SceneObject>().Where(thing => thing.GetAbove<BoneFollower>() is null).Select(thing =>
            new Found($"{talk}: {thing.Name} {thing.ActiveInTree} {thing.Get<Character>()?.LookDirection.X:0;-0;0}", thing.Transform.LocalPosition)),
        new($"{talk}: {MainCamera.Current?.Attached?.Object.Name}, {StateHandler.State}, {Bubbles.Count()} bubbles", default),
    ];

    private void Open(string stage)
    {
        player.Game.OpenScene(stage);
        player.Game.Run(5);
        foreach (var list in ActionList.Running.ToArray()) list.Kill();
        player.Game.Run(2);
    }

    private ActionList Begin(string id)
    {
        var list = player.Game.Make(id).Add<ActionList>(list => list.Actions = [new ActionZyrelTranscript { transcriptID = id }]);
        list.Run();
        player.Game.Run(2);
        return list;
    }

    private void Press()
    {
        player.Game.Input = InputFrame.Empty with { Pressed = default(KeySet).With(Key.Space) };
        player.Game.Run();
        player.Game.Input = InputFrame.Empty;
        player.Game.Run();
    }

    /// <summary>What a hand lets go stays as high as its breath had it just then.</summary>
    private readonly record struct Found(string What, Vector3 Place)
    {
        public bool Equals(Found other) => What == other.What && Vector3.Distance(Place, other.Place) < 0.1f;
        public override int GetHashCode() => What.GetHashCode();
    }
}
