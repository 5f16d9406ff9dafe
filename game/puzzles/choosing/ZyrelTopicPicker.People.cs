namespace Zyrel;

/// <summary>The flags at the edge of the sheet, one for each person that the player knows.</summary>
public sealed partial class ZyrelTopicPicker
{
    private const float FlagInterval = 130;

    private readonly List<(StoryGridRoleStamp Flag, PageIndicator Dots, ZyrelUITweener Slider)> flags = [];
    private int storylineID;

    /// <summary>Its children are the flags, in the order in which people are shown.</summary>
    public Rectangle rolePanel;

    /// <summary>How far the flag of the chosen person is pulled out.</summary>
    public float flagLength = 40;

    private List<int> UnlockedStorylines => [.. flags.Select(static entry => entry.Flag.StorylineID).Where(ZData.Save.storylinesSave.IsStorylineUnlocked)];

    /// <summary>The one chosen before, else who has something new, else who has anything to think about.</summary>
    private int Storyline
    {
        get
        {
            var known = UnlockedStorylines;
            if (known.Contains(storylineID)) return storylineID;
            return known.Find(HasNews) is > 0 and var news ? news : known.Find(id => kind.TopicsOf(id).Any()) is > 0 and var any ? any : known.FirstOrDefault();
        }
    }

    private void MakeFlags()
    {
        foreach (var child in rolePanel.Object.Children)
        {
            var (flag, id) = (child.Get<StoryGridRoleStamp>()!, ZData.Config.storylines.ConvertRoleIndexToStorylineID(flags.Count));
            flag.StorylineID = id;
            child.Get<Button>()!.OnClick.Add(() => OnClickRole(id));
            flags.Add((flag, child.GetBelow<PageIndicator>(withInactive: true)!, new(child, this) { ApplyTweenScale = false }));
        }
    }

    private void RefreshFlags()
    {
        var known = UnlockedStorylines;
        foreach (var (flag, _, slider) in flags)
        {
            var place = known.IndexOf(flag.StorylineID);
            flag.Object.Active = place >= 0;
            flag.SetMarkNew(HasNews(flag.StorylineID));
            slider.SetInitRT(Vector3.One, new(0, ((known.Count - 1) * 0.5f - place) * FlagInterval));
        }
    }

    private bool HasNews(int storylineID) => kind.TopicsOf(storylineID).Any(static topic => topic.IsNew);

    private void OnClickRole(int id)
    {
        if (id == storylineID) return;
        ZyrelSoundManager.TriggerSound("stagecard_switch");
        SelectStoryline(id);
    }

    private void SelectAdjacentStoryline(bool next)
    {
        var known = UnlockedStorylines;
        if (known.Count > 1) OnClickRole(known[(known.IndexOf(storylineID) + (next ? 1 : known.Count - 1)) % known.Count]);
    }

    private void SelectStoryline(int id)
    {
        storylineID = id;
        topics = [.. kind.TopicsOf(id)];
        foreach (var (flag, _, slider) in flags)
            if (flag.Object.Active) slider.AnimateRT(0.15f, 1, new(flag.StorylineID == id ? -flagLength : 0, 0));
        ShowTopics();
    }

    private void ShowDots()
    {
        foreach (var (flag, dots, _) in flags)
        {
            dots.SetCount(flag.StorylineID == storylineID && pages.PageCount > 1 ? pages.PageCount : 0);
            dots.SetActiveIndex(pages.PageIndex);
        }
    }
}
