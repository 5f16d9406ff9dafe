namespace Zyrel;

/// <summary>A row of equal pieces of scenery that passes by without end: whoever has gone far enough joins again at the back.</summary>
public abstract class SceneryRow
{
    /// <summary>The piece that stands in the scene; the others are made like it.</summary>
    public SceneObject templateObject;

    /// <summary>From one piece to the next.</summary>
    public float length = 10;
    public float speedMultiplier = 1;
    public int instanceCount = 3;

    public int templateIndex { get; private set; }
    public Vector3 initPosition { get; private set; }
    public Vector3 initMoveVecNormalized { get; private set; }
    public List<SceneObject> instanceList { get; } = [];

    protected virtual float Spacing => length;

    /// <summary>Lays out the row along the way that it moves.</summary>
    public void InitInstances(Vector3 moveVec)
    {
        instanceList.Clear();
        initPosition = templateObject.Transform.Position;
        initMoveVecNormalized = moveVec == Vector3.Zero ? Vector3.Zero : Vector3.Normalize(moveVec);
        templateIndex = (instanceCount - 1) / 2;
        for (var i = 0; i < instanceCount; i++)
        {
            var piece = i == templateIndex ? templateObject : templateObject.Copy();
            if (i != templateIndex) piece.Transform.Position = initPosition + initMoveVecNormalized * Spacing * (templateIndex - i);
            instanceList.Add(piece);
            OnAdded(piece, isCopy: i != templateIndex);
        }
    }

    public void UpdateMove(Vector3 moveVec)
    {
        foreach (var piece in instanceList)
        {
            var place = piece.Transform.Position;
            if (Vector3.Dot(place - initPosition, initMoveVecNormalized) > Spacing * (templateIndex + 1))
                place -= initMoveVecNormalized * Spacing * instanceCount;
            piece.Transform.Position = place + moveVec * speedMultiplier;
            OnMoved(piece);
        }
    }

    protected virtual void OnAdded(SceneObject piece, bool isCopy) { }
    protected virtual void OnMoved(SceneObject piece) { }
}
