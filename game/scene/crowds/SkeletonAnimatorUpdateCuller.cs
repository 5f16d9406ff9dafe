namespace Zyrel;

/// <summary>Lets the figure beside it move less often than others.</summary>
public sealed class SkeletonAnimatorUpdateCuller : Component
{
    private const float TargetFramerate = 60;

    private SkeletonAnimatorUpdateHandle? handle;
    private float timeBetweenFrames;
    private float accumulator;

    /// <summary>Counted at 60 frames a second; at 0 it keeps its pose.</summary>
    public int updateEveryNFrame = 1;

    public void SetTimeBetweenFrames(int updateFrameCount) => timeBetweenFrames = Math.Max(0, updateFrameCount) / TargetFramerate;

    protected override void OnStart() => handle = Get<Figure>() is { } figure ? new(figure, cullAnimatorUpdate: false) : null;

    protected override void OnAnimate()
    {
        SetTimeBetweenFrames(updateEveryNFrame);
        if (timeBetweenFrames == 0) return;
        accumulator += Clock.Delta;
        if (accumulator <= timeBetweenFrames) return;
        accumulator %= timeBetweenFrames;
        handle?.AnimatorUpdate(forceUpdate: false);
    }

    protected override void OnLateUpdate() => handle?.AnimatorLateUpdate();
}
