namespace Zyrel;

/// <summary>[attach:lamp->hand] hangs a thing on an attach point, [attachnew:lamp->hand:second_lamp] a copy of it, which later marks know by its own name.</summary>
public sealed class DialogueInstructionAttach : DialogueLineInstruction
{
    private readonly string? attachmentKey;
    private readonly string? attachPointKey;
    private readonly bool cloneAttachment;
    private readonly string clonedAttachmentKey;

    public DialogueInstructionAttach(string pair, bool cloneAttachment, string clonedAttachmentKey = "")
    {
        if (pair.Split("->", 2) is [var thing, var place]) (attachmentKey, attachPointKey) = (thing, place);
        (this.cloneAttachment, this.clonedAttachmentKey) = (cloneAttachment, clonedAttachmentKey);
    }

    public override IEnumerable<string> GetTargetObjectKeys() => attachmentKey is null ? [] : [attachmentKey, attachPointKey!];
    public override string NewObjectKey => clonedAttachmentKey;
    public override string? GetValidationInfo() => attachmentKey is null ? "attach needs THING->PLACE" : null;

    protected override void Act()
    {
        if (GetTarget(attachmentKey) is not { } thing || GetTarget(attachPointKey) is not { } carrier) return;
        var point = carrier.Get<AttachPoint>();
        if (cloneAttachment) thing = CopyAs(clonedAttachmentKey, thing);
        // In a skipped line it may still be on its way there.
        thing.Get<Moveable>()?.EndMovement();
        thing.Get<Character>()?.EndPath();
        thing.SetParent(carrier, keepWorld: point is { KeepWorldScale: true } or { IgnoreOffset: true });
        if (point is { IgnoreOffset: true }) return;
        (thing.Transform.LocalAngles, thing.Transform.LocalPosition) = (Vector3.Zero, point?.LocalOffset ?? Vector3.Zero);
    }

    /// <summary>Makes another one of a thing, and gives it a name of its own if there is one.</summary>
    internal static SceneObject CopyAs(string name, SceneObject thing)
    {
        var copy = thing.Copy();
        if (name == "") return copy;
        copy.Name = name;
        SceneObjectDictionary.Instance?.SetRuntimeKeyValue(name, copy);
        return copy;
    }
}

/// <summary>[detach:hand] lets go of all that hangs there, which stays where it is; [detachh:hand] hides it too, [detachx:hand] does away with it.</summary>
public sealed class DialogueInstructionDetach(string apKey, bool deactivate = false, bool destroy = false) : DialogueLineInstruction
{
    public override IEnumerable<string> GetTargetObjectKeys() => [apKey];

    protected override void Act()
    {
        if (GetTarget<AttachPoint>(apKey) is not { } point) return;
        for (var left = point.Object.Children.Count; left > 0; left--)
        {
            var thing = point.Object.Children[0];
            if (destroy) thing.Destroy();
            // Not below whoever carried it, or it would still go along.
            else thing.SetParent(null, keepWorld: true);
            if (deactivate) thing.Active = false;
        }
    }
}

/// <summary>[drop:coin:2] puts a thing two units before the speaker, [dropnew:coin:second_coin:0.5] a copy of it.</summary>
public sealed class DialogueInstructionDrop(string objKey, bool cloneObj, float dropDistance, string assignedName = "") : DialogueLineInstruction
{
    public override IEnumerable<string> GetTargetObjectKeys() => [objKey];
    public override string NewObjectKey => assignedName;

    protected override void Act()
    {
        if (GetSubject() is not { } subject || GetTarget(objKey) is not { } thing) return;
        if (cloneObj) thing = DialogueInstructionAttach.CopyAs(assignedName, thing);
        // A skipped line has not waited until they are where it sent them.
        if (Processor.IsSkipping && subject.Get<Character>() is { } walker) walker.OnceThere(Put);
        else Put();

        void Put() => thing.Transform.Position = subject.Transform.Position + (subject.Get<Character>()?.LookDirection ?? subject.Transform.Forward) * dropDistance;
    }
}

/// <summary>[turnon:hook] lets a thing be used or entered, [turnoff:hook] no longer.</summary>
public sealed class DialogueInstructionOnOffSwitch(string key, bool enable) : DialogueLineInstruction
{
    public override IEnumerable<string> GetTargetObjectKeys() => [key];

    protected override void Act() => ActionOnOffSwitch.ToggleSwitch(key, enable);
}
