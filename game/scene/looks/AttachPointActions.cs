namespace Zyrel;

/// <summary>An action about one attach point of somebody: what is carried, worn or hung there.</summary>
public abstract class AttachPointAction : TargetAction
{
    public AttachPoint.AttachPointType attachPointType = AttachPoint.AttachPointType.Equipment;
    public int attachPointID;

    protected abstract void Act(AttachPoint point);

    protected sealed override void Act(SceneObject target)
    {
        if (AttachPoint.FindAttachPointInChildren(target, attachPointType, attachPointID) is { } point) Act(point);
    }

    protected static void Hang(SceneObject thing, AttachPoint point) =>
        (thing.Transform.LocalAngles, thing.Transform.LocalPosition) = (Vector3.Zero, point.LocalOffset);
}

/// <summary>Hangs something made from a template on an attach point.</summary>
public sealed class ActionAttachPointAddObject : AttachPointAction
{
    private ListParameter? writeParameter;

    public Template? attachmentTemplate;

    /// <summary>Tells later actions of the list about it, by one of the list's parameters.</summary>
    public bool writeAttachmentInstanceToParameter;
    public int writeParameterID = -1;

    public override string Title => "AttachPoint Add Object";
    public override string Description => "Instantiates a template on an attach point of an object.";

    public override void AssignParameters(ActionList list)
    {
        base.AssignParameters(list);
        writeParameter = list.FindParameter(writeParameterID);
    }

    protected override void Act(AttachPoint point)
    {
        if (attachmentTemplate?.Make(point.Object) is not { } made) return;
        Hang(made, point);
        if (writeAttachmentInstanceToParameter) writeParameter?.Object = made;
    }
}

/// <summary>Hangs a picture on an attach point.</summary>
public sealed class ActionAttachPointAddSprite : AttachPointAction
{
    public Sprite attachmentSprite;

    public override string Title => "AttachPoint Add Sprite";

    protected override void Act(AttachPoint point)
    {
        var made = new SceneObject("Attachment Sprite", point.Object);
        made.Add<Sheet>(sheet => (sheet.Sprite, sheet.Material) = (attachmentSprite, ZData.Config.globalVarConfig.miscellaneous.spriteLitMaterial));
        Hang(made, point);
    }
}

/// <summary>Does away with all that hangs on an attach point.</summary>
public sealed class ActionAttachPointClear : AttachPointAction
{
    public override string Title => "AttachPoint Clear";

    protected override void Act(AttachPoint point)
    {
        foreach (var thing in point.Object.Children) thing.Destroy();
    }
}
