namespace Zyrel;

/// <summary>An explanation over a thing of the scene, which stays until the player has read it.</summary>
public sealed class SceneObjectInfoTip : TooltipBox
{
    /// <summary>Over whatever the thing says at the same time, in canvas units.</summary>
    private const float Gap = 12;

    private readonly double shownAt = Clock.RealTime;
    private SceneObject? followObject;
    private SignPlace? sign;

    /// <summary>The player has read it; it is on its way out.</summary>
    public bool IsInDismiss { get; private set; }

    /// <summary>In canvas units, over things that do not say where a tip belongs.</summary>
    public float yOffsetIfNoAttachPoint = 80;

    /// <summary>Called when the player wants it gone; whoever sets this has to dismiss it.</summary>
    [Runtime] public Action<SceneObjectInfoTip>? dismissDelegate { get; set; }

    public void SetFollowObject(SceneObject? thing)
    {
        followObject = thing;
        sign = thing is null ? null : new(thing, AttachPoint.AttachPointType.Dialogue, yOffsetIfNoAttachPoint);
        RefreshPosition();
    }

    public void RefreshPosition()
    {
        var canvas = Object.GetAbove<Canvas>()!;
        var place = sign?.On(canvas) ?? canvas.Root.ReferenceSize / 2;
        // Nobody's words are covered by an explanation of theirs.
        foreach (var other in Object.Parent!.Children)
            if (other.Active && other.Get<SpeechPaper>() is { IsClosing: false } paper && paper.followObject is { } speaker && speaker == followObject)
                place.Y = Math.Max(place.Y, other.Rect!.Anchored.Y + other.Rect.Height * (1 - other.Rect.Pivot.Y) + Gap);
        // It can be read also where the thing is at the edge of the picture.
        var (size, point) = (Object.Rect!.Size, Object.Rect.Pivot * Object.Rect.Size);
        SetAnchoredPosition(SpeechPaper.Fit(place - point, size, Screen.Size / canvas.Scale) + point);
    }

    protected override void OnLateUpdate()
    {
        RefreshPosition();
        if (IsInDismiss || !CheckDismissInput()) return;
        ZyrelInput.NoteUse();
        IsInDismiss = true;
        if (dismissDelegate is null) Dismiss(0);
        else dismissDelegate(this);
    }

    /// <summary>The second half of a double click is not for what the first one has brought up.</summary>
    private bool CheckDismissInput() =>
        ZyrelTimeCenter.IsRuntimeFFAutoSkipDialogAvailable() && ZyrelTimeCenter.IsFastForward()
        || Clock.RealTime - shownAt > Pointer.DoubleClickTime && ZyrelUI.CheckPointerClickOrButtonA(restrictButtonMode: false);
}
