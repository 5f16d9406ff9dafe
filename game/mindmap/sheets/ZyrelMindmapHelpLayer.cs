namespace Zyrel;

/// <summary>Shows the rule in pictures, one after another.</summary>
public sealed class ZyrelMindmapHelpLayer : Component
{
    private const float FadeTime = 0.2f;

    private Layer layer;
    private CanvasGroup canvasGroup;
    private int currentIndex;

    public Rectangle imageParent;

    [Callable]
    public void OnClickNext()
    {
        if (!canvasGroup.Interactable) return;
        if (currentIndex + 1 < imageParent.Object.Children.Count) ShowImage(currentIndex + 1);
        else Close();
    }

    [Callable]
    public void Close()
    {
        canvasGroup.Interactable = false;
        Start(ZyrelTweenHelper.DelegateTweenRoutine(FadeTime, time => canvasGroup.Alpha = 1 - time, Object.Destroy));
    }

    protected override void OnStart()
    {
        (layer, canvasGroup) = (Get<Layer>()!, Get<CanvasGroup>()!);
        ShowImage(0);
        canvasGroup.Interactable = false;
        Start(ZyrelTweenHelper.DelegateTweenRoutine(FadeTime, time => canvasGroup.Alpha = time, () => canvasGroup.Interactable = true));
    }

    protected override void OnUpdate()
    {
        if (layer.Takes(ZyrelInput.confirm)) OnClickNext();
    }

    private void ShowImage(int index)
    {
        ZyrelSoundManager.TriggerSound("page_flip");
        currentIndex = index;
        for (var i = 0; i < imageParent.Object.Children.Count; i++) imageParent.Object.Children[i].Active = i == index;
    }
}
