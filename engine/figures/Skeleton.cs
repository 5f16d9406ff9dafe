namespace Zyrel.Engine;

/// <summary>The bones and sheets of one figure, as they stand now.</summary>
public sealed class Skeleton
{
    internal const float Degrees = 180 / MathF.PI;

    private readonly Bone[] bones;
    private readonly Slot[] slots;
    private readonly Slot[] stack;
    private readonly Leg?[] legs;
    private readonly Action changed;
    private Skin? skin;
    private bool isStale;

    /// <summary>Makes a figure in its setup pose; <paramref name="changed"/> is told when it has to be drawn anew.</summary>
    public Skeleton(FigureArt art, Action changed)
    {
        (Art, this.changed) = (art, changed);
        bones = new Bone[art.Bones.Count];
        for (var i = 0; i < bones.Length; i++)
            bones[i] = new(this, art.Bones[i], art.Bones[i].Parent < 0 ? null : bones[art.Bones[i].Parent]);
        slots = [.. art.Slots.Select((plan, place) => new Slot(this, plan, place, bones[plan.Bone]))];
        stack = [.. slots];
        legs = new Leg?[bones.Length];
        foreach (var leg in art.Legs) legs[leg.Upper] = leg;
    }

    public FigureArt Art { get; }
    public ReadOnlySpan<Bone> Bones => bones;
    public ReadOnlySpan<Slot> Slots => slots;

    /// <summary>The clothes worn; null for the usual ones.</summary>
    public Skin? Skin
    {
        get => skin;
        set
        {
            skin = value;
            MarkStale();
        }
    }

    public Bone? FindBone(string name)
    {
        foreach (var bone in bones)
            if (bone.Name == name) return bone;
        return null;
    }

    public void ToSetup()
    {
        foreach (var bone in bones) bone.ToSetup();
        foreach (var slot in slots) slot.ToSetup();
    }

    /// <summary>Adds a quad for each sheet that is shown, back to front.</summary>
    /// <param name="scale">The size of one unit of the drawing; a negative x mirrors the figure.</param>
    public void Build(Mesh mesh, Vector2 scale)
    {
        Refresh();
        SortStack();
        foreach (var slot in stack)
        {
            if (slot.Part is not { } name || (skin is null ? name : skin.For(name)) is not { } shown) continue;
            if (Art.FindPart(shown) is { } part) AddPart(mesh, slot, part, scale);
        }
    }

    internal void MarkStale()
    {
        if (isStale) return;
        isStale = true;
        changed();
    }

    internal void Refresh()
    {
        if (!isStale) return;
        for (var i = 0; i < bones.Length; i++)
            if (legs[i] is { } leg) leg.Bend(bones);
            else bones[i].Lay();
        isStale = false;
    }

    private static void AddPart(Mesh mesh, Slot slot, FigurePart part, Vector2 scale)
    {
        Color32 color = slot.Color;
        var (place, picture) = (part.Place, part.Picture);
        var corners = mesh.Add(4);
        for (var i = 0; i < 4; i++)
        {
            var corner = new Vector2(i < 2 ? 0 : 1, i is 0 or 3 ? 0 : 1);
            var point = Vector2.Transform(place.Min + place.Size * corner, slot.Bone.World) * scale;
            corners[i] = new() { Position = new(point, 0), UV = picture.Min + picture.Size * corner, Color = color };
        }
    }

    /// <summary>Sorts in place and keeps equals as they are; the stack is nearly always in order.</summary>
    private void SortStack()
    {
        for (var i = 1; i < stack.Length; i++)
            for (var k = i; k > 0 && stack[k - 1].Order > stack[k].Order; k--)
                (stack[k - 1], stack[k]) = (stack[k], stack[k - 1]);
    }
}
