using System.Collections;

namespace Zyrel;

/// <summary>A strip of typed words.</summary>
public sealed class ZyrelDraftStepBubble : Component
{
    private const float LetterTime = 0.03f;
    private const float BobTime = 1.5f;
    private const float BobHeight = 6;

    private readonly RoutineStub popping = new();
    private ZyrelUIFloatingTweener? bobbing;
    private Routine? typewriterRoutine;

    public Text infoText;
    public TextPaper paper;
    public UITextTypewriterEffect infoTypewriter;

    /// <summary>Bobs at the end of the last strip: there is more to come.</summary>
    public Image endIndicator;

    /// <summary>Heard besides the typewriter when it comes.</summary>
    public string chime = "";

    public Rectangle rectTransform => Object.Rect!;
    public bool IsTypewriterEnd => typewriterRoutine is not { IsRunning: true };

    public void SetText(string text)
    {
        infoText.Words = text;
        // A strip without words is as long as it was drawn.
        if (text != "") paper.Fit();
    }

    public void SetEndIndicator(bool isLast)
    {
        if (endIndicator.Enabled == isLast) return;
        endIndicator.Enabled = isLast;
        bobbing ??= new(endIndicator.Rect, this)
        {
            Direction = ZyrelUIFloatingTweener.FloatingDirection.Y, FloatingFreq = 2 * MathF.PI / BobTime,
            FloatingBaseOffsetOnDirection = BobHeight / 2, FloatingOffsetRangeOnDirection = BobHeight / 2,
        };
        if (isLast) bobbing.AnimateFloating(0);
        else bobbing.StopFloating(0);
    }

    /// <summary>Pops up and types itself.</summary>
    public void AnimatePopup()
    {
        ZyrelSoundManager.TriggerSound("typewriter_select");
        if (chime != "") ZyrelSoundManager.TriggerSound(chime);
        popping.Start(ZyrelCommonPopupTweener.TweenPopupRoutine(rectTransform, isPopup: true, null), this);
        Stop(typewriterRoutine);
        typewriterRoutine = Start(AniTypewriter());
    }

    public void EndTypewriter()
    {
        Stop(typewriterRoutine);
        infoTypewriter.ShowAll();
    }

    private IEnumerator AniTypewriter()
    {
        infoTypewriter.HideAll();
        var (length, time) = (infoText.Shown.Length, 0f);
        for (var i = 0; i < length; i++)
        {
            // A slow frame has time for several letters.
            for (time -= LetterTime; time < 0; time += Clock.Delta) yield return null;
            infoTypewriter.TypewriterProgress = (float)i / length;
            if (i % 2 == 0) ZyrelSoundManager.TriggerSound("typewriter_type");
        }
        // The last letter takes as long as all others.
        yield return RoutineYields.WaitForSeconds(LetterTime);
        infoTypewriter.ShowAll();
    }
}
