namespace Zyrel;

/// <summary>Cuts the picture beside it to a hexagon that stands on a corner and fills its rectangle. The picture keeps its shape and covers all of it.</summary>
public sealed class HexagonPicture : Component, IMeshEffect
{
    /// <summary>The left half, then the right one; each from its lower left corner on. In parts of the rectangle.</summary>
    private static readonly Vector2[] corners =
    [
        new(0, 0.25f), new(0, 0.75f), new(0.5f, 1), new(0.5f, 0),
        new(0.5f, 0), new(0.5f, 1), new(1, 0.75f), new(1, 0.25f),
    ];

    public void Change(Mesh mesh)
    {
        if (mesh.Count == 0 || Get<Image>() is not { } image) return;
        var (color, area, seen) = (mesh.Vertices[0].Color, image.Rect.Area, SeenPart(image));
        mesh.Clear();
        var vertices = mesh.Add(corners.Length);
        for (var i = 0; i < corners.Length; i++)
            vertices[i] = new() { Position = new(area.Min + corners[i] * area.Size, 0), Color = color, UV = seen.Min + corners[i] * seen.Size };
    }

    private static Area SeenPart(Image image)
    {
        if (image.Sprite is not { } sprite) return Area.Whole;
        var (room, picture) = (image.Rect.Size, sprite.Size);
        var size = room / (picture * Math.Max(room.X / picture.X, room.Y / picture.Y));
        return new((Vector2.One - size) / 2, size);
    }
}
