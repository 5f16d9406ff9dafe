namespace Zyrel;

public sealed partial class PageContentStoryTimeline
{
    /// <summary>Everybody at one place of the map: two side by side, more of them in two rows.</summary>
    public sealed class TimemarkGroup
    {
        private const int MinWrapCount = 2;
        private const int LayoutRow = 2;
        private const float Border = 12;

        private readonly Dictionary<string, StoryTimemarkStamp> stampsByRole = [];
        private readonly Dictionary<string, StoryTimemarkIndicator> indicatorsByRole = [];
        private readonly List<string> roleKeySortList = [];

        /// <summary>Whoever comes again moves to the end.</summary>
        public void AddStamp(string roleKey, StoryTimemarkStamp stamp)
        {
            stampsByRole[roleKey] = stamp;
            roleKeySortList.Remove(roleKey);
            roleKeySortList.Add(roleKey);
        }

        public void AddIndicator(string roleKey, StoryTimemarkIndicator indicator) => indicatorsByRole[roleKey] = indicator;
        public StoryTimemarkStamp? GetStamp(string roleKey) => stampsByRole.GetValueOrDefault(roleKey);
        public StoryTimemarkIndicator? GetIndicator(string roleKey) => indicatorsByRole.GetValueOrDefault(roleKey);

        public void RefreshLayout()
        {
            var count = roleKeySortList.Count;
            var rows = count > MinWrapCount ? LayoutRow : 1;
            var columns = (count + rows - 1) / rows;
            for (var i = 0; i < count; i++)
            {
                var (stamp, indicator) = (stampsByRole[roleKeySortList[i]], indicatorsByRole[roleKeySortList[i]]);
                var (row, column) = (i / columns, i % columns);
                var rowLength = Math.Min(columns, count - row * columns);
                var cell = stamp.rectTransform.Size + new Vector2(Border);
                stamp.rectTransform.Anchored = indicator.rectTransform.Anchored =
                    new Vector2(column - (rowLength - 1) / 2f, (rows - 1) / 2f - row) * cell;
                indicator.SetPageIndicatorCount(stamp.GetRefIDCount() > 1 ? stamp.GetRefIDCount() : 0);
                indicator.SetPageIndicatorIndex(0);
                indicator.Object.MoveToFront();
            }
        }

        public void Clear()
        {
            ClearLinks();
            stampsByRole.Clear();
            indicatorsByRole.Clear();
            roleKeySortList.Clear();
        }

        /// <summary>Shows on whom a click turns to the next thing to tell; on nobody when null.</summary>
        public void SetSwitchMark(string? roleKey)
        {
            foreach (var (key, indicator) in indicatorsByRole) indicator.SetSwitchMark(key == roleKey);
        }

        public void SetPageIndex(string roleKey, int index) => GetIndicator(roleKey)?.SetPageIndicatorIndex(index);

        /// <summary>Points from all others who were there to the one whose story is told.</summary>
        public void SetLinks(string roleCenter, IEnumerable<string>? roleKeys)
        {
            if (roleKeys is null) ClearLinks();
            else foreach (var key in roleKeys) SetLink(roleCenter, key);
        }

        public void SetLink(string roleCenter, string roleLinked)
        {
            var center = GetIndicator(roleCenter);
            center?.SetLinkArrow(null);
            if (roleLinked != roleCenter) GetIndicator(roleLinked)?.SetLinkArrow(center);
        }

        public void ClearLinks()
        {
            foreach (var indicator in indicatorsByRole.Values) indicator.SetLinkArrow(null);
        }
    }
}
