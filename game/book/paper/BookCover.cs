using System.Collections;

namespace Zyrel;

/// <summary>The front cover. Its animator never plays by itself: the cover is held at any point between closed, 0, and open, 1.</summary>
public sealed class BookCover : Component
{
    public delegate void CoverCallback(BookCover cover, bool cullFront);

    /// <summary>Poses what else moves when the journal is opened: one leans over the desk.</summary>
    public Animator? surroundings;
    public float aniTimeScale = 1;

    private readonly RoutineStub turning = new();
    private CoverCallback? coverFlipMiddleCallback;
    private Animator animator;
    private float aniTimeNormalized;
    private bool isOpen;

    [Runtime] public bool IsAnimating { get; private set; }

    /// <summary>As long as it has not turned away, a picture of the first page would be one of the cover.</summary>
    public bool HidesPage => aniTimeNormalized < 0.5f;

    /// <summary>Changes when the cover begins to turn.</summary>
    public bool IsCoverOpen() => isOpen;

    /// <summary>Told whenever the cover stands upright on its way.</summary>
    public void SetCoverFlipMiddleCallback(CoverCallback? callback) => coverFlipMiddleCallback = callback;

    public void Open(bool skipAnimation, ZyrelVoidDelegate? onEnd = null) => Turn(true, skipAnimation, onEnd);
    public void Close(bool skipAnimation, ZyrelVoidDelegate? onEnd = null) => Turn(false, skipAnimation, onEnd);

    public void SkippedFlip(bool open)
    {
        turning.Stop(this);
        IsAnimating = false;
        PoseAt(open ? 1 : 0);
        NotifyFlipMiddle(open);
    }

    /// <summary>Turns from wherever the cover is now.</summary>
    public void AnimateFlip(bool open, ZyrelVoidDelegate? onEnd) => turning.Start(FlipRoutine(open, onEnd), this);

    public void ForceUpdateAnimation()
    {
        animator.Play(animator.State, aniTimeNormalized);
        surroundings?.Play(surroundings.State, aniTimeNormalized);
    }

    /// <summary>A clip of the cover may call these, too.</summary>
    [Callable] public void NotifyFlipMiddle(bool cullFront) => coverFlipMiddleCallback?.Invoke(this, cullFront);
    [Callable] public void NotifyFlipMiddleByAniTimeNormalized() => NotifyFlipMiddle(aniTimeNormalized >= 0.5f);

    protected override void OnCreate()
    {
        animator = Get<Animator>()!;
        animator.Speed = 0;
        surroundings?.Speed = 0;
    }

    protected override void OnStart() => ForceUpdateAnimation();

    private void Turn(bool open, bool skipAnimation, ZyrelVoidDelegate? onEnd)
    {
        isOpen = open;
        if (!skipAnimation && Object.ActiveInTree)
        {
            AnimateFlip(open, onEnd);
            return;
        }
        SkippedFlip(open);
        onEnd?.Invoke();
    }

    private IEnumerator FlipRoutine(bool open, ZyrelVoidDelegate? onEnd)
    {
        IsAnimating = true;
        ZyrelSoundManager.TriggerSound(open ? "cover_open" : "cover_close");
        var target = open ? 1 : 0;
        while (aniTimeNormalized != target && animator.Length > 0)
        {
            var before = aniTimeNormalized;
            var step = Clock.Delta * aniTimeScale / animator.Length;
            PoseAt(Math.Clamp(before + (open ? step : -step), 0, 1));
            if (before < 0.5f != aniTimeNormalized < 0.5f) NotifyFlipMiddleByAniTimeNormalized();
            if (aniTimeNormalized != target) yield return null;
        }
        PoseAt(target);
        IsAnimating = false;
        onEnd?.Invoke();
    }

    private void PoseAt(float time)
    {
        aniTimeNormalized = time;
        ForceUpdateAnimation();
    }
}
