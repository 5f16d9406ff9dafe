namespace Zyrel;

/// <summary>An explanation over a thing of the scene, which stays until the player has read it.</summary>
public sealed class SceneObjectInfoTip : TooltipBox
{
    private SignPlace? sign;
    /// <summary>The player has read it; it is on its way out.</summary>
    public bool IsInDismiss { get; private set; }

    /// <summary>In canvas units, over things that do not say where a tip belongs.</summary>
    public float yOffsetIfNoAttachPoint = 80;

    /// <summary>Called when the player wants it gone; whoever sets this has to dismiss it.</summary>
    [Runtime] public Action<SceneObjectInfoTip>? dismissDelegate { get; set; }

    public void SetFollowObject(SceneObject? thing)
    {
        sign = thing is null ? null : new(thing, AttachPoint.AttachPointType.Dialogue, yOffsetIfNoAttachPoint);
        RefreshPosition();
    }

    public void RefreshPosition()
    {
        var canvas = Object.GetAbove<Canvas>()!;
        SetAnchoredPosition(sign?.On(canvas) ?? canvas.Root.ReferenceSize / 2);
    }

    protected override void OnLateUpdate()
    {
        RefreshPosition();
        if (IsInDismiss || !CheckDismissInput()) return;
        IsInDismiss = true;
        if (dismissDelegate is null) Dismiss(0);
        else dismissDelegate(this);
    }

    private static bool CheckDismissInput() =>
        ZyrelTimeCenter.IsRuntimeFFAutoSkipDialogAvailable() && ZyrelTimeCenter.IsFastForward()
        || !ZyrelInput.IsConsumed && ZyrelUI.CheckPointerClickOrButtonA(restrictButtonMode: false);
}
