using System.Collections;

namespace Zyrel;

/// <summary>Brings the parts of a board into the picture from its sides, the small ones last, and takes them away again.</summary>
public sealed class BoardEntrance : Component
{
    private const float Time = 0.2f;

    private readonly RoutineStub moving = new();
    private List<(ZyrelCanvasGroupTweener Tweener, Vector2 Away)>? movers;

    /// <summary>With what lies behind the parts.</summary>
    private ZyrelCanvasGroupTweener? whole;

    public CanvasGroup board;

    /// <summary>In the order in which they come.</summary>
    public List<Part> parts = [];

    public sealed class Part
    {
        public Rectangle part;

        /// <summary>Where it comes from, seen from where it belongs.</summary>
        public Vector2 away;
    }

    /// <summary>Nobody can use the board until it is whole.</summary>
    public void Animate(bool isComing, ZyrelVoidDelegate? onEnd)
    {
        ZyrelSoundManager.TriggerSound(isComing ? "envelope_open" : "envelope_close");
        board.Interactable = false;
        moving.Start(Move(isComing, () =>
        {
            board.Interactable = isComing;
            onEnd?.Invoke();
        }), this);
    }

    private IEnumerator Move(bool isComing, ZyrelVoidDelegate onEnd)
    {
        movers ??= parts.ConvertAll(part => (new ZyrelCanvasGroupTweener(part.part, this), part.away));
        whole ??= new(board, this);
        if (isComing)
        {
            movers.ForEach(static mover => mover.Tweener.SetAlpha(0));
            whole.AnimateAlphaFade(Time, fadeIn: true);
        }
        for (var i = 0; i < movers.Count; i++)
        {
            if (i == (isComing ? movers.Count : movers.Count + 1) / 2) yield return RoutineYields.WaitForSeconds(0.1f);
            var (tweener, away) = movers[isComing ? i : movers.Count - 1 - i];
            tweener.AnimateAlphaFade(Time, isComing);
            if (isComing) tweener.ComeFrom(away, Time);
            else tweener.Leave(away, Time);
        }
        if (!isComing) whole.AnimateAlphaFade(Time, fadeIn: false);
        yield return RoutineYields.WaitForSeconds(Time);
        onEnd();
    }
}
