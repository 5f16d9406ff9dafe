using System.Collections;

namespace Zyrel;

/// <summary>The slip on which a pencil writes while a thing is held down, and what came of it.</summary>
public sealed class RewriteStatusBox : Component
{
    public enum Status { Default, Success, Failed, Unable }

    private const float ShakeTime = 4;

    /// <summary>It trembles on its own time, not on that of the screen.</summary>
    private const float ShakeStep = 1 / 30f;
    private const float WidestAngle = 6;

    private readonly RoutineStub aniRewritingRoutine = new();
    private readonly RoutineStub aniRewriteEnd = new();
    private float? progressInitWidth;

    /// <summary>In the order of <see cref="Status"/>.</summary>
    public Look[] looks = [];
    public Text infoText;

    /// <summary>Said when there was room, but nobody is helped by it.</summary>
    public string textOfJokes = "";

    /// <summary>Said when nothing follows until the player has let the hour go on.</summary>
    public string textOfWaiting = "";

    /// <summary>Said when something fits in, but not for the quest that was chosen.</summary>
    public string textOfOtherWishes = "";

    /// <summary>Said when it will fit in, once something else has happened.</summary>
    public string textOfPatience = "";

    /// <summary>The line that is written, with the pencil.</summary>
    public Rectangle progressBar;

    /// <summary>Cuts the line off where the pencil is.</summary>
    public Rectangle progress;
    public Rectangle pencil;

    private Rectangle Rect => Object.Rect!;

    public void Initialize() => SetStatus(Status.Default);

    public void SetStatus(Status status)
    {
        var look = looks[(int)status];
        foreach (var mark in looks.SelectMany(static other => other.marks)) mark.Enabled = look.marks.Contains(mark);
        progressBar.Object.Active = status == Status.Default;
        infoText.Words = L10N.Localize(look.text, inScene: false);
        SetProgress(0);
    }

    public void SetProgress(float factor)
    {
        var width = (progressInitWidth ??= progress.Size.X) * Math.Clamp(factor, 0, 1);
        progress.Size = progress.Size with { X = width };
        pencil.Anchored = pencil.Anchored with { X = progress.Anchored.X + width };
    }

    public void AnimateRewriteStart()
    {
        SetStatus(Status.Default);
        aniRewriteEnd.Stop(this);
        aniRewritingRoutine.Start(Ani_RewritingRotate(), this);
    }

    public void AnimateRewriteCancel()
    {
        aniRewritingRoutine.Stop(this);
        SetLook(1, 0);
    }

    /// <param name="isForOthers">There would be room for what somebody else needs.</param>
    /// <param name="isTooEarly">There will be room.</param>
    public void AnimateRewriteEnd(bool success, HotspotRewriteTargetInfo? target = null, bool isForOthers = false, bool isTooEarly = false)
    {
        SetStatus(success ? Status.Success : Status.Failed);
        // A minigame opens by itself.
        if (success && target is { IsMinigame: false }) infoText.Words = L10N.Localize(target.IsTrivial ? textOfJokes : textOfWaiting, inScene: false);
        if (!success && (isTooEarly || isForOthers)) infoText.Words = L10N.Localize(isTooEarly ? textOfPatience : textOfOtherWishes, inScene: false);
        AnimateRewriteCancel();
        aniRewriteEnd.Start(Ani_RewriteEnd(), this);
    }

    public void AnimateRewriteUnable()
    {
        SetStatus(Status.Unable);
        AnimateRewriteCancel();
    }

    private void SetLook(float scale, float angle) => (Rect.LocalScale, Rect.Angle) = (new(scale, scale, 1), angle);

    private IEnumerator Ani_RewritingRotate()
    {
        var (angle, sinceShake) = (0f, ShakeStep);
        for (var time = 0f; time < ShakeTime; time += Clock.Delta, sinceShake += Clock.Delta)
        {
            var part = time / ShakeTime;
            if (sinceShake >= ShakeStep) (angle, sinceShake) = (Chance.Between(-WidestAngle, WidestAngle) * part, 0);
            SetLook(float.Lerp(1, 0.9f, part), angle);
            yield return null;
        }
        SetLook(0.9f, 0);
    }

    /// <summary>Bounces like something that has just been stamped.</summary>
    private IEnumerator Ani_RewriteEnd()
    {
        var from = 1.1f;
        foreach (var (scale, seconds) in ((float, float)[])[(1.2f, 0.1f), (0.92f, 0.2f), (1.04f, 0.2f), (0.98f, 0.2f), (1, 0.2f)])
        {
            var begin = from;
            yield return ZyrelTweenHelper.Tween(seconds, ZyrelAnimationCurves.Presets.QuartEaseInOut, part => SetLook(float.Lerp(begin, scale, part), 0));
            from = scale;
        }
    }

    /// <summary>What is said, and the pictures that go with it.</summary>
    public sealed class Look
    {
        public string text = "";
        public Image[] marks = [];
    }
}
