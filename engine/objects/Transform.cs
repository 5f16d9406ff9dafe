namespace Zyrel.Engine;

/// <summary>Where an object stands, relative to its parent. x is right, y up, z away from the viewer; angles are degrees.</summary>
public class Transform
{
    private Vector3 position;
    private Vector3 angles;
    private Vector3 scale = Vector3.One;
    private Matrix4x4 world;
    private bool isStale = true;

    internal Transform(SceneObject owner) => Object = owner;

    public SceneObject Object { get; }

    [Main, Written("position")]
    public virtual Vector3 LocalPosition
    {
        get => position;
        set => Set(ref position, value);
    }

    /// <summary>Turns about x, y and z; a positive z turns counter-clockwise.</summary>
    [Written("angles")]
    public Vector3 LocalAngles
    {
        get => angles;
        set => Set(ref angles, value);
    }

    [Written("scale")]
    public Vector3 LocalScale
    {
        get => scale;
        set => Set(ref scale, value);
    }

    /// <summary>The turn in the plane of the picture.</summary>
    public float Angle
    {
        get => angles.Z;
        set => LocalAngles = angles with { Z = value };
    }

    [Runtime]
    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = ToParent(value);
    }

    public Vector3 Right => Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitX, World));
    public Vector3 Up => Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitY, World));
    public Vector3 Forward => Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitZ, World));

    /// <summary>From this object's space into the world.</summary>
    public ref readonly Matrix4x4 World
    {
        get
        {
            Refresh();
            return ref world;
        }
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);

    public Vector3 ToLocal(Vector3 point) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(point, inverse) : Vector3.Zero;

    /// <summary>Position, turn and size in the world, to keep them while the parent changes.</summary>
    internal Matrix4x4 Pose
    {
        get => World;
        set
        {
            var local = value;
            if (Object.Parent is { } parent && Matrix4x4.Invert(parent.Transform.World, out var inverse)) local *= inverse;
            if (!Matrix4x4.Decompose(local, out var size, out var turn, out var place)) return;
            LocalScale = size;
            LocalAngles = Angles.Of(turn);
            LocalPosition = place;
        }
    }

    /// <summary>Called when the place changes for the first time since somebody last asked for it.</summary>
    internal Action? Moved { get; set; }

    /// <summary>Says that the place of this object, and so of all below it, has to be worked out again.</summary>
    internal void MarkStale()
    {
        if (isStale) return;
        isStale = true;
        Moved?.Invoke();
        foreach (var child in Object.Children) child.Transform.MarkStale();
    }

    /// <summary>Works out the place once after any change here or above.</summary>
    protected void Refresh()
    {
        if (!isStale) return;
        Lay();
        world = Local;
        if (Object.Parent is { } parent) world *= parent.Transform.World;
        isStale = false;
    }

    /// <summary>Works out whatever the local placement depends on.</summary>
    protected virtual void Lay() { }

    private Matrix4x4 Local
    {
        get
        {
            var local = Matrix4x4.CreateScale(scale);
            if (angles != Vector3.Zero) local *= Matrix4x4.CreateFromQuaternion(Angles.ToTurn(angles));
            local.Translation = LocalPosition;
            return local;
        }
    }

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        MarkStale();
    }

    protected Vector3 ToParent(Vector3 point) => Object.Parent?.Transform.ToLocal(point) ?? point;
}
