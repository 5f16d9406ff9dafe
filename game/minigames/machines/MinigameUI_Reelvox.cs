namespace Zyrel;

/// <summary>A player with a few songs. It stands in the stage, so what was put on goes on when one looks away.</summary>
public sealed class MinigameUI_Reelvox : MinigameUI_Base
{
    private const float RotorSpeed_Play = -120;
    private const float RotorSpeed_Next = -360;
    private const float RotorSpeed_Prev = 360;
    private const float RotorTime = 0.2f;
    private const float SwitchTime = 2;

    private readonly RoutineStub switcherStub = new();
    private readonly RoutineStub aniRotorSpeed = new();
    private AudioSource? audioMusic;
    private float rotorSpeed;
    private int currentIndex;
    private bool isPlayPressed;
    private bool isWinding;

    public List<ReelSong> songs = [];
    public SoundClip fastforwardClip;

    /// <summary>What of the scene the music comes from.</summary>
    public string audioSourceSceneKey = "";
    public List<Rectangle> rotors = [];
    public Text infoBoxText;
    public MinigameUIElement btnPrev;
    public MinigameUIElement btnPlay;
    public MinigameUIElement btnPause;
    public MinigameUIElement btnNext;

    protected override string CurrentData => $"{currentIndex}/{(isPlayPressed ? "play" : "pause")}";

    /// <summary>Nobody is told to go on before the song is heard.</summary>
    protected override bool IsSolved => !isWinding && base.IsSolved;

    protected override void InitWithData(string data)
    {
        audioMusic = SceneObjectDictionary.Instance?.GetSceneObject(audioSourceSceneKey, false)?.GetBelow<AudioSource>();
        if (audioMusic is null) Log.Warning($"SceneAudioSource: {audioSourceSceneKey} not found.");
        // Each key and button has its own meaning here, so nothing is chosen first.
        navi.SetCandidates(null);
        Restore(data, TryRead);
        ShowSong();
        SetMusic();
        Press();
    }

    /// <summary>Who leaves while it is wound on still gets the song.</summary>
    protected override void FinishMoves()
    {
        if (isWinding) EndWinding();
    }

    protected override void OnClickElement(MinigameUIElement button)
    {
        if (isWinding) return;
        if (button == btnPlay || button == btnPause) SetPlay(button == btnPlay);
        else SetAdjacent(next: button == btnNext);
    }

    protected override void OnUpdate()
    {
        foreach (var rotor in rotors) rotor.Angle = (rotor.Angle + rotorSpeed * Clock.Delta) % 360;
        // Whoever leaves does not change the song on the way.
        if (isWinding || ZyrelInput.cancel) return;
        if (layer.Takes(ZyrelInput.confirm)) SetPlay(true);
        else if (layer.Takes(ZyrelInput.switchX)) SetPlay(false);
        else if (layer.Takes(ZyrelInput.switchL)) SetAdjacent(next: false);
        else if (layer.Takes(ZyrelInput.switchR)) SetAdjacent(next: true);
    }

    private bool TryRead(string data)
    {
        if (data.Split('/') is not [var number, var mode] || !int.TryParse(number, out var index) || index < 0 || index >= songs.Count) return false;
        (currentIndex, isPlayPressed) = (index, mode == "play");
        return true;
    }

    private void SetPlay(bool play)
    {
        if (play == isPlayPressed) return;
        isPlayPressed = play;
        ZyrelSoundManager.TriggerSound("typewriter_select");
        SetMusic();
        Press();
        SaveData();
    }

    private void SetAdjacent(bool next)
    {
        isWinding = true;
        ZyrelSoundManager.TriggerSound("typewriter_select");
        currentIndex = (currentIndex + (next ? 1 : songs.Count - 1)) % songs.Count;
        SaveData();
        Press(next ? btnNext : btnPrev);
        SetRotorSpeed(next ? RotorSpeed_Next : RotorSpeed_Prev);
        if (audioMusic is { IsPlaying: true } source)
        {
            source.Clip = fastforwardClip;
            source.Play();
        }
        switcherStub.Start(ZyrelTweenHelper.WaitBeforeRoutine(SwitchTime, () =>
        {
            EndWinding();
            ShowWayOn();
        }), this);
    }

    private void EndWinding()
    {
        isWinding = false;
        switcherStub.Stop(this);
        ShowSong();
        SetMusic();
        Press();
    }

    /// <summary>A song that is on already is not begun anew.</summary>
    private void SetMusic()
    {
        SetRotorSpeed(isPlayPressed ? RotorSpeed_Play : 0);
        songs[currentIndex].picture.Speed = isPlayPressed ? 1 : 0;
        if (audioMusic.Alive() is not { } source) return;
        source.Clip = songs[currentIndex].clip;
        if (!isPlayPressed) source.Pause();
        else if (!source.IsPlaying) source.Play();
    }

    private void ShowSong()
    {
        infoBoxText.Words = songs[currentIndex].label;
        foreach (var song in songs) song.picture.Object.Active = song == songs[currentIndex];
    }

    /// <summary>Of play and pause one is always down. While it is wound on all keys rest, and only the one that was pressed is down.</summary>
    private void Press(MinigameUIElement? winding = null)
    {
        foreach (var key in elements)
        {
            key.optionalImage!.Enabled = winding is null ? key == (isPlayPressed ? btnPlay : btnPause) : key == winding;
            key.Interactable = winding is null && !key.optionalImage.Enabled;
        }
    }

    private void SetRotorSpeed(float speed)
    {
        var from = rotorSpeed;
        aniRotorSpeed.Start(ZyrelTweenHelper.DelegateTweenRoutine(RotorTime, part => rotorSpeed = float.Lerp(from, speed, part)), this);
    }
}

/// <summary>A song, what it is called, and what can be seen of it.</summary>
public sealed class ReelSong
{
    public SoundClip clip;
    public string label = "";
    public Animator picture;
}
