/*
 * Fills a loaded scene with 32 looping sources and returns the sound step alone, so no frame is
 * part of what is measured.
 */
namespace Zyrel.Benchmarks;

/// <summary>The sound of one frame, with 32 sources at once.</summary>
internal static class Mixing
{
    private static readonly string[] clips = ["music/evening", "sea/loop", "rain/roof", "clock/loop"];

    public static Action Prepare()
    {
        ZyrelDataManager.Instance.LoadSceneByName("gallery");
        do Frame.Run(Clock.FixedStep!.Value, InputFrame.Empty);
        while (Scenes.IsLoading);
        for (var i = 0; i < 32; i++)
        {
            var player = new SceneObject($"Player{i}");
            player.Add<AudioSource>(source =>
            {
                // The clips take turns, so each of the four is played by eight sources.
                source.Clip = Assets.Get<SoundClip>(clips[i % clips.Length]);
                (source.Loop, source.Autoplay) = (true, true);
            });
            // The object only enters the scene once its source is set up to play.
            player.SetScene(Scenes.Active);
        }
        return Sound.Step;
    }
}
