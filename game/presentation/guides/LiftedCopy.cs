namespace Zyrel;

/// <summary>Lies exactly over the thing that it was copied from, wherever that goes, and whatever happens to the window.</summary>
internal sealed class LiftedCopy : Component
{
    private CanvasGroup? veil;
    private float alpha;
    private bool blocksPointer;
    private bool isOwnVeil;

    public SceneObject Original { get; private set; }

    public static SceneObject Make(SceneObject original, SceneObject parent)
    {
        // What the pointer has lifted or lit up would stay so in the copy.
        foreach (var control in original.GetAllBelow<Selectable>()) control.ClearState();
        var copy = original.Copy(parent);
        copy.Add<LiftedCopy>(lifted => lifted.Original = original).Follow();
        return copy;
    }

    /// <summary>Hides the original as long as this copy is there. It stays switched on, since its button still has work to do.</summary>
    public void VeilOriginal()
    {
        veil = Original.Get<CanvasGroup>();
        isOwnVeil = veil is null;
        veil ??= Original.Add<CanvasGroup>();
        (alpha, blocksPointer) = (veil.Alpha, veil.BlocksPointer);
        (veil.Alpha, veil.BlocksPointer) = (0, false);
    }

    public void UnveilOriginal()
    {
        if (veil.Alive() is not { } group) return;
        veil = null;
        (group.Alpha, group.BlocksPointer) = (alpha, blocksPointer);
        if (isOwnVeil) group.Destroy();
    }

    protected override void OnLateUpdate() => Follow();
    protected override void OnDestroy() => UnveilOriginal();

    private void Follow()
    {
        if (Original.Alive()?.Rect is { } place) Object.Rect!.LieOver(place);
    }
}
