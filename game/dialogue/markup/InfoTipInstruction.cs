using System.Collections;

namespace Zyrel;

/// <summary>[infotip:$&lt;Tide-Table&gt;] explains something over the speaker. The line goes on when the player has read it.</summary>
public sealed class DialogueInstructionInfoTip(string info) : DialogueLineInstruction
{
    public override bool ImmediateInstruction => false;

    public string InfoTipString => info;

    protected override void Act() => Show();

    protected override IEnumerator Play()
    {
        if (Show() is not { } tip) yield break;
        var talk = DialogueUIZyrel.Current;
        talk?.awaitedTip = tip;
        while (tip.Alive() is { IsInDismiss: false }) yield return null;
        talk?.awaitedTip = null;
    }

    private SceneObjectInfoTip? Show() => FrameworkEventHandler.AttachInfoTipToSceneObject(GetSubject(), info, static tip => tip.Dismiss(0));
}
