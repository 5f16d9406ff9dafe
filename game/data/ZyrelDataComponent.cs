namespace Zyrel;

/// <summary>Shows the game's data to whoever looks at the objects of a scene.</summary>
public sealed class ZyrelDataComponent : Component
{
    [Runtime] public ZyrelData zyrelConfigData;
    [Runtime] public ZyrelSaveData zyrelSaveData;
    [Runtime] public ZyrelRuntimeData zyrelRuntimeData;

    public void RefreshInstanceDataReference() => (zyrelConfigData, zyrelSaveData, zyrelRuntimeData) = (ZData.Config, ZData.Save, ZData.Runtime);

    protected override void OnCreate() => RefreshInstanceDataReference();
}
