namespace Zyrel;

public sealed partial class StageUI
{
    private const float DimTime = 1.5f;

    private readonly RoutineStub dimming = new();
    private float light = 1;

    /// <summary>Lets the papers at the edges sink with the light of the scene, so that none of them outshines a lamp. 1 is full light.</summary>
    [Callable]
    public void Dim(float newLight)
    {
        var before = light;
        var papers = Object.GetAllBelow<YieldsToScreens>(withInactive: true).Select(static paper => paper.Get<CanvasGroup>()!).ToList();
        dimming.Start(ZyrelTweenHelper.Tween(DimTime, ZyrelAnimationCurves.EaseInOut, part =>
        {
            light = float.Lerp(before, newLight, part);
            foreach (var paper in papers) paper.Light = light;
        }), this);
    }
}
