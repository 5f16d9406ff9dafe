namespace Zyrel.Engine;

/// <summary>How values of a type blend into one another; those that cannot jump at the end.</summary>
internal static class Mixing<T>
{
    public static readonly Func<T, T, float, T> Mix = (Func<T, T, float, T>)(Find() ?? new Func<T, T, float, T>(static (from, to, part) => part < 1 ? from : to));

    private static Delegate? Find()
    {
        if (typeof(T) == typeof(float)) return new Func<float, float, float, float>(static (a, b, part) => a + (b - a) * part);
        if (typeof(T) == typeof(Vector2)) return new Func<Vector2, Vector2, float, Vector2>(Vector2.Lerp);
        if (typeof(T) == typeof(Vector3)) return new Func<Vector3, Vector3, float, Vector3>(Vector3.Lerp);
        if (typeof(T) == typeof(Vector4)) return new Func<Vector4, Vector4, float, Vector4>(Vector4.Lerp);
        return typeof(T) == typeof(Color) ? new Func<Color, Color, float, Color>(Color.Mix) : null;
    }
}
