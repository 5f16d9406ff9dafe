using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Zyrel.Engine;

public sealed partial class Painter
{
    private uint layout;
    private uint cornerBuffer;
    private int orderedQuads;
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
        if (batch.IsSolid) gl.Disable(EnableCap.Blend);
        else gl.Enable(EnableCap.Blend);
        var shader = Shader.Get(batch.Material?.Shader ?? "picture");
        shader.Use();
        var matrix = view.Matrix;
        gl.UniformMatrix4(shader.Find("view"), 1, false, (float*)&matrix);
        if (batch.Material is not null)
            foreach (var (name, value) in batch.Material.Values) gl.Uniform4(shader.Find(name), value);
        (batch.Texture ?? white).Use();
        gl.DrawElements(PrimitiveType.Triangles, (uint)(end - batch.Start) / 4 * 6, DrawElementsType.UnsignedInt,
            (void*)(batch.Start / 4 * 6 * sizeof(uint)));
    }

    /// <summary>Keeps the drawing within an area; false when nothing of it is left.</summary>
    private static bool KeepWithin(GL gl, Area? clip)
    {
        if (clip is not { } area)
        {
            gl.Disable(EnableCap.ScissorTest);
            return true;
        }
        var (x, y) = ((int)MathF.Round(area.Min.X), (int)MathF.Round(area.Min.Y));
        var (width, height) = ((int)MathF.Round(area.Max.X) - x, (int)MathF.Round(area.Max.Y) - y);
        if (width <= 0 || height <= 0) return false;
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(x, y, (uint)width, (uint)height);
        return true;
    }
}
