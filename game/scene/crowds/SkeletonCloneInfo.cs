namespace Zyrel;

/// <summary>One figure of a crowd, and who is shown in its place.</summary>
public sealed class SkeletonCloneInfo
{
    public Figure original;
    public Figure? template;
    public Twin? clone;

    /// <summary>Its place in the row of its group.</summary>
    public float sortingValue;

    internal Vector3 Place => original.Transform.Position;

    /// <summary>Puts a picture of the template where the figure stands.</summary>
    public void GenerateClone(Figure? template)
    {
        this.template = template;
        if (template.Alive() is null) return;
        clone ??= Scenes.Active.Make(original.Object.Name).Add<Twin>();
        clone.Original = template;
        (clone.SortLayer, clone.SortOrder) = (original.SortLayer, original.SortOrder);
        if (!Matrix4x4.Decompose(original.Transform.World, out var size, out var turn, out var place)) return;
        if (original.StartsLeft != template!.StartsLeft) size.X = -size.X;
        clone.Object.SetParent(null);
        (clone.Transform.LocalPosition, clone.Transform.LocalAngles, clone.Transform.LocalScale) = (place, Angles.Of(turn), size);
    }

    public void SetCloneActive(bool active)
    {
        if (clone.Alive() is not { } shown) return;
        shown.Object.Active = active;
        original.Object.Active = !active;
    }
}
