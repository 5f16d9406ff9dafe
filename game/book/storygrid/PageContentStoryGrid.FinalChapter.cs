namespace Zyrel;

public sealed partial class PageContentStoryGrid
{
    /// <summary>The last chapter: its stages, whichever storylines they belong to, and a poster that gains a piece with each storyline that is complete. The stages wait until it is whole.</summary>
    public sealed partial class FinalChapterInfo
    {
        public List<StageIDPair> designatedStages = [];

        /// <summary>One for each stage, in their order.</summary>
        public List<StoryGridStamp> stamps = [];

        /// <summary>Keeps their places until they come.</summary>
        public SceneObject gaps;

        /// <summary>One for each storyline, in their order. Each has its glow.</summary>
        public List<Image> posterPieces = [];
        public List<Image> posterGlows = [];

        /// <summary>Says how to complete the poster, and then something else.</summary>
        public Text? line;
        public string lineWhenWhole = "";

        private Component runner;

        /// <summary>How many storylines are complete, and how many of them the player has seen on the poster.</summary>
        [Runtime] public int PrevCompleteCount { get; private set; }
        [Runtime] public int CurrentCompleteCount { get; private set; }

        private int TargetCompleteCount => posterPieces.Count;
        public bool HasNewPieces => PrevCompleteCount < CurrentCompleteCount;
        private bool IsWhole => PrevCompleteCount >= TargetCompleteCount;

        public void Init(Component runner)
        {
            var save = ZData.Save.storylinesSave;
            this.runner = runner;
            (PrevCompleteCount, CurrentCompleteCount) = (save.GetCheckedCompleteStorylineCount(), save.GetCurrentCompletedStorylineCount());
            Log.Info($"Storylines: {PrevCompleteCount}/{CurrentCompleteCount}/{TargetCompleteCount}");
            SortPieces(save);
            for (var i = 0; i < TargetCompleteCount; i++) SetPieceVisible(i, i < PrevCompleteCount, glow: false);
            ShowLine();
        }

        /// <summary>Lets them come in the order of the player, so that the newest is that of the hour just played.</summary>
        private void SortPieces(StageStorylinesSaveData save)
        {
            var played = UINavigator.GetPageLoaderInstance()?.lastPlayed.storylineID;
            List<int> order = [.. Enumerable.Range(0, TargetCompleteCount).OrderBy(i => !save.IsStorylineComplete(i + 1)).ThenBy(i => i + 1 == played)];
            (posterPieces, posterGlows) = (order.ConvertAll(i => posterPieces[i]), order.ConvertAll(i => posterGlows[i]));
        }

        public void LoadStamps()
        {
            gaps.Active = !IsWhole;
            for (var i = 0; i < designatedStages.Count && i < stamps.Count; i++)
            {
                stamps[i].SetStageIDPair(designatedStages[i]);
                stamps[i].Object.Active = IsWhole;
            }
        }

        public void SetPieceVisible(int index, bool visible, bool glow) =>
            (posterPieces[index].Object.Active, posterGlows[index].Object.Active) = (visible, glow);

        /// <summary>What was shown once is not shown again.</summary>
        public void RecordCheckedCompleteStorylineCount()
        {
            ZData.Save.storylinesSave.RecordCheckedCompleteStorylineCount();
            PrevCompleteCount = CurrentCompleteCount;
            ShowLine();
        }

        private void ShowLine()
        {
            if (IsWhole) line?.Words = lineWhenWhole;
        }
    }
}
