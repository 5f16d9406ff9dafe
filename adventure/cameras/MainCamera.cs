namespace Zyrel.Adventure;

/// <summary>Lets the camera beside it look from one game camera after another.</summary>
public sealed partial class MainCamera : Component
{
    private static MainCamera? current;

    private Vector3 fromPlace;
    private Vector3 fromAngles;
    private Curve ease = Eases.Smooth;
    private float blendTime;
    private float blendAge;

    public static MainCamera? Current => current.Alive();

    /// <summary>The game camera it looks from; set, it jumps there.</summary>
    public GameCamera? Attached { get; set; }

    /// <summary>Raised when it goes over from one camera to another, within some seconds.</summary>
    public static event Action<GameCamera?, GameCamera, float>? Switched;

    /// <summary>The one it looked from when the player last had the game in hand.</summary>
    public GameCamera? LastGameplayCamera { get; private set; }

    /// <summary>Goes over to another game camera within some seconds.</summary>
    public void SwitchTo(GameCamera camera, float seconds = 0, Curve? curve = null)
    {
        if (camera == Attached.Alive()) return;
        var last = Attached.Alive();
        Return(seconds, curve);
        Attached = camera;
        camera.Jump();
        Switched?.Invoke(last, camera, seconds);
    }

    /// <summary>Comes to its game camera from wherever it is, also when somebody else has moved it.</summary>
    public void Return(float seconds, Curve? curve = null)
    {
        (fromPlace, fromAngles) = (Transform.Position, Transform.LocalAngles);
        (blendTime, blendAge, ease) = (seconds, 0, curve ?? Eases.Smooth);
    }

    protected override void OnEnable() => current = this;

    protected override void OnStart()
    {
        Attached ??= Scenes.Find<GameCamera>() ?? MakeHome();
        Attached.Jump();
        // A scene that begins with a talk goes back to where it would have been played from.
        LastGameplayCamera = Attached;
    }

    /// <summary>Without any game camera it looks from where it was put, and comes back there when somebody has moved it.</summary>
    private GameCamera MakeHome()
    {
        var home = new SceneObject("Home view", Object.Parent);
        (home.Transform.Position, home.Transform.LocalAngles) = (Transform.Position, Transform.LocalAngles);
        return home.Add<GameCamera>(camera => camera.PaintedWidth = Get<Camera>()?.PaintedWidth ?? camera.PaintedWidth);
    }

    protected override void OnCamera()
    {
        if (!StateHandler.CameraIsOn || Attached.Alive() is not { } camera) return;
        if (StateHandler.InGameplay) LastGameplayCamera = camera;
        if (Get<Camera>() is { } eye) eye.PaintedWidth = camera.WholeWidth;
        camera.Follow();
        var (place, angles) = (camera.Transform.Position, camera.Transform.LocalAngles);
        if (blendAge < blendTime)
        {
            blendAge += Clock.Delta;
            var part = ease.At(Math.Min(1, blendAge / blendTime));
            place = Vector3.Lerp(fromPlace, place, part);
            angles = Vector3.Lerp(fromAngles, angles, part);
        }
        Shake(ref place, ref angles);
        Transform.Position = place;
        Transform.LocalAngles = angles;
    }
}
