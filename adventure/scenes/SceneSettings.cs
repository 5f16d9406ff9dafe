namespace Zyrel.Adventure;

/// <summary>What holds for a scene as a whole.</summary>
public sealed class SceneSettings : Component
{
    private bool hasBegun;

    /// <summary>Runs when the scene begins: a list of the scene itself, or one from a file of its own.</summary>
    public ActionList? OnBegin;
    public Template? OnBeginFile;

    public bool BeginsWithCutscene => OnBegin is not null || OnBeginFile is not null;

    protected override void OnUpdate()
    {
        // Not before the first update: by now everybody has heard that the scene has started.
        if (hasBegun) return;
        hasBegun = true;
        OnBegin.Alive()?.Run();
        if (OnBeginFile is not null) ActionList.Of(OnBeginFile).Run();
    }
}
