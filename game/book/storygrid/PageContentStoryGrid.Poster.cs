using System.Collections;

namespace Zyrel;

public sealed partial class PageContentStoryGrid
{
    /// <remarks>How new pieces come to the poster, and how it lets the last stages appear.</remarks>
    public sealed partial class FinalChapterInfo
    {
        private const float ZoomTime = 0.4f;
        private const float GlowTime = 0.3f;
        private const float LastGlowTime = 0.5f;

        private List<ZyrelImageTweener>? posterTweeners;

        public void AnimateUnlock(ZyrelVoidDelegate? onEnd)
        {
            if (HasNewPieces) runner.Start(ShowNewPieces(onEnd));
            else onEnd?.Invoke();
        }

        private IEnumerator ShowNewPieces(ZyrelVoidDelegate? onEnd)
        {
            for (var i = PrevCompleteCount; i < CurrentCompleteCount && i < TargetCompleteCount; i++) yield return ShowPiece(i);
            RecordCheckedCompleteStorylineCount();
            if (IsWhole) yield return ShowStamps();
            onEnd?.Invoke();
        }

        /// <summary>After the last piece the journal stays near, and the piece goes on glowing.</summary>
        private IEnumerator ShowPiece(int index)
        {
            var isLast = index == TargetCompleteCount - 1;
            ZoomOnPiece(posterPieces[index].Rect, isLast);
            yield return RoutineYields.WaitForSeconds(0.3f);
            DropPiece(index);
            yield return RoutineYields.WaitForSeconds(isLast ? 0.3f : 0.5f);
            Glow(index, GlowTime, fadeIn: true);
            ZyrelSoundManager.TriggerSound("eventlink_fadeout");
            yield return RoutineYields.WaitForSeconds(isLast ? 0.3f : 1);
            if (isLast) yield break;
            Glow(index, GlowTime, fadeIn: false);
            yield return RoutineYields.WaitForSeconds(0.2f);
            ResetZoom();
            yield return RoutineYields.WaitForSeconds(ZoomTime);
        }

        /// <summary>The whole poster shines, and one stage after another steps out of it.</summary>
        private IEnumerator ShowStamps()
        {
            for (var i = 0; i < TargetCompleteCount - 1; i++) Glow(i, LastGlowTime, fadeIn: true);
            ZyrelSoundManager.TriggerSound("eventlink_fadein");
            yield return RoutineYields.WaitForSeconds(1);
            foreach (var stamp in stamps)
            {
                var isShown = false;
                stamp.Object.Active = true;
                stamp.AnimateReveal(() => isShown = true);
                ZyrelSoundManager.TriggerSound("event_fadein");
                while (!isShown) yield return null;
            }
            yield return RoutineYields.WaitForSeconds(0.8f);
            for (var i = 0; i < TargetCompleteCount; i++) Glow(i, LastGlowTime, fadeIn: false);
            ResetZoom();
            yield return RoutineYields.WaitForSeconds(0.5f);
            gaps.Active = false;
            foreach (var stamp in stamps) stamp.RefreshUI();
        }

        /// <summary>It falls onto the page from above.</summary>
        private void DropPiece(int index)
        {
            posterTweeners ??= posterPieces.ConvertAll(piece => new ZyrelImageTweener(piece, runner) { AniCurve = ZyrelAnimationCurves.Presets.QuartEaseOut });
            var (piece, tweener) = (posterPieces[index], posterTweeners[index]);
            piece.Object.Active = true;
            tweener.SetRT(3, piece.Rect.Anchored * 0.18f, offsetFromInitAp: false);
            tweener.AnimateRestoreRT(0.5f);
            tweener.AnimateAlphaFade(0.2f, fadeIn: true);
            ZyrelSoundManager.TriggerSound("paper_unroll");
        }

        private void Glow(int index, float time, bool fadeIn)
        {
            var glow = posterGlows[index];
            glow.Object.Active = true;
            runner.Start(ZyrelTweenHelper.DelegateTweenRoutine(time, part => ZyrelTweenHelper.SetImageAlpha(glow, fadeIn ? part : 1 - part)));
        }

        private static void ZoomOnPiece(Rectangle piece, bool isLast)
        {
            var place = piece.Anchored + (piece.Object.Parent?.Rect?.Anchored ?? Vector2.Zero);
            UINavigator.GetBookBaseRootPanel()?.AnimateZoom(ZoomTime, place * (isLast ? 0.36f : 0.18f), isLast ? 1.2f : 1.1f);
        }

        private static void ResetZoom() => UINavigator.GetBookBaseRootPanel()?.AnimateZoom(ZoomTime, Vector2.Zero, 1);
    }
}
