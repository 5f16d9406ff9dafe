namespace Zyrel;

/// <summary>Lets a text that is printed on a turning sheet bend with it.</summary>
public sealed class UIMeshSnapToPageFlipDummy : Component, IMeshEffect
{
    public UIMeshModifier sheet;

    public void Change(Mesh mesh)
    {
        var toSheet = Transform.World * Inverse(sheet.Transform.World);
        var fromSheet = Inverse(toSheet);
        var view = View.OfPixels(Screen.Size);
        for (var i = 0; i < mesh.Count; i += 4)
        {
            var quad = mesh.Vertices.Slice(i, 4);
            foreach (ref var corner in quad) corner.Position = Vector3.Transform(corner.Position, toSheet);
            sheet.BendQuad(quad, view);
            foreach (ref var corner in quad) corner.Position = Vector3.Transform(corner.Position, fromSheet);
        }
    }

    private static Matrix4x4 Inverse(Matrix4x4 matrix) => Matrix4x4.Invert(matrix, out var inverse) ? inverse : Matrix4x4.Identity;
}
