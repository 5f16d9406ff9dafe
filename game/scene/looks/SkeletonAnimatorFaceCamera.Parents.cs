namespace Zyrel;

public sealed partial class SkeletonAnimatorFaceCamera
{
    private SkeletonAnimatorFaceCamera? parentComponent;

    /// <summary>Looks about right after the figure that it hangs on, not in its own time.</summary>
    public bool refreshOnParentUpdate;

    /// <summary>Then it only turns with that figure.</summary>
    public bool bypassIfRefreshedByParent;

    /// <summary>Raised when it has looked about.</summary>
    public event Action? OnParentRefresh;

    protected override void OnLateUpdate()
    {
        if (parentComponent is null) RefreshBillboard();
        OnParentRefresh?.Invoke();
    }

    protected override void OnParentChanged() => FollowParent();
    protected override void OnDestroy() => parentComponent?.OnParentRefresh -= RefreshWithParent;

    private void FollowParent()
    {
        parentComponent?.OnParentRefresh -= RefreshWithParent;
        parentComponent = refreshOnParentUpdate ? Object.Parent?.GetAbove<SkeletonAnimatorFaceCamera>() : null;
        parentComponent?.OnParentRefresh += RefreshWithParent;
    }

    private void RefreshWithParent()
    {
        if (IsActive) RefreshBillboard();
    }
}
