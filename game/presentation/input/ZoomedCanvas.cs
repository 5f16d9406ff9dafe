namespace Zyrel;

/// <summary>Lets the canvas beside it be drawn larger for players who like it so.</summary>
public sealed class ZoomedCanvas : Component
{
    protected override void OnCreate() => ZyrelUI.RegisterCanvasScaler(Get<Canvas>()!);
}
