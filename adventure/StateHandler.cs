namespace Zyrel.Adventure;

/// <summary>Knows what the game is busy with, and which of its systems may act.</summary>
public static class StateHandler
{
    /// <summary>Whatever keeps the game out of the player's hands. Cutscenes nest: the last one to end gives it back.</summary>
    private static readonly HashSet<object> cutscenes = [];

    /// <summary>Screens and other causes that hold everything still. Play goes on when none is left.</summary>
    private static readonly HashSet<object> stops = [];
    private static bool showsOptions;
    private static bool isReturning;

    static StateHandler() => Scenes.Changing += _ => Forget();

    /// <summary>Raised inside the call that changes the state, once for each real change.</summary>
    public static event Action<GameState>? Entered;
    public static event Action<GameState>? Left;

    public static GameState State { get; private set; }
    public static bool InGameplay => State == GameState.Normal;

    /// <summary>Off, the main camera keeps its pose, so that somebody else can move it.</summary>
    public static bool CameraIsOn { get => field && stops.Count == 0; set; } = true;

    /// <summary>Off, nothing in the scene can be used.</summary>
    public static bool InteractionIsOn { get => field && stops.Count == 0; set; } = true;

    /// <summary>Off, nobody walks.</summary>
    public static bool MovementIsOn { get => field && stops.Count == 0; set; } = true;

    /// <summary>Off, the player's wishes move nobody.</summary>
    public static bool PlayerIsOn { get => field && stops.Count == 0; set; } = true;
    public static bool TriggersAreOn { get => field && stops.Count == 0; set; } = true;

    /// <summary>Holds camera, walking, using and triggers still until the same cause lets them go on.</summary>
    public static void Stop(object cause) => stops.Add(cause);
    public static void Resume(object cause) => stops.Remove(cause);

    /// <summary>Takes the game out of the player's hands until the same cause ends its cutscene.</summary>
    public static void BeginCutscene(object cause)
    {
        cutscenes.Add(cause);
        Refresh();
    }

    public static void EndCutscene(object cause)
    {
        if (cutscenes.Remove(cause)) Refresh();
    }

    /// <summary>Set while the player has to choose an answer, within a cutscene or not.</summary>
    public static bool ShowsOptions
    {
        get => showsOptions;
        set
        {
            if (showsOptions == value) return;
            showsOptions = value;
            Refresh();
        }
    }

    private static GameState Wanted =>
        showsOptions ? GameState.DialogOptions : cutscenes.Count > 0 ? GameState.Cutscene : GameState.Normal;

    private static void Refresh()
    {
        if (Wanted != GameState.Normal) Enter(Wanted);
        else if (State != GameState.Normal && !isReturning)
        {
            // The press that ended a talk must not also use what stands beside the player.
            isReturning = true;
            Background.Post(Return);
        }
    }

    private static void Return()
    {
        isReturning = false;
        Enter(Wanted);
    }

    private static void Enter(GameState state)
    {
        if (state == State) return;
        var old = State;
        State = state;
        Left?.Invoke(old);
        Entered?.Invoke(state);
    }

    /// <summary>A new scene does not inherit what the old one never finished.</summary>
    private static void Forget()
    {
        CameraIsOn = InteractionIsOn = MovementIsOn = PlayerIsOn = TriggersAreOn = true;
        stops.RemoveWhere(EndsWithScene);
        cutscenes.RemoveWhere(EndsWithScene);
        showsOptions = false;
        Refresh();
    }

    private static bool EndsWithScene(object cause) => cause is not Component { Object.Scene: var scene } || scene != Scenes.Lasting;
}
