namespace Zyrel;

/// <summary>An explanation over a thing of the scene, which stays until the player has read it.</summary>
public sealed class SceneObjectInfoTip : TooltipBox
{
    private SceneObject? followObject;
    private AttachPoint? followAttachPoint;
    private bool isInDismiss;

    /// <summary>In canvas units, over things that do not say where a tip belongs.</summary>
    public float yOffsetIfNoAttachPoint = 80;

    /// <summary>Called when the player wants it gone; whoever sets this has to dismiss it.</summary>
    [Runtime] public Action<SceneObjectInfoTip>? dismissDelegate { get; set; }

    public void SetFollowObject(SceneObject? thing)
    {
        followObject = thing;
        followAttachPoint = AttachPoint.FindAttachPointInChildren(thing, AttachPoint.AttachPointType.Dialogue, 0);
        RefreshPosition();
    }

    public void RefreshPosition()
    {
        var size = Object.GetAbove<Canvas>()!.Root.ReferenceSize;
        if (followAttachPoint.Alive() is { } point) SetAnchoredPosition(point.GetPositionInScaledCanvas(size));
        else if (followObject.Alive() is { } thing)
            SetAnchoredPosition(AttachPoint.WorldToCanvasPoint(thing.Transform.Position, size) + new Vector2(0, yOffsetIfNoAttachPoint));
        else SetAnchoredPosition(size / 2);
    }

    protected override void OnLateUpdate()
    {
        RefreshPosition();
        if (isInDismiss || !CheckDismissInput()) return;
        isInDismiss = true;
        if (dismissDelegate is null) Dismiss(0);
        else dismissDelegate(this);
    }

    private static bool CheckDismissInput() =>
        ZyrelTimeCenter.IsRuntimeFFAutoSkipDialogAvailable() && ZyrelTimeCenter.IsFastForward()
        || !ZyrelInput.IsConsumed && ZyrelUI.CheckPointerClickOrButtonA(restrictButtonMode: false);
}
