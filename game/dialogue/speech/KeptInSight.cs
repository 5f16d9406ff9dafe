namespace Zyrel;

/// <summary>A lamp that the bubbles of a talk make room for, as they do for faces and for whatever is being talked about.</summary>
public sealed class KeptInSight : Component
{
    private static readonly List<KeptInSight> all = [];

    /// <summary>From the neck to the crown, and half as far to either side.</summary>
    private static readonly Vector3 head = new(0.3f, 0.6f, 0);

    /// <summary>The lamp on the drawing of the stage.</summary>
    [Main]
    public PaintedPart Painted;

    /// <summary>How much a paper would hide: 1 for all of a lamp, twice as much for a face or a thing that is talked about.</summary>
    /// <param name="paper">In units of the canvas.</param>
    public static float HiddenBy(Area paper, Canvas canvas)
    {
        var hidden = 0f;
        foreach (var lamp in all)
            if (lamp.Painted.Finish()) hidden += Share(Room.ToWorld(lamp.Object, lamp.Painted.LowerLeft), Room.ToWorld(lamp.Object, lamp.Painted.UpperRight));
        foreach (var list in ActionList.Running)
            if (list.Invoker.Alive()?.Get<BoxCollider>() is { } box) hidden += 2 * Share(box.Transform.ToWorld(box.Center - box.Size / 2), box.Transform.ToWorld(box.Center + box.Size / 2));
        foreach (var person in Gaze.All)
        {
            var neck = Gaze.HeadOf(person.Object);
            hidden += 2 * Share(neck - head with { Y = 0 }, neck + head);
        }
        return hidden;

        float Share(Vector3 one, Vector3 other)
        {
            var (low, high) = (On(one), On(other));
            var thing = new Area(Vector2.Min(low, high), Vector2.Abs(high - low));
            var common = thing.Intersect(paper);
            return thing.IsEmpty ? 0 : common.Size.X * common.Size.Y / (thing.Size.X * thing.Size.Y);
        }

        Vector2 On(Vector3 place) => AttachPoint.WorldToCanvasPoint(place, canvas.Root.ReferenceSize);
    }

    protected override void OnEnable() => all.Add(this);
    protected override void OnDisable() => all.Remove(this);
}
