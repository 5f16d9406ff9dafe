namespace Zyrel;

/// <summary>Moves a figure for somebody who knows when that is worth it.</summary>
public sealed class SkeletonAnimatorUpdateHandle
{
    private readonly Figure animator;
    private readonly Animator? driver;
    private readonly bool cullsDriver;
    private readonly int updateEveryNFrameWhenCulled;
    private int culledUpdateCounter;
    private bool doLateUpdate;
    private bool wasVisible;

    /// <param name="cullAnimatorUpdate">Whether what drives the figure rests too while nobody sees it.</param>
    public SkeletonAnimatorUpdateHandle(Figure animator, bool cullAnimatorUpdate)
    {
        (this.animator, cullsDriver, driver) = (animator, cullAnimatorUpdate, animator.Get<Animator>());
        if (animator.Get<SkeletonAnimatorUpdateFilterTag>() is { } tag)
        {
            if (tag.updateSkeletonOffscreen) updateEveryNFrameWhenCulled = tag.updateEveryNFrameWhenInvisible;
            if (tag.updateAnimatorOffscreen) cullsDriver = false;
            if (tag.cullAlways) (cullsDriver, updateEveryNFrameWhenCulled) = (true, int.MaxValue);
        }
        InitAnimator();
    }

    public bool ShouldUpdateWhenCulled => updateEveryNFrameWhenCulled > 0;

    /// <summary>From now on the figure moves only when told to.</summary>
    public void InitAnimator()
    {
        animator.PosesItself = false;
        AnimatorUpdate(forceUpdate: true);
        AnimatorLateUpdate();
    }

    public bool IsRendererVisible()
    {
        var isVisible = !animator.IsGone && CameraCache.main?.Shows(animator) == true;
        if (cullsDriver) driver.Alive()?.Enabled = isVisible;
        return wasVisible = isVisible;
    }

    public void AnimatorUpdate(bool forceUpdate)
    {
        if (animator.IsGone || !forceUpdate && !IsRendererVisible()) return;
        animator.UpdatePose();
        doLateUpdate = true;
    }

    /// <summary>Whoever has come into view since shows its present pose at once.</summary>
    public void AnimatorLateUpdate()
    {
        if (!wasVisible && !doLateUpdate && IsRendererVisible()) AnimatorUpdate(forceUpdate: true);
        if (doLateUpdate) _ = animator.Mesh;
        doLateUpdate = false;
    }

    /// <summary>Now and then is enough for somebody whom nobody sees.</summary>
    public void AnimatorCulledUpdate()
    {
        if (animator.IsGone || !animator.Object.ActiveInTree || ++culledUpdateCounter <= updateEveryNFrameWhenCulled) return;
        culledUpdateCounter = 0;
        AnimatorUpdate(forceUpdate: true);
    }
}
