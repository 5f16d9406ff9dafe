namespace Zyrel;

/// <summary>The island's notices, one below the other, and the faces of those who wrote them.</summary>
public sealed partial class ZyrelCrewBBSUI : Component
{
    public SideBar sideBar = new();
    public View view = new();

    /// <summary>Shows this group whatever the stage; 0 for that of the stage.</summary>
    public int testID;

    /// <summary>The screen it is part of.</summary>
    public Layer layer;

    private static ZyrelCrewBBSConfig Config => ZData.Config.bbsConfig;

    public static int GetGroupIdForCurrentStage() => Config.GetGroup(ZData.Runtime.CurrentStage)?.id ?? 0;

    public void InitWithGroupID(int id)
    {
        if (Config.GetGroup(id) is not { } group) return;
        foreach (var (index, post) in group.posts.Index())
        {
            var writer = RoleOf(post.fromRole);
            sideBar.AddButton(writer.avatar).roleButton.OnClick.Add(() => view.ScrollToPostIndex(index));
            view.AddPost(writer, post.info);
            foreach (var reply in post.replies) view.AddReply(RoleOf(reply.fromRole), Config.GetRole(reply.toRole), reply.info);
            view.AddSpace();
        }
        sideBar.Fit();
        view.RefreshSegmentHeights();
        view.scroll.OnChange.Add(_ => RefreshSideButtonIndicator());
        RefreshSideButtonIndicator();
    }

    protected override void OnStart() => InitWithGroupID(testID > 0 ? testID : GetGroupIdForCurrentStage());

    protected override void OnUpdate()
    {
        if (layer.Takes(ZyrelInput.switchL)) view.ScrollToAdjacentPost(next: false);
        else if (layer.Takes(ZyrelInput.switchR)) view.ScrollToAdjacentPost(next: true);
        if (layer.Leads) view.ScrollInDirection(ZyrelUI.GetMoveInput() * Clock.Delta);
    }

    private void RefreshSideButtonIndicator() => sideBar.SetCurrentIndex(view.GetCurrentScrollPostIndex());

    /// <summary>Whoever nobody knows is known by the bare name.</summary>
    private static ZyrelCrewBBSRole RoleOf(string name) => Config.GetRole(name) ?? new() { name = name, displayName = name };
}
