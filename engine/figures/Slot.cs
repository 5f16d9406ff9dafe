namespace Zyrel.Engine;

/// <summary>A place in a figure's stack of sheets that shows one part at a time.</summary>
public sealed class Slot
{
    private readonly Skeleton skeleton;
    private readonly SlotPlan plan;
    private readonly int place;
    private string? part;
    private Color color;
    private float order;

    internal Slot(Skeleton skeleton, SlotPlan plan, int place, Bone bone)
    {
        (this.skeleton, this.plan, this.place, Bone) = (skeleton, plan, place, bone);
        ToSetup();
    }

    public string Name => plan.Name;
    public Bone Bone { get; }

    /// <summary>The part shown, before the skin has its say; null for none.</summary>
    public string? Part { get => part; set => Set(ref part, value); }
    public Color Color { get => color; set => Set(ref color, value); }

    /// <summary>Higher slots are drawn later; at first it is the place in the file, counted from 0.</summary>
    public float Order { get => order; set => Set(ref order, value); }

    public void ToSetup() => (Part, Color, Order) = (plan.Part, plan.Color, place);

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        skeleton.MarkStale();
    }
}
