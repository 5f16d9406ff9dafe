namespace Zyrel;

/// <summary>Joins the adventure to this game: knows the screens of the open scene, and tells them what happens there.</summary>
public sealed partial class FrameworkEventHandler : Component
{
    private static FrameworkEventHandler? _instance;

    private DialogueUI? dialogueUI;
    private DialogueUIZyrel? dialogueUIZyrel;
    private StageUI? stageUI;
    private ZyrelInteractionSystem? interactionSystem;

    private readonly FrameworkEventHandler_Scene sceneHandler = new();
    private readonly FrameworkEventHandler_Inventory inventoryHandler = new();
    private readonly FrameworkEventHandler_Dialogue dialogueHandler = new();

    /// <summary>Null in scenes that nobody walks in.</summary>
    public static FrameworkEventHandler? Instance => Find(ref _instance);

    [Runtime] public FrameworkEventHandler_Hotspot hotspotHandler { get; } = new();

    // Each of these may be missing from a scene.
    public DialogueUI? DialogueUI => Find(ref dialogueUI);
    public DialogueUIZyrel? DialogueUIZyrel => dialogueUIZyrel.Alive() ?? (dialogueUIZyrel = DialogueUI?.Get<DialogueUIZyrel>());
    public StageUI? StageUI => Find(ref stageUI);
    public ZyrelInteractionSystem? InteractionSystem => Find(ref interactionSystem);

    protected override void OnCreate()
    {
        FrameworkCustomSpeechToken.IntegrateWithFramework();
        sceneHandler.Register(this);
        inventoryHandler.Register(this);
        hotspotHandler.Register(this);
        dialogueHandler.Register(this);
    }

    protected override void OnUpdate() => ZyrelUINaviHandler.Instance.Update();

    private static T? Find<T>(ref T? known) where T : Component => known.Alive() ?? (known = Scenes.Find<T>());
}
