namespace Zyrel;

/// <summary>Shows the clip beside it in the player's language, and goes on with a list when it ends or the player has seen enough.</summary>
public sealed class VideoPlayerTrigger : Component
{
    private bool hidesCursor;

    public VideoPlayer player;
    public List<L10NVideoClip> clips = [];
    public ActionList? actionlistOnEnd;
    public string skipVideoPrompt = "";

    /// <summary>Asks whether to skip it.</summary>
    [Callable]
    public void TrySkip()
    {
        if (!hidesCursor) return;
        player.Pause();
        UINavigator.ShowTopConfirm(skipVideoPrompt, SkipVideo, ResumeVideo, xl: false, textCenter: false);
    }

    [Callable]
    public void SkipVideo() => OnEnd();

    [Callable]
    public void ResumeVideo() => player.Play();

    protected override void OnCreate()
    {
        if (clips.Find(entry => entry.key == ZData.Common.localeKey)?.clip is { } clip) player.Clip = clip;
        player.Ended.Add(OnEnd);
    }

    /// <summary>It begins anew whenever somebody shows it.</summary>
    protected override void OnEnable()
    {
        player.Stop();
        ShowCursor(false);
        player.Play();
    }

    /// <summary>Whatever ends it early must not take the cursor along.</summary>
    protected override void OnDisable() => ShowCursor(true);

    private void OnEnd()
    {
        // A clip ends once, however often somebody skips it.
        if (!hidesCursor) return;
        ShowCursor(true);
        actionlistOnEnd.Alive()?.Run();
    }

    private void ShowCursor(bool isShown)
    {
        if (hidesCursor == !isShown) return;
        hidesCursor = !isShown;
        PlayerCursor.IsShown = isShown;
    }

    public sealed class L10NVideoClip
    {
        [Id] public string key = "";
        public VideoClip? clip;
    }
}
