namespace Zyrel.Adventure;

/// <summary>Looks from another game camera, or again from the one before the cutscene.</summary>
[ShortForm("camera {camera}")]
public sealed class ActionCamera : ListAction
{
    public GameCamera? Camera;
    public float Seconds;

    /// <summary>Goes on only when the picture has come to rest.</summary>
    public bool Waits = true;

    public override float Run()
    {
        if (IsRunning) return Done;
        IsRunning = true;
        Switch(Seconds);
        return Waits ? Seconds : Done;
    }

    public override void Skip() => Switch(0);

    private void Switch(float seconds)
    {
        if (MainCamera.Current is { } main && (Camera.Alive() ?? main.LastGameplayCamera.Alive()) is { } camera) main.SwitchTo(camera, seconds);
    }
}
