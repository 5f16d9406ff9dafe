using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Zyrel.Engine;

public sealed partial class Painter
{
    /// <summary>Drivers without a graphics card recognise upright quads, and fill them a whole row at a time, only where few are drawn at once.</summary>
    private const int MostQuadsAtOnce = 20;

    /// <summary>Such drivers fill the screen in squares; this is their side.</summary>
    private const float Square = 64;

    /// <summary>Pixels, in squares, that are worth keeping apart: each time the driver wakes a thread for every core.</summary>
    private const float WorthWaking = 25_000;

    private uint layout;
    private uint cornerBuffer;
    private int orderedQuads;
    private bool wasUpright = true;
    private readonly Texture white = new(1, 1, [255, 255, 255, 255]);

    private unsafe void Start(GL gl)
    {
        layout = gl.GenVertexArray();
        gl.BindVertexArray(layout);
        cornerBuffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, cornerBuffer);
        var offset = 0;
        Describe(0, 3, VertexAttribPointerType.Float, 12);
        Describe(1, 4, VertexAttribPointerType.UnsignedByte, 4);
        for (uint place = 2; place < 5; place++) Describe(place, 2, VertexAttribPointerType.Float, 8);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());

        void Describe(uint place, int parts, VertexAttribPointerType type, int bytes)
        {
            gl.EnableVertexAttribArray(place);
            gl.VertexAttribPointer(place, parts, type, type == VertexAttribPointerType.UnsignedByte,
                (uint)Unsafe.SizeOf<Vertex>(), (void*)offset);
            offset += bytes;
        }
    }

    /// <summary>Tells the card how to draw this many quads: each is two triangles over its four corners.</summary>
    private void Order(GL gl, int quads)
    {
        if (quads <= orderedQuads) return;
        orderedQuads = (int)BitOperations.RoundUpToPowerOf2((uint)quads);
        var order = new uint[orderedQuads * 6];
        for (var i = 0; i < order.Length; i++) order[i] = (uint)(i / 6 * 4 + "012230"[i % 6] - '0');
        gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, order, BufferUsageARB.StaticDraw);
    }

    /// <summary>Draws all that was collected.</summary>
    internal void Finish()
    {
        Clip = null;
        if (batches.Count == 0) return;
        var gl = Gpu.GL;
        if (layout == 0) Start(gl);
        LeaveOutHidden();
        Target!.Use();
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, cornerBuffer);
        gl.BufferData<Vertex>(BufferTargetARB.ArrayBuffer, shown.Vertices, BufferUsageARB.StreamDraw);
        Order(gl, shown.Count / 4);
        for (var i = 0; i < batches.Count; i++) Draw(gl, i);
        KeepApart(gl, isUpright: true);
        gl.Enable(EnableCap.Blend);
        batches.Clear();
        collected.Clear();
        gl.Disable(EnableCap.ScissorTest);
    }

    private unsafe void Draw(GL gl, int number)
    {
        var batch = batches[number];
        var end = End(number, shown);
        if (end == batch.Start || !KeepWithin(gl, batch.Clip)) return;
        if (!Gpu.HasCard) KeepApart(gl, batch.Start, end);
        if (batch.IsSolid) gl.Disable(EnableCap.Blend);
        else gl.Enable(EnableCap.Blend);
        var shader = Shader.Get(batch.Material?.Shader ?? (IsTinted(shown.Vertices[batch.Start..end]) ? "picture" : "plain"));
        shader.Use();
        var matrix = view.Matrix;
        gl.UniformMatrix4(shader.Find("view"), 1, false, (float*)&matrix);
        if (batch.Material is not null)
            foreach (var (name, value) in batch.Material.Values) gl.Uniform4(shader.Find(name), value);
        (batch.Texture ?? white).Use();
        for (var start = batch.Start / 4; start < end / 4; start += MostQuadsAtOnce)
            gl.DrawElements(PrimitiveType.Triangles, (uint)Math.Min(end / 4 - start, MostQuadsAtOnce) * 6, DrawElementsType.UnsignedInt,
                (void*)(start * 6 * sizeof(uint)));
    }

    private static bool IsTinted(ReadOnlySpan<Vertex> corners)
    {
        foreach (ref readonly var corner in corners)
            if (corner.Color != Color32.White) return true;
        return false;
    }

    /// <summary>
    /// Has the driver fill what it was told before something of the other kind comes.
    /// Without a graphics card it would be slow with upright quads wherever slanted ones lie over or under them.
    /// </summary>
    private void KeepApart(GL gl, bool isUpright)
    {
        if (isUpright != wasUpright) gl.Flush();
        wasUpright = isUpright;
    }

    /// <summary>The same for some quads. A few small ones go with whatever came before.</summary>
    private void KeepApart(GL gl, int start, int end)
    {
        var (isUpright, pixels) = (true, 0f);
        for (; start < end; start += 4)
        {
            isUpright &= CanCut(shown.Vertices.Slice(start, 4), out var area);
            var size = area.Intersect(view.Frame).Size + new Vector2(Square);
            pixels += size.X * size.Y;
        }
        if (pixels >= WorthWaking) KeepApart(gl, isUpright);
    }

    /// <summary>Keeps the drawing within an area; false when nothing of it is left.</summary>
    private bool KeepWithin(GL gl, Area? clip)
    {
        if (clip is not { } area)
        {
            gl.Disable(EnableCap.ScissorTest);
            return true;
        }
        // The target may be smaller than what is seen.
        var scale = new Vector2(Target!.Width, Target.Height) / view.Frame.Size;
        var (low, high) = (area.Min * scale, area.Max * scale);
        var (x, y) = ((int)MathF.Round(low.X), (int)MathF.Round(low.Y));
        var (width, height) = ((int)MathF.Round(high.X) - x, (int)MathF.Round(high.Y) - y);
        if (width <= 0 || height <= 0) return false;
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(x, y, (uint)width, (uint)height);
        return true;
    }
}
