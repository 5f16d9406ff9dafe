namespace Zyrel.Tests;

/// <summary>A bare stage with Korrin on it, talk and markers included, and a player who has every device at hand.</summary>
public sealed class TestStage : IDisposable
{
    private readonly TestPlayer player = new();
    private readonly IPlayerControl control = PlayerInput.Control;
    private Vector2 mouse;

    public TestStage()
    {
        PlayerInput.Control = new PlayerControl();
        ZData.Runtime.stageSession.SetRoleName("Korrin");

        Game.Make("Camera").Add<Camera>(camera => camera.Transform.Position = new(0, 1.625f, -6.25f));
        Korrin = Game.Make("korrin").Add<Character>(korrin => korrin.IsPlayer = true);
        Assets.Get<Template>("hud").Make();
        var talk = Assets.Get<Template>("dialogue").Make();
        talk.Add<FrameworkEventHandler>();
        System = talk.Add<ZyrelInteractionSystem>();
        Game.Run(2);
    }

    public TestGame Game => player.Game;
    public Character Korrin { get; }
    public ZyrelInteractionSystem System { get; }

    /// <summary>What has been used, in this order.</summary>
    public List<string> Diary { get; } = [];

    /// <summary>A thing at eye level, one unit wide, that can be used without walking there.</summary>
    public Hotspot Put(string name, float x, InventoryItem? takes = null, PlayerAction action = PlayerAction.Nothing)
    {
        var thing = Game.Make(name);
        thing.Transform.Position = new(x, 0, 1);
        thing.Add<BoxCollider>(box => (box.Center, box.Size) = (new(0, 1.6f, 0), new(1, 1, 0.1f)));
        return thing.Add<Hotspot>(hotspot =>
        {
            hotspot.Label = name;
            hotspot.Uses = [new() { PlayerAction = action, List = Write($"use {name}") }];
            if (takes is not null) hotspot.ItemUses = [new() { Item = takes, PlayerAction = action, List = Write($"{takes.Label} on {name}") }];
        });
    }

    public ActionList Write(string text) => Game.Make(text).Add<ActionList>(list => list.Actions.Add(new Note(Diary, text)));

    public string[] Take()
    {
        string[] taken = [.. Diary];
        Diary.Clear();
        return taken;
    }

    public void Point(Hotspot hotspot) => Play(new() { Mouse = MouseAt(hotspot) });
    public void Press(Hotspot hotspot) => Play(new() { Mouse = MouseAt(hotspot) with { Pressed = MouseButtons.Left, Held = MouseButtons.Left } });
    public void Release(Hotspot hotspot) => Play(new() { Mouse = MouseAt(hotspot) with { Released = MouseButtons.Left } });

    public void Click(Hotspot hotspot)
    {
        Point(hotspot);
        Press(hotspot);
        Release(hotspot);
    }

    /// <summary>A click so short that it is over within one frame.</summary>
    public void Tip(Hotspot hotspot) => Play(new() { Mouse = MouseAt(hotspot) with { Pressed = MouseButtons.Left, Released = MouseButtons.Left } });

    public void Tap(Hotspot hotspot) => Tap(PixelOf(hotspot));

    public void Tap(Vector2 pixel)
    {
        foreach (var phase in (ReadOnlySpan<TouchPhase>)[TouchPhase.Began, TouchPhase.Resting, TouchPhase.Ended])
            Play(new() { HasTouchScreen = true, Touches = [new(3, pixel, phase)] });
    }

    public void Hit(Key key) => Play(new() { Held = default(KeySet).With(key), Pressed = default(KeySet).With(key) });

    /// <summary>One frame with this input, then hands off.</summary>
    public void Play(InputFrame input)
    {
        Game.Input = input;
        Game.Run();
        Game.Input = new() { Mouse = new() { IsPresent = true, Position = mouse } };
    }

    /// <summary>Opens a minigame of the story over the stage, where it was left.</summary>
    /// <param name="author">Changes something on the screen before.</param>
    public SceneObject OpenMinigame(string name, bool rewrite = false, ZyrelMinigameResultDelegate? onClose = null, Action<SceneObject>? author = null)
    {
        var minigame = ZData.Config.minigameConfig.GetMinigameVar(name)!;
        var screen = minigame.asrefTemplate!.Make(StageUI.Current!.Object);
        author?.Invoke(screen);
        screen.Get<IMinigameScreen>()!.Open(minigame, rewrite, onClose ?? (static (_, _) => { }));
        Game.RunSeconds(0.7);
        return screen;
    }

    /// <summary>Whether these words stand on the screen.</summary>
    public static bool Says(string words) => Scenes.FindAll<Text>().Any(text => text.Shown.Contains(words));

    public void Dispose()
    {
        PlayerInput.Control = control;
        Inventory.RemoveAll();
        player.Dispose();
    }

    private static Vector2 PixelOf(Hotspot hotspot) => CameraCache.main!.View.ToScreen(hotspot.Middle) is var pixel ? new(pixel.X, pixel.Y) : default;

    private MouseState MouseAt(Hotspot hotspot) => new() { IsPresent = true, Position = mouse = PixelOf(hotspot) };

    private sealed class Note(List<string> diary, string text) : ListAction
    {
        public override float Run()
        {
            diary.Add(text);
            return Done;
        }
    }
}
