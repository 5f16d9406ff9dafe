namespace Zyrel;

/// <summary>A thing of the stage that plays music. While the source beside it does, nothing else plays any.</summary>
public sealed class OwnMusic : Component
{
    private const float FadeTime = 0.6f;
    private const float HushTime = 1;

    private bool isHeard;

    /// <summary>It is close by: the place around it falls silent, too.</summary>
    public bool mutesAmbient;

    protected override void OnUpdate()
    {
        var source = Get<AudioSource>();
        // The past has music of its own.
        source?.Mute = FrameworkEventHandler.Instance?.InteractionSystem is { IsRewriting: true };
        Hold(source is { IsPlaying: true });
    }

    protected override void OnDisable() => Hold(false);

    private void Hold(bool isPlaying)
    {
        if (isHeard == isPlaying) return;
        isHeard = isPlaying;
        ZyrelSoundManager.HoldBGMBack(isPlaying, FadeTime);
        if (mutesAmbient) ZyrelSoundManager.ApplySnapshot(isPlaying ? "MuteAmbient" : "Default", HushTime);
    }
}
