namespace Zyrel;

/// <summary>Lies exactly over the thing that it was copied from, wherever that goes, and whatever happens to the window.</summary>
internal sealed class LiftedCopy : Component
{
    private CanvasGroup? veil;

    public SceneObject Original { get; private set; }

    public static SceneObject Make(SceneObject original, SceneObject parent)
    {
        // What the pointer has lifted or lit up would stay so in the copy.
        foreach (var control in original.GetAllBelow<Selectable>()) control.ClearState();
        var copy = original.Copy(parent);
        // It may just have been fading in.
        copy.Get<CanvasGroup>()?.Alpha = 1;
        copy.Add<LiftedCopy>(lifted => lifted.Original = original).Follow();
        return copy;
    }

    /// <summary>Hides the original as long as this copy is there. It stays switched on, since its button still has work to do, and may go on fading below.</summary>
    public void VeilOriginal() => veil = Original.Add<CanvasGroup>(static group => (group.Alpha, group.BlocksPointer) = (0, false));

    public void UnveilOriginal()
    {
        if (veil.Alive() is not { } group) return;
        veil = null;
        // It stays until the end of the frame, and may be copied with the original.
        (group.Alpha, group.BlocksPointer) = (1, true);
        group.Destroy();
    }

    protected override void OnLateUpdate() => Follow();
    protected override void OnDestroy() => UnveilOriginal();

    private void Follow()
    {
        if (Original.Alive()?.Rect is { } place) Object.Rect!.LieOver(place);
    }
}
