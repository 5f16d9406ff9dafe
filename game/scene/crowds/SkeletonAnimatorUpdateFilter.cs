namespace Zyrel;

/// <summary>Moves the figures of its scene: those in view in every frame, the others in turns.</summary>
public sealed class SkeletonAnimatorUpdateFilter : Component
{
    private SkeletonAnimatorUpdateHandle[] handles = [];
    private int currentFrame;
    private int handlesPerFrame;

    public bool initWithAllSkeletonAnimatorsInScene = true;

    /// <summary>Within so many frames everybody out of view has moved once; at 0 they stand still.</summary>
    public int framesPerCycle;

    /// <summary>Lets what drives the figures rest too while nobody sees them.</summary>
    public bool cullAnimatorUpdate;

    /// <summary>What the last frame did.</summary>
    public int InscreenUpdates { get; private set; }
    public int CulledUpdates { get; private set; }
    public int OffscreenUpdates { get; private set; }
    public int HandleCount => handles.Length;

    protected override void OnStart()
    {
        if (!initWithAllSkeletonAnimatorsInScene) return;
        // Others show what a template looks like, also while it is out of view itself.
        handles = [.. Scenes.FindAll<Figure>().Where(figure => figure.Object.Scene == Object.Scene)
            .Select(figure => new SkeletonAnimatorUpdateHandle(figure, cullAnimatorUpdate && !IsTemplate(figure)))];
    }

    protected override void OnAnimate()
    {
        if (handles.Length == 0) return;
        if (currentFrame == 0) handlesPerFrame = framesPerCycle > 0 ? (handles.Length + framesPerCycle - 1) / framesPerCycle : 0;
        var from = Math.Min(handlesPerFrame * currentFrame, handles.Length);
        var to = Math.Min(from + handlesPerFrame, handles.Length);
        (InscreenUpdates, CulledUpdates, OffscreenUpdates) = (0, 0, 0);
        if (++currentFrame >= framesPerCycle) currentFrame = 0;

        for (var i = 0; i < handles.Length; i++)
        {
            var handle = handles[i];
            if (handle.IsRendererVisible())
            {
                handle.AnimatorUpdate(forceUpdate: true);
                InscreenUpdates++;
            }
            else if (handle.ShouldUpdateWhenCulled)
            {
                handle.AnimatorCulledUpdate();
                CulledUpdates++;
            }
            else if (i >= from && i < to)
            {
                handle.AnimatorUpdate(forceUpdate: true);
                OffscreenUpdates++;
            }
        }
    }

    protected override void OnLateUpdate()
    {
        foreach (var handle in handles) handle.AnimatorLateUpdate();
    }

    private static bool IsTemplate(Figure figure) => SkeletonCloner.GetTemplateInfo(figure.Object.Id, autoCreate: false) is not null;
}
