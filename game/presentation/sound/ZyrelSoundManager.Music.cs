namespace Zyrel;

public static partial class ZyrelSoundManager
{
    private static SceneObject? music;
    private static float lastVolume = 1;
    private static bool isBGMHeldBack;

    /// <summary>Outlives the scenes, so that one piece can go on while the next scene opens.</summary>
    private static SceneObject Music => music.Alive() ?? (music = Scenes.Lasting.Make("ZyrelMusicLoop"));

    private static List<ZyrelMusicLoop> Loops => Music.GetAllBelow<ZyrelMusicLoop>();

    private static float Loudness => isBGMHeldBack ? 0 : lastVolume;

    /// <summary>What was asked for last, whether there is such a piece or not.</summary>
    public static string LastBgmEventName { get; private set; } = "";

    /// <summary>Goes over to another piece, from its beginning; stops at once if nobody knows it. What plays already goes on: it would be heard twice.</summary>
    /// <param name="syncTime">Begins where the present piece is, so that one tune changes its clothes.</param>
    public static void SetBGM(string bgmEventName, float transitionTime, bool syncTime = false)
    {
        var name = RedirectedBgmEventName(bgmEventName);
        syncTime |= LastBgmEventName == "ending" && name == "book_clear";
        LastBgmEventName = name;

        var piece = Settings.GetBGMEvent(name);
        if (piece is not null && Loops.Exists(loop => loop is { isPlaying: true, IsLeaving: false } && loop.music == piece))
        {
            SetBGMVolume(1, transitionTime);
            SetBGMLowpass(false, transitionTime);
            return;
        }
        var place = syncTime ? Loops.Where(static loop => loop.isPlaying).MinBy(static loop => loop.IsLeaving)?.GetPlayingTimeSamples() ?? 0 : 0;
        SetBGMFadeOut(piece is null ? 0 : transitionTime);
        if (piece is null) return;
        var loop = Loops.Find(static loop => !loop.isPlaying) ?? Music.Add<ZyrelMusicLoop>();
        loop.Mute = Settings.muteBGM;
        loop.PlayMusicLoop(piece, transitionTime, place);
        // It begins as loud as it is meant, and silent while something plays a tune of its own.
        lastVolume = 1;
        if (isBGMHeldBack) loop.FadeTo(0, 0);
    }

    /// <summary>The journal knows how the story stands: its music holds its breath before the last stage, and is at peace after the end.</summary>
    public static string RedirectedBgmEventName(string name)
    {
        if (name != "intro") return name;
        if (new StageIDPair(5, 4).IsQuestStarted && !new StageIDPair(5, 6).IsStageClearSuccess) return "book_suspense";
        return ZyrelGlobalVarAccess.IsGameClear ? "book_clear" : name;
    }

    /// <summary>Beats a minute of the present piece, for whatever moves along with it.</summary>
    public static int GetLastBgmBpm() => Settings.GetBGMEvent(LastBgmEventName) is { BPM: > 0 } piece ? piece.BPM : 100;

    public static void SetBGMFadeOut(float transitionTime)
    {
        // Whoever leaves already would begin to leave anew, and never be gone.
        foreach (var loop in Loops)
            if (loop.isPlaying && (!loop.IsLeaving || transitionTime <= 0)) loop.FadeOut(transitionTime);
    }

    /// <summary>As long as something in the stage plays a tune of its own, the music is silent, however loud it is asked to be.</summary>
    public static void HoldBGMBack(bool isHeldBack, float transitionTime)
    {
        var before = Loudness;
        isBGMHeldBack = isHeldBack;
        FollowLoudness(before, transitionTime);
    }

    /// <summary>Calls back a piece that is on its way out, unless another one has taken its place: two would play on together.</summary>
    public static void SetBGMVolume(float volume, float transitionTime)
    {
        var before = Loudness;
        lastVolume = volume;
        FollowLoudness(before, transitionTime);
    }

    public static void SetBGMLowpass(bool lowpass, float transitionTime)
    {
        foreach (var loop in Loops) loop.FadeLowpass(lowpass, transitionTime);
    }

    /// <summary>Changes how loud the groups are; "" for the usual mix.</summary>
    public static void ApplySnapshot(string name, float transitionTime)
    {
        if (Settings.GetMixerSnapshot(name)?.snapshot is { } snapshot) Sound.Apply(snapshot, transitionTime);
    }

    private static void FollowLoudness(float before, float transitionTime)
    {
        // Whoever falls silent for a while calls nothing back, and neither does the end of that.
        var callsBack = before > 0 && Loudness > 0 && !Loops.Exists(static loop => loop is { isPlaying: true, IsLeaving: false });
        foreach (var loop in Loops)
            if (!loop.IsLeaving || callsBack) loop.FadeTo(Loudness, transitionTime);
    }
}
