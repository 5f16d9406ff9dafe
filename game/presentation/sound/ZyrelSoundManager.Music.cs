namespace Zyrel;

public static partial class ZyrelSoundManager
{
    private static SceneObject? music;

    /// <summary>Outlives the scenes, so that one piece can go on while the next scene opens.</summary>
    private static SceneObject Music => music.Alive() ?? (music = Scenes.Lasting.Make("ZyrelMusicLoop"));

    /// <summary>Goes over to another piece; stops at once if nobody knows it. What is playing already just goes on.</summary>
    public static void SetBGM(string bgmEventName, float transitionTime)
    {
        var piece = Settings.GetBGMEvent(bgmEventName);
        if (piece?.audioClip is { } clip && Music.GetAllBelow<ZyrelMusicLoop>().Exists(loop => loop.Piece == clip)) return;
        SetBGMFadeOut(piece is null ? 0 : transitionTime);
        if (piece is null) return;
        var loop = Music.GetAllBelow<ZyrelMusicLoop>().Find(static loop => !loop.isPlaying) ?? Music.Add<ZyrelMusicLoop>();
        loop.Mute = Settings.muteBGM;
        loop.PlayMusicLoop(piece, transitionTime);
    }

    public static void SetBGMFadeOut(float transitionTime)
    {
        foreach (var loop in Music.GetAllBelow<ZyrelMusicLoop>())
            if (loop.isPlaying) loop.FadeOut(transitionTime);
    }

    public static void SetBGMVolume(float volume, float transitionTime)
    {
        foreach (var loop in Music.GetAllBelow<ZyrelMusicLoop>()) loop.FadeTo(volume, transitionTime);
    }

    /// <summary>Changes how loud the groups are; "" for the usual mix.</summary>
    public static void ApplySnapshot(string name, float transitionTime)
    {
        if (Settings.GetMixerSnapshot(name)?.snapshot is { } snapshot) Sound.Apply(snapshot, transitionTime);
    }
}
