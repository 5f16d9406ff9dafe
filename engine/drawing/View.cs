namespace Zyrel.Engine;

/// <summary>Where points of the world appear on the screen, and what lies behind a point of the screen.</summary>
/// <remarks>Screen points are pixels from the lower left corner.</remarks>
public readonly struct View
{
    /// <summary>How far the eye is from what is seen at its natural size, measured in heights of the picture.</summary>
    internal const float EyeDistance = HomeView.Distance / HomeView.Height;

    private readonly Matrix4x4 inverse;
    private readonly Matrix4x4 eye;
    private readonly float reach;
    private readonly float height;
    private readonly Vector2 size;

    /// <summary>A view through an eye with this pose, which sees a picture of the given height at <paramref name="reach"/>.</summary>
    internal View(Matrix4x4 eye, Vector2 size, float reach, float height)
    {
        (this.eye, this.size, this.reach, this.height) = (eye, size, reach, height);
        Matrix4x4.Invert(eye, out var toEye);
        var lens = default(Matrix4x4);
        lens.M11 = 2 * reach / (height * size.X / size.Y);
        lens.M22 = 2 * reach / height;
        // What is drawn later lies in front, so depth only cuts off what comes too near to the eye.
        lens.M33 = 1;
        lens.M43 = -reach / 50;
        lens.M34 = 1;
        Matrix = toEye * lens;
        Matrix4x4.Invert(Matrix, out inverse);
    }

    /// <summary>The view in which one unit is one pixel. What is turned or lifted is seen in perspective.</summary>
    public static View OfPixels(Vector2 size)
    {
        var distance = size.Y * EyeDistance;
        return new(Matrix4x4.CreateTranslation(size.X / 2, size.Y / 2, -distance), size, distance, size.Y);
    }

    /// <summary>All of the screen that it fills.</summary>
    internal Area Frame => new(Vector2.Zero, size);

    /// <summary>From the world to what the graphics card wants.</summary>
    internal Matrix4x4 Matrix { get; }

    /// <summary>Lays what is measured in pixels of the screen right before the eye.</summary>
    internal Matrix4x4 FromPixels => Matrix4x4.CreateTranslation(-size.X / 2, -size.Y / 2, 0) * Matrix4x4.CreateScale(height / size.Y)
        * Matrix4x4.CreateTranslation(0, 0, reach) * eye;

    /// <summary>The screen point of a world point; z is its distance, and negative behind the viewer.</summary>
    public Vector3 ToScreen(Vector3 point)
    {
        var place = Vector4.Transform(point, Matrix);
        if (place.W == 0) return new(size / 2, 0);
        return new((place.X / place.W + 1) / 2 * size.X, (place.Y / place.W + 1) / 2 * size.Y, place.W);
    }

    /// <summary>The ray from the viewer through a screen point.</summary>
    public Ray ToRay(Vector2 point)
    {
        var place = point / size * 2 - Vector2.One;
        var near = ToWorld(place, -1);
        return new(near, Vector3.Normalize(ToWorld(place, 0.5f) - near));
    }

    private Vector3 ToWorld(Vector2 place, float depth)
    {
        var point = Vector4.Transform(new Vector4(place, depth, 1), inverse);
        return new Vector3(point.X, point.Y, point.Z) / point.W;
    }
}
