using System.Collections;

namespace Zyrel;

/// <summary>[rsort:Front] draws the speaker in another layer of the stage, [rsort::3] before others of the same layer; [rsortall:] takes all along that hangs on a thing.</summary>
public sealed class DialogueInstructionRenderSorting(string sortingLayer, string order, bool affectChildren) : DialogueLineInstruction
{
    public override string? GetValidationInfo() => sortingLayer == "" || Enum.TryParse<SortLayer>(sortingLayer, out _) ? null : $"Invalid SortingLayer: {sortingLayer}";

    protected override void Act()
    {
        if (GetSubject() is { } subject)
            RendererSorting.Apply(subject, affectChildren, Enum.TryParse<SortLayer>(sortingLayer, out var layer) ? layer : null, int.TryParse(order, out var rank) ? rank : null);
    }
}

/// <summary>[uiup:dialog] draws what is said over all other screens, [uidown:dialog] under them; any other screen goes by its key.</summary>
public sealed class DialogueInstructionUISiblingIndex(string targetKey, bool toFront) : DialogueLineInstruction
{
    private const string TargetKey_DialogueUI = "dialog";

    public override IEnumerable<string> GetTargetObjectKeys() => targetKey == TargetKey_DialogueUI ? [] : [targetKey];

    protected override void Act()
    {
        var screen = targetKey == TargetKey_DialogueUI ? DialogueUIZyrel.Current?.Object : GetTarget(targetKey);
        if (toFront)
        {
            screen?.MoveToFront();
            screen?.Get<Canvas>()?.MoveToFront();
        }
        else
        {
            screen?.MoveToBack();
            screen?.Get<Canvas>()?.MoveToBack();
        }
    }
}

/// <summary>[ppweight:dusk:2:1:wait] fades in a look of the whole picture within two seconds, [ppweight:dusk:2:0] takes it away.</summary>
public sealed class DialogueInstructionPostPWeight(string ppKey, float transitionTime, float weight, bool wait) : DialogueLineInstruction
{
    public override bool ImmediateInstruction => !wait;
    public override IEnumerable<string> GetTargetObjectKeys() => [ppKey];
    public override string? GetValidationInfo() => GetTarget<PictureVolume>(ppKey) is null ? $"PostProcessVolume not found on: {ppKey}" : null;

    protected override void Act()
    {
        if (GetTarget<PictureVolume>(ppKey) is { } volume) CameraCache.TweenPPVolumeWeight(volume, transitionTime, weight);
    }

    protected override IEnumerator Play()
    {
        Act();
        yield return RoutineYields.WaitForSeconds(transitionTime);
    }
}

/// <summary>[blackon:1] lets the picture grow dark within a second, [blackoff:1] light again, [blackfade:0.5:0.6] as dark as the number says. With ":nowait" the line goes on meanwhile.</summary>
/// <param name="staysClickable">Whatever is still seen can still be used.</param>
public sealed class DialogueInstructionBlackFade(float transitionTime, float finalAlpha, bool waitUntilFinished, bool staysClickable = false) : DialogueLineInstruction
{
    public override bool ImmediateInstruction => false;

    protected override void Act() => Begin();

    protected override IEnumerator Play()
    {
        if (Begin() is { } fade && waitUntilFinished) yield return fade;
    }

    private Routine? Begin() =>
        ZyrelBlackoutCanvasHelper.Fade(StageUI.Current?.defaultBlackoutCanvas, transitionTime, finalAlpha, staysClickable);
}

/// <summary>[mixer:MuteAmbient:1.5:wait] changes how loud all kinds of sounds are, [mixer:] lets them be as usual.</summary>
public sealed class DialogueInstructionMixer(string mixerSnapshotName, float transitionTime, bool wait) : DialogueLineInstruction
{
    public override bool ImmediateInstruction => !wait;
    public override string? GetValidationInfo() => ZData.Config.soundConfig.GetMixerSnapshot(mixerSnapshotName)?.snapshot is null ? $"ZyrelSoundConfig.MixerSnapshot invalid key: {mixerSnapshotName}" : null;

    protected override void Act() => ZyrelSoundManager.ApplySnapshot(mixerSnapshotName, transitionTime);

    protected override IEnumerator Play()
    {
        Act();
        yield return RoutineYields.WaitForSeconds(transitionTime);
    }
}
