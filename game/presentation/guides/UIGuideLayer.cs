namespace Zyrel;

/// <summary>Darkens the screen and explains it step by step.</summary>
public sealed partial class UIGuideLayer : Component
{
    /// <summary>Starts a guide where a layer for it is open; false when there is none, or the player has seen it.</summary>
    public static bool TriggerGuide(int groupId, bool triggerOnlyOnce) => false;
}
