namespace Zyrel;

/// <summary>Fills a view with figures for the price of a few: only the first of each kind move, all others show what these look like.</summary>
public sealed partial class SkeletonCloner : Component
{
    private static readonly List<SkeletonCloneTemplateInfo> templateInfos = [];

    /// <summary>How many of each kind below it really move. At 0 the groups are those that the scene describes itself.</summary>
    public int templateCount;
    public List<SkeletonClonerGroup> groups = [];

    /// <summary>What is known of a template, by the number of its object.</summary>
    public static SkeletonCloneTemplateInfo? GetTemplateInfo(int gid, bool autoCreate)
    {
        foreach (var info in templateInfos)
            if (info.gid == gid) return info;
        if (!autoCreate) return null;
        var made = new SkeletonCloneTemplateInfo { gid = gid };
        templateInfos.Add(made);
        return made;
    }

    /// <summary>It wakes before all below it, so those who are shown by others never have to move a bone.</summary>
    protected override void OnCreate()
    {
        if (templateCount > 0) GatherOwn();
        foreach (var group in groups)
            for (var i = 0; i < Math.Min(group.templateCount, group.instances.Count); i++)
            {
                var template = group.instances[i].original;
                var info = GetTemplateInfo(template.Object.Id, autoCreate: true)!;
                (info.template, info.templateIndex, info.templateCount, info.clonerSourceGID) = (template, i, group.templateCount, Object.Id);
            }
    }

    protected override void OnDestroy() => templateInfos.RemoveAll(info => info.clonerSourceGID == Object.Id);

    private void GatherOwn()
    {
        foreach (var figure in Object.GetAllBelow<Figure>(withInactive: true)) AddToGroups(figure);
        foreach (var group in groups) group.templateCount = templateCount;
        Sort();
        GenerateClones();
        ToggleClones(true);
    }
}

/// <summary>A figure whose movements others show.</summary>
public sealed class SkeletonCloneTemplateInfo
{
    public int gid;
    public int clonerSourceGID;
    public Figure? template;
    public int templateIndex;
    public int templateCount;

    public bool IsDisposed => template.Alive() is null;
}
