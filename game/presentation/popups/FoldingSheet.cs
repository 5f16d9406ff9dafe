using System.Collections;

namespace Zyrel;

/// <summary>A sheet that unfolds from a strip while it grows dark behind it.</summary>
public sealed class FoldingSheet(CanvasGroup shade, float darkness, CanvasGroup sheet, Component host)
{
    private const float FadeTime = 0.1f;

    private readonly ZyrelCanvasGroupTweener shadeTweener = new(shade, host);
    private readonly ZyrelCanvasGroupTweener sheetTweener = new(sheet, host);
    private readonly Rectangle paper = sheet.Object.Rect!;
    private readonly Vector2 openSize = sheet.Object.Rect!.Size;

    /// <summary>Ends when the sheet lies open, or is gone.</summary>
    /// <param name="staysDark">What comes instead of the sheet is as dark: no light shall flash up between the two.</param>
    public IEnumerator Fold(bool isOpening, bool staysDark = false)
    {
        ZyrelSoundManager.TriggerSound(isOpening ? "paper_cut1" : "paper_cut2");
        shadeTweener.AnimateAlphaFadeTo(ZyrelCommonPopupTweener.PopTime, isOpening || staysDark ? darkness : 0);
        // The last of it folds up too fast to be seen, and would be gone at once.
        sheetTweener.AnimateAlphaFade(isOpening ? FadeTime : ZyrelCommonPopupTweener.PopTime, fadeIn: isOpening);
        yield return ZyrelCommonPopupTweener.UnfoldRoutine(paper, openSize, isOpening);
    }
}
