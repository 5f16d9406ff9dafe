namespace Zyrel;

public abstract partial class SpeechPaper
{
    /// <summary>Kept free at every edge of the screen.</summary>
    private const float ScreenMargin = 24;

    /// <summary>Nearer than this, in the world, two bubbles would cover each other.</summary>
    private const float RoomForTwo = 2.5f;

    /// <summary>Whoever can be talked to has a marker where the tail of a bubble ends. What is overheard makes room for it.</summary>
    private const float RoomForMarker = 84;

    /// <summary>Over things that do not say where a bubble belongs.</summary>
    public float yOffsetIfNoAttachPoint = 80;

    /// <summary>Lets the paper slide over its tail, so that a speaker at the edge of the screen has a whole bubble.</summary>
    public bool dynamicPivot;

    /// <summary>So far from its corners the paper is too crooked for a tail.</summary>
    public float tailMargin = 60;

    private SignPlace? sign;
    private ZyrelSoundActor? followSoundActor;
    private Figure? followFigure;
    private float typewriterPitch = 1;
    private Vector2 initPivot;
    private float pivotX;

    /// <summary>Where a line has hung the paper; the lines after it keep to that until the paper is put away.</summary>
    private float? chosenPivotX;
    private float markerRoom;

    public SceneObject? followObject { get; private set; }

    public virtual void SetFollowObject(SceneObject? target)
    {
        followObject = target;
        sign = target is null ? null : new(target, AttachPoint.AttachPointType.Dialogue, yOffsetIfNoAttachPoint);
        followSoundActor = ZyrelSoundActor.GetSoundActor(target);
        followFigure = target?.GetBelow<Figure>();
        typewriterPitch = followSoundActor?.dialoguePitch ?? 1;
        (pivotX, markerRoom) = (chosenPivotX ?? (target is null ? initPivot.X : FindPivotX(target)), 0);
        RefreshPosition();
    }

    /// <summary>Hangs the paper to one side of its speaker, from 0 to 1.</summary>
    public void SetPivotX(float px)
    {
        if (!dynamicPivot) return;
        chosenPivotX = pivotX = px;
        RefreshPosition();
    }

    /// <summary>Whether another paper lies over some of the words on this one.</summary>
    public bool IsCoveredBy(SpeechPaper other) =>
        other != this && other.bubbleImage.Object.Active && !speechText.Rect.ScreenArea.Intersect(other.bubbleImage.Rect.ScreenArea).IsEmpty;

    protected override void OnLateUpdate()
    {
        var room = IsSilent && followObject is not null && Hotspot.Active?.Object == followObject ? RoomForMarker : 0;
        markerRoom = float.Lerp(markerRoom, room, Math.Min(1, Clock.Delta * 12));
        RefreshPosition();
    }

    /// <summary>Who stands close to somebody has a bubble that leaves room for the other one's.</summary>
    private float FindPivotX(SceneObject speaker)
    {
        if (!dynamicPivot || Gaze.NeighbourOf(speaker, RoomForTwo) is not { } other) return initPivot.X;
        return other.Transform.Position.X > speaker.Transform.Position.X ? 0.85f : 0.15f;
    }

    /// <summary>Slides the paper over its tail until it hides least of the lamp, and of what is being talked about.</summary>
    private void MakeRoom()
    {
        if (!dynamicPivot || chosenPivotX is not null || followObject.Alive() is not { } speaker || bubbleImage.Canvas is not { } canvas || sign?.On(canvas) is not { } point) return;
        var (usual, size, screen) = (FindPivotX(speaker), rtransform.Area.Size, Screen.Size / canvas.Scale);
        // The paper of whoever stands beside them needs room, too.
        var slideCost = usual == initPivot.X ? 0.2f : 0.6f;
        var least = float.MaxValue;
        for (var step = 0; step <= 10; step++)
        {
            var side = step / 10f;
            var corner = Fit(point - FindPivot(point, side, size, screen) * size, size, screen);
            var cost = KeptInSight.HiddenBy(new(corner, size), canvas) + slideCost * MathF.Abs(side - usual);
            if (cost < least) (least, pivotX) = (cost, side);
        }
    }

    protected void RefreshPosition()
    {
        if (bubbleImage.Canvas is { } canvas && sign?.On(canvas) is { } point) SetAnchoredPosition(point + new Vector2(0, markerRoom), Screen.Size / canvas.Scale);
    }

    /// <summary>Puts the tip of the tail to a point, and the paper where all of it can be read.</summary>
    private void SetAnchoredPosition(Vector2 point, Vector2 screen)
    {
        var size = rtransform.Area.Size;
        var pivot = rtransform.Pivot = FindPivot(point, pivotX, size, screen);
        var corner = point - pivot * size;
        // What goes on by itself stays with whoever says it, on the screen or not.
        var kept = isAutoplay ? corner : Fit(corner, size, screen);
        rtransform.Anchored = kept + pivot * size;
        if (decorationImage is null) return;
        decorationImage.Enabled = Vector2.Distance(kept, corner) < 1;
        if (dynamicPivot) decorationImage.Rect.Anchored = decorationImage.Rect.Anchored with { X = (pivot.X - 0.5f) * size.X };
    }

    /// <summary>Where on the paper its tail hangs: as near to a wanted side as the screen and the corners of the paper allow.</summary>
    private Vector2 FindPivot(Vector2 point, float side, Vector2 size, Vector2 screen)
    {
        if (!dynamicPivot || size.X <= 2 * tailMargin) return initPivot with { X = side };
        var left = Keep(point.X - side * size.X, size.X, screen.X);
        return initPivot with { X = Math.Clamp((point.X - left) / size.X, tailMargin / size.X, 1 - tailMargin / size.X) };
    }

    /// <summary>Keeps a paper on the screen.</summary>
    internal static Vector2 Fit(Vector2 corner, Vector2 size, Vector2 screen) => new(Keep(corner.X, size.X, screen.X), Keep(corner.Y, size.Y, screen.Y));

    private static float Keep(float start, float length, float room) =>
        Math.Max(ScreenMargin, Math.Min(start, room - ScreenMargin - length));
}
