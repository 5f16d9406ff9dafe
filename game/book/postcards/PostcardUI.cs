namespace Zyrel;

/// <summary>One postcard of a stack: a picture, and a page of what is written on it.</summary>
public sealed class PostcardUI : Component
{
    private readonly RoutineStub aniAlpha = new();
    private readonly RoutineStub aniBrightness = new();
    private MemorieInfo? shown;

    public Image board;
    public Image imgPic;
    public Text infoText;

    /// <summary>Keeps the pictures for the whole stack.</summary>
    [Runtime] public AssetReceipt RefAddrs { get; set; }

    private CanvasGroup canvasGroup => Object.GetOrAdd<CanvasGroup>();

    public void SetMemorie(MemorieInfo info, int index)
    {
        infoText.Words = info.GetPageInfo(index);
        if (shown == info) return;
        shown = info;
        // Another card may have been put here before the picture arrives.
        RefAddrs.LoadSpriteInfo(info.infoPic, picture =>
        {
            if (shown == info) SetPicture(picture);
        }, asyncLoad: true);
    }

    public void SetPicture(Sprite? picture)
    {
        imgPic.Sprite = picture;
        imgPic.Enabled = picture is not null;
    }

    public void SetAlpha(float alpha) => canvasGroup.Alpha = alpha;

    public void FadeIn(float duration) =>
        aniAlpha.Start(ZyrelTweenHelper.DelegateTweenRoutine(duration, SetAlpha), this);

    public void SetBrightness(float brightness)
    {
        ZyrelTweenHelper.SetImageBrightness(board, brightness);
        ZyrelTweenHelper.SetImageBrightness(imgPic, brightness);
    }

    public void AnimateBrightness(float duration, float brightTo)
    {
        var from = board.Color.ToHsv().Value;
        aniBrightness.Start(ZyrelTweenHelper.DelegateTweenRoutine(duration, part => SetBrightness(float.Lerp(from, brightTo, part))), this);
    }
}
