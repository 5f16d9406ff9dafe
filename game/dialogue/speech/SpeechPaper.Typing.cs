using System.Collections;

namespace Zyrel;

public abstract partial class SpeechPaper
{
    private const float IndicatorBlinkInterval = 0.5f;

    /// <summary>What is heard while the letters come.</summary>
    public string textSoundEventName = "text";

    /// <summary>Tells that all has been said.</summary>
    public Image? endIndicator;

    private UITextTypewriterEffect typewriterFx;
    private bool showsAll;
    private Routine? typing;
    private Routine? blinking;
    private int lettersToNextTick;
    private double typedAt = -1;

    /// <summary>Letters a second.</summary>
    [Runtime] public int typewriterSpeed { get; set; }

    protected TypewriterHelper typewriterHelper { get; } = new();

    /// <summary>Whether there is anything to read in its line.</summary>
    public bool HasWords => typewriterHelper.TextLength > 0;

    public bool IsTypewriterInProgress() => typing is { IsRunning: true };

    /// <summary>The last letter came a moment ago, by itself.</summary>
    public bool HasJustBeenTyped => Clock.RealTime - typedAt < Speech.LateForLetters;

    /// <summary>Lays out a whole text, none of which can be seen yet.</summary>
    protected void ShowText(string rawText)
    {
        StopTyping();
        typewriterSpeed = L10N.typewriterSpeed;
        (showsAll, typedAt) = (false, -1);
        typewriterHelper.InitText(rawText, speechText.IsRich);
        speechText.Words = rawText;
        typewriterFx.HideAll();
        FitText();
    }

    protected void StartTyping(IEnumerator story) => typing = Start(story);

    protected void StopTyping()
    {
        Stop(typing);
        MoveMouth(false);
    }

    /// <summary>Types up to a place of the raw text; nothing is allocated for a letter. After a pause, the first letter is heard again.</summary>
    protected IEnumerator Reveal(int end)
    {
        MoveMouth(true);
        lettersToNextTick = 0;
        // Without a speed they all come at once.
        for (var due = typewriterSpeed > 0 ? 1f : end; ; due += Clock.Delta * typewriterSpeed)
        {
            for (; due >= 1 && typewriterHelper.ShownRawCount < end; due--)
            {
                typewriterHelper.StepTextCount();
                lettersToNextTick--;
            }
            if (!showsAll) typewriterFx.TypewriterProgress = typewriterHelper.Progress;
            if (!showsAll && lettersToNextTick <= 0) Tick();
            // Tags without a letter between them have no end to be typed to.
            if (typewriterHelper.ShownRawCount >= end || typewriterHelper.TextLength == 0) break;
            yield return null;
        }
        typedAt = Clock.RealTime;
        MoveMouth(false);
    }

    /// <summary>Shows the letters that are still to come, whatever goes on typing.</summary>
    protected void ShowAllLetters()
    {
        showsAll = true;
        typewriterFx.ShowAll();
    }

    /// <summary>Whoever completes a line by a press waits for nothing afterwards.</summary>
    protected void ShowAllText()
    {
        StopTyping();
        ShowAllLetters();
        typedAt = -1;
    }

    protected void Tick()
    {
        lettersToNextTick = Math.Max(1, L10N.typewriterSoundModulus);
        if (!IsSilent)
            ZyrelSoundManager.TriggerSound(textSoundEventName, followObject?.Transform, followSoundActor, typewriterPitch, 1, ZyrelSoundActorVirtualSourceType.Text);
    }

    protected virtual bool IsSilent => isAutoplay;
    protected virtual float EndIndicatorDelay => 0.5f;

    protected void StartIndicator()
    {
        StopIndicator();
        if (endIndicator is not null && !isAutoplay) blinking = Start(Blink());
    }

    public void StopIndicator()
    {
        Stop(blinking);
        if (endIndicator is not null) endIndicator.Enabled = false;
    }

    private IEnumerator Blink()
    {
        yield return RoutineYields.WaitForSeconds(EndIndicatorDelay);
        for (endIndicator!.Enabled = true; ; endIndicator.Enabled = !endIndicator.Enabled)
            yield return RoutineYields.WaitForSeconds(IndicatorBlinkInterval);
    }

    private void MoveMouth(bool isOpen)
    {
        if (followFigure.Alive() is not { } figure || !figure.Art.Clips.ContainsKey("talk")) return;
        if (isOpen) figure.Puppet.Play("talk");
        else figure.Puppet.Stop("talk");
    }
}
