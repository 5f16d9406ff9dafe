namespace Zyrel;

/// <summary>Shows developers the edges of the box collider beside it. Without the console there is nothing to see.</summary>
public sealed class ShowBoxCollider : WorldGraphic
{
    private static readonly Vector3 thickness = new(0.02f, 0.02f, 0);

    public Color gizmoColor = Color.White;

    public override Texture? Texture => null;
    public override Color Tint => gizmoColor;

    protected override void Build(Mesh mesh)
    {
        if (!ZyrelGlobalVarAccess.IsRuntimeDevEnabled || Get<BoxCollider>() is not { } box) return;
        // The bits of a corner say on which side it lies: right, up, behind.
        for (var corner = 0; corner < 8; corner++)
            for (var way = 1; way < 8; way *= 2)
                if ((corner & way) == 0) AddEdge(mesh, PlaceOf(box, corner), PlaceOf(box, corner | way));
    }

    private static Vector3 PlaceOf(BoxCollider box, int corner) =>
        box.Center + box.Size * (new Vector3(corner & 1, corner >> 1 & 1, corner >> 2) - new Vector3(0.5f));

    private static void AddEdge(Mesh mesh, Vector3 from, Vector3 to)
    {
        var corners = mesh.Add(4);
        Vector3[] places = [from, from + thickness, to + thickness, to];
        for (var i = 0; i < 4; i++) corners[i] = new() { Position = places[i], Color = Color.White };
    }
}
