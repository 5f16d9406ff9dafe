namespace Zyrel;

/// <summary>A thing of the stage that plays music. While the source beside it does, nothing else plays any.</summary>
public sealed class OwnMusic : Component
{
    private const float FadeTime = 0.6f;

    private bool isHeard;

    protected override void OnUpdate() => Hold(Get<AudioSource>() is { IsPlaying: true });
    protected override void OnDisable() => Hold(false);

    private void Hold(bool isPlaying)
    {
        if (isHeard == isPlaying) return;
        isHeard = isPlaying;
        ZyrelSoundManager.HoldBGMBack(isPlaying, FadeTime);
    }
}
