namespace Zyrel;

public sealed partial class ZyrelCrewBBSUI
{
    /// <summary>The notices behind their window. A notice and all its answers are one segment.</summary>
    public sealed class View
    {
        /// <summary>Seconds from one end to the other.</summary>
        private const float ScrollTime = 0.5f;
        private const float ScrollSpeed = 1000;

        private readonly RoutineStub scrollStub = new();
        private int? headingFor;

        /// <summary>Where each segment ends, in canvas units from the top.</summary>
        private readonly List<float> segmentEnds = [];

        public ScrollView scroll;
        public SceneObject layout;
        public Template templatePost;
        public Template templateReply;
        public Template templateSpace;

        private float TotalHeight => segmentEnds.Count > 0 ? segmentEnds[^1] : 0;
        private float WindowHeight => scroll.Object.Rect!.Height;
        private float ScrollableHeight => TotalHeight > WindowHeight ? TotalHeight - WindowHeight : WindowHeight;

        public void AddPost(ZyrelCrewBBSRole role, string text) => templatePost.Make<ZyrelCrewBBSPost>(layout).Write(role, text);

        public void AddReply(ZyrelCrewBBSRole from, ZyrelCrewBBSRole? to, string text) =>
            templateReply.Make<ZyrelCrewBBSPost>(layout).Write(from, text, to);

        /// <summary>Ends a segment.</summary>
        public void AddSpace() => templateSpace.Make(layout);

        public void RefreshSegmentHeights()
        {
            Layout.Rebuild(scroll.Object);
            segmentEnds.Clear();
            var end = 0f;
            foreach (var sheet in layout.Children)
            {
                end += sheet.Rect!.Height;
                if (sheet.Get<ZyrelCrewBBSPost>() is null) segmentEnds.Add(end);
            }
        }

        /// <summary>The next one counts from where the last jump leads, also before it is there.</summary>
        public void ScrollToAdjacentPost(bool next) => ScrollToPostIndex((headingFor ?? GetCurrentScrollPostIndex()) + (next ? 1 : -1));

        /// <summary>The further down the window, the further down in it lies what is being read.</summary>
        public int GetCurrentScrollPostIndex() => IndexAt((1 - scroll.Position) * TotalHeight);

        /// <summary>Glides there. Beyond the last one there is only the last one.</summary>
        public void ScrollToPostIndex(int index)
        {
            index = Math.Max(0, Math.Min(index, segmentEnds.Count - 1));
            headingFor = index;
            var (from, to) = (scroll.Position, 1 - Math.Clamp(FindWayTo(index) / ScrollableHeight, 0, 1));
            scrollStub.Start(ZyrelTweenHelper.Tween(Math.Abs(to - from) * ScrollTime, ZyrelAnimationCurves.EaseInOut,
                part => scroll.Position = float.Lerp(from, to, part), () => headingFor = null), scroll);
        }

        public void ScrollInDirection(Vector2 direction)
        {
            if (direction.Y == 0) return;
            scrollStub.Stop(scroll);
            headingFor = null;
            scroll.Position = Math.Clamp(scroll.Position + direction.Y * ScrollSpeed / ScrollableHeight, 0, 1);
        }

        private int IndexAt(float height) => Math.Max(0, segmentEnds.FindIndex(end => height <= end) is var index and >= 0 ? index : segmentEnds.Count - 1);

        /// <summary>How far to scroll until a segment is the one in view: its top at the top, its end at the end, or else somewhere between.</summary>
        private float FindWayTo(int index)
        {
            if (index < 1) return 0;
            var (top, bottom) = (segmentEnds[index - 1] + 1, segmentEnds[index] - WindowHeight);
            if (IsInView(top)) return top;
            return IsInView(bottom) ? bottom : segmentEnds[index - 1] / TotalHeight * ScrollableHeight + 1;

            bool IsInView(float way) => IndexAt(way / ScrollableHeight * TotalHeight) == index;
        }
    }
}
