namespace Zyrel;

/// <summary>The rack with a letter for every stage that has a quest.</summary>
public sealed partial class QuestCenterUI
{
    private readonly List<StoryGridRoleStamp> stages = [];
    private readonly List<ZyrelUITweener> stageButtonTweeners = [];
    private List<StageIDPair> candidateIdps = [];
    private ZyrelUITweener? selectedArrowTweener;

    public Template stageTemplate;
    public Rectangle stagesLayout;
    public Rectangle selectedArrow;

    public void OnClickStage(StageIDPair stage)
    {
        ZyrelSoundManager.TriggerSound("typewriter_select");
        SelectQuestStage(stage);
    }

    /// <summary>Goes on to the next quest that was begun, and after the last one to the first.</summary>
    public void SelectAdjacentStage(bool next)
    {
        ZyrelSoundManager.TriggerSound("typewriter_select");
        var (place, count, step) = (candidateIdps.IndexOf(stageIdp), candidateIdps.Count, next ? 1 : -1);
        for (var steps = 1; steps <= count; steps++)
        {
            var stage = candidateIdps[((place + steps * step) % count + count) % count];
            if (!stage.IsQuestStarted) continue;
            SelectQuestStage(stage);
            return;
        }
    }

    /// <summary>The quest being played, else one that is still open, else any that was begun.</summary>
    private void SelectFirstAvailableStage()
    {
        var begun = candidateIdps.FindAll(static stage => stage.IsQuestStarted);
        var first = begun.Find(IsPlayed);
        if (first.IsNull) first = begun.Find(static stage => !stage.IsQuestComplete);
        SelectQuestStage(first.IsNull ? begun.FirstOrDefault() : first);
    }

    private void InitQuestStages()
    {
        var all = from storyline in ZData.Config.storylines.storylines
                  from stage in storyline.stages
                  where stage.questChain.HasQuest
                  let shown = stage.IDPair.DisplayAlias
                  orderby shown.storylineID * 100 + shown.localStageID
                  select stage.IDPair;
        candidateIdps = [.. all];
        foreach (var stage in candidateIdps) stages.Add(MakeLetter(stage));
        doneLabel.Words = string.Format(L10N.Localize("$<UI-Quests-Done>", inScene: false), candidateIdps.Count(static stage => stage.IsQuestComplete), candidateIdps.Count);
        Layout.Rebuild(stagesLayout.Object);
        foreach (var letter in stages)
            stageButtonTweeners.Add(new(letter.rectTransform, this) { ApplyTweenScale = false });
    }

    private StoryGridRoleStamp MakeLetter(StageIDPair stage)
    {
        var (letter, isBegun) = (stageTemplate.Make<StoryGridRoleStamp>(stagesLayout.Object), stage.IsQuestStarted);
        letter.Object.Name = $"{stage}";
        letter.SetRoleIconByStage(stage);
        var looks = ZData.Config.locationConfig.GetStoryline(stage.DisplayAlias.storylineID);
        letter.stampImage!.Sprite = isBegun ? looks?.letter : looks?.closedLetter;
        letter.SetBright(isBegun);
        letter.SetMarkCurrent(IsPlayed(stage));
        letter.SetMarkFinished(stage.IsQuestComplete);
        letter.SetHoverDelegate(OnHoverStage);
        var button = letter.Object.Get<Button>()!;
        letter.Interactable = button.Interactable = isBegun;
        button.OnClick.Add(() => OnClickStage(stage));
        return letter;
    }

    private void SetStageButtonSelectedStyle(int index, bool selected)
    {
        if (index < 0) return;
        var curves = ZyrelAnimationCurves.Presets;
        stageButtonTweeners[index].AniCurve = selected ? curves.QuartEaseOut : curves.QuartEaseInOut;
        stageButtonTweeners[index].AnimateRT(selected ? 0.2f : 0.3f, 1, selected ? new(0, ZyrelUI.IsZoomed ? 37 : 21) : Vector2.Zero);
    }

    private void AnimateSelectedArrow(int index)
    {
        selectedArrowTweener ??= new(selectedArrow, this) { ApplyTweenScale = false, AniCurve = ZyrelAnimationCurves.Presets.QuartEaseOut };
        selectedArrowTweener.AnimateRT(0.15f, 1, new(PlaceOf(index), 0));
    }

    /// <summary>Where a letter stands in the rack, from its middle.</summary>
    private float PlaceOf(int index) => stageButtonTweeners[index].InitAnchoredPosition.X;
}
