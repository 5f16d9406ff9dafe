namespace Zyrel;

public sealed partial class IconTipVariationGroup
{
    /// <summary>The icons for the device whose buttons count now.</summary>
    public string activeKey => ZyrelInput.IsKeyboard ? keyboardKey : controllerKey;
    public string controllerKey => ZyrelInput.ControllerType == ZyrelControllerType.JoyCon ? nsKey : xboxKey;
}
