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
        var tip = Show();
        while (tip.Alive() is { IsInDismiss: false }) yield return null;
    }

    /// <summary>Also a line that does not wait for it leaves it the next press.</summary>
    private SceneObjectInfoTip? Show()
    {
        var tip = FrameworkEventHandler.AttachInfoTipToSceneObject(GetSubject(), info, static tip => tip.Dismiss(0));
        DialogueUIZyrel.Current?.openTip = tip;
        return tip;
    }
}
