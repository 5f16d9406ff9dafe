using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Zyrel.Engine;

/// <summary>Which parts of a picture hide all behind them, and which only tint it. What is wholly empty is in neither.</summary>
internal sealed class Cover
{
    /// <summary>Pixels along the side of the cells that are looked at as a whole.</summary>
    private const int Cell = 32;

    private enum Kind : byte { Empty, Soft, Solid }

    /// <summary>What was found out before.</summary>
    public Cover(Area[] solid, Area[] soft) => (Solid, Soft) = (solid, soft);

    public Cover(int width, int height, ReadOnlySpan<byte> pixels)
    {
        var (columns, rows) = ((width + Cell - 1) / Cell, (height + Cell - 1) / Cell);
        var cells = new Kind[columns * rows];
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
                cells[row * columns + column] = Look(pixels, width, height, column * Cell, row * Cell);
        Solid = Join(Kind.Solid, cells, columns, new(width, height));
        Soft = Join(Kind.Soft, cells, columns, new(width, height));
    }

    /// <summary>What hides all behind it, as parts of the picture's size.</summary>
    public Area[] Solid { get; }

    /// <summary>What does not, but is not empty either.</summary>
    public Area[] Soft { get; }

    /// <summary>Drawing blends each pixel with its neighbours, so those around the cell count too.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static Kind Look(ReadOnlySpan<byte> pixels, int width, int height, int x, int y)
    {
        var colors = MemoryMarshal.Cast<byte, uint>(pixels);
        var (from, to) = (Math.Max(x - 1, 0), Math.Min(x + Cell + 1, width));
        var (any, all) = (0u, uint.MaxValue);
        for (var row = Math.Max(y - 1, 0); row < Math.Min(y + Cell + 1, height); row++)
        {
            foreach (var color in colors.Slice(row * width + from, to - from))
            {
                any |= color;
                all &= color;
            }
            if (any != 0 && all >> 24 != 255) return Kind.Soft;
        }
        return any == 0 ? Kind.Empty : Kind.Solid;
    }

    /// <summary>Makes few large areas of many cells of one kind: as wide as they go, then as high.</summary>
    private static Area[] Join(Kind kind, Kind[] cells, int columns, Vector2 size)
    {
        var areas = new List<Area>();
        for (int next; (next = Array.IndexOf(cells, kind)) >= 0;)
        {
            var row = cells.AsSpan(next, columns - next % columns);
            var width = row.IndexOfAnyExcept(kind) is var end and > 0 ? end : row.Length;
            var height = 0;
            for (var start = next; start < cells.Length; start += columns, height++)
            {
                var run = cells.AsSpan(start, width);
                if (run.ContainsAnyExcept(kind)) break;
                run.Clear();
            }
            var low = new Vector2(next % columns, next / columns) * Cell;
            var high = Vector2.Min(low + new Vector2(width, height) * Cell, size);
            areas.Add(new(low / size, (high - low) / size));
        }
        return [.. areas];
    }
}
