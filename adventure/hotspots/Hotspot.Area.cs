namespace Zyrel.Adventure;

public sealed partial class Hotspot
{
    private const float Thickness = 0.1f;

    /// <summary>Without a collider of its own it can be clicked wherever its pictures are seen.</summary>
    protected override void OnStart()
    {
        if (Get<Collider>() is not null) return;
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        if (Painted is not null && Painted.Finish()) Include(Room.ToWorld(Object, Painted.LowerLeft), Room.ToWorld(Object, Painted.UpperRight));
        foreach (var sheet in Object.GetAllBelow<Sheet>())
            if (sheet.Corners is var (lower, upper)) Include(lower, upper);
        if (low.X > high.X) return;
        Object.Add<BoxCollider>(box => (box.Center, box.Size) = ((low + high) / 2, Vector3.Max(high - low, new(Thickness))));

        void Include(Vector3 one, Vector3 other)
        {
            (one, other) = (Transform.ToLocal(one), Transform.ToLocal(other));
            (low, high) = (Vector3.Min(low, Vector3.Min(one, other)), Vector3.Max(high, Vector3.Max(one, other)));
        }
    }
}
