namespace Zyrel;

/// <summary>The sheet that pictures what the player holds, and says what each button does.</summary>
public sealed class AddLayerContentSettings_Input : MenuSheet
{
    private const string Back = "Cancel:$<Btip-Back>";

    private readonly List<ButtonIconTip> tips = [];

    /// <summary>Steps through the devices, where there are several to choose from.</summary>
    public MultiToggleButton switchToggle;
    public Rectangle tipsParent;
    public Template tipTemplate;
    public List<InputLayout> inputLayouts = [];

    /// <summary>The devices that can be looked at besides the one in hand.</summary>
    public List<InputLayoutType> supportedInputTypes = [];

    public enum InputLayoutType { MouseAndKeyboard, XboxController, NSController }

    public static InputLayoutType GetCurrentInputLayoutType() =>
        !ZyrelInput.IsController ? InputLayoutType.MouseAndKeyboard
        : ZyrelInput.ControllerType == ZyrelControllerType.JoyCon ? InputLayoutType.NSController
        : InputLayoutType.XboxController;

    public void ShowType(InputLayoutType type)
    {
        List<string> codes = [];
        foreach (var layout in inputLayouts)
        {
            layout.deviceImage?.Object.Active = layout.type == type;
            if (layout.type == type) codes = layout.buttonTips;
        }
        SetButtonTips(codes, type);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        var hasChoice = supportedInputTypes.Count > 1;
        switchToggle.button.Object.Active = hasChoice;
        if (hasChoice)
        {
            switchToggle.Init();
            switchToggle.SetOnToggle(OnToggleSwitch);
        }
        Layer.Navi.inputTips = hasChoice ? $"{Back}/SwitchLR:$<Btip-SwitchInfo>" : Back;
        var type = GetCurrentInputLayoutType();
        ShowType(type);
        if (hasChoice && supportedInputTypes.IndexOf(type) is >= 0 and var place) switchToggle.SetIndex(place, notifyChange: false);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (supportedInputTypes.Count < 2) return;
        if (Layer.Takes(ZyrelInput.switchL)) switchToggle.ToggleNext();
        else if (Layer.Takes(ZyrelInput.switchR)) switchToggle.TogglePrev();
    }

    private void OnToggleSwitch(int index)
    {
        ZyrelSoundManager.TriggerSound("typewriter_space");
        ShowType(supportedInputTypes[index]);
    }

    private void SetButtonTips(List<string> codes, InputLayoutType type)
    {
        while (tips.Count < codes.Count) tips.Add(tipTemplate.Make<ButtonIconTip>(tipsParent.Object));
        for (var i = 0; i < tips.Count; i++)
        {
            tips[i].Object.Active = i < codes.Count;
            if (i >= codes.Count) continue;
            tips[i].overrideVariation = type == InputLayoutType.MouseAndKeyboard ? ButtonIconTip.OverrideVariationType.Keyboard : ButtonIconTip.OverrideVariationType.Controller;
            tips[i].SetSummary(codes[i]);
        }
    }

    /// <summary>A device, and its buttons with what they do: "Confirm:$&lt;Btip-Use&gt;".</summary>
    public sealed class InputLayout
    {
        public InputLayoutType type;
        public Rectangle? deviceImage;
        public List<string> buttonTips = [];
    }
}
