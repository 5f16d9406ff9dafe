namespace Zyrel;

/// <summary>A strip of ink with something told on it. It stays where it was laid.</summary>
public sealed class DialogueNarrationBubble : DialogueSpeechBubble
{
    public override void SetFollowObject(SceneObject? target) { }
    public override void SetHighlight(bool isOn) { }
    protected override void RefreshPosition() { }
}
