namespace Zyrel;

public sealed partial class ActionZyrelUI : INamesThings
{
    public string? FindFault(string file) => uiActionType switch
    {
        ZyrelUIActionType.TriggerUIGuide => StoryNames.Miss(Config.Get<UIGuideConfig>().GetGuideGroup(intParam1), $"guide {intParam1}"),
        ZyrelUIActionType.GoToBookPage when intParam1 < 1 || intParam1 > Config.Get<ZyrelBookConfig>().GetPageInfoEnumerable().Count() + 1 => $"there is no page {intParam1}",
        ZyrelUIActionType.OpenStageEntrance => StoryNames.Miss(Config.Get<StageStorylinesConfig>().GetStageInfoByID(intParam1, intParam2), $"stage {intParam1}-{intParam2}"),
        ZyrelUIActionType.ShowItemDetailPopup => StoryNames.Miss(Config.Get<ItemDetailPageConfig>().GetInfo(intParam1), $"detail {intParam1}"),
        ZyrelUIActionType.ShowMinigame => StoryNames.Miss(Config.Get<ZyrelMinigameConfig>().GetMinigameVar(stringParam1), $"minigame {stringParam1}"),
        ZyrelUIActionType.ChangeRoleIcon => StoryNames.Miss(Config.Get<ZyrelRoleIconConfig>().GetInfo(stringParam1), $"role {stringParam1}"),
        _ => null,
    };
}
