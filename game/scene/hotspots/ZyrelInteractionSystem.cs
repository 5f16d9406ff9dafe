namespace Zyrel;

/// <summary>Decides in every frame what a click or the confirm button would use, and uses it.</summary>
public sealed partial class ZyrelInteractionSystem : Component
{
    /// <summary>Ends what people say to themselves while the player walks about.</summary>
    public static void StopAutoDialogues()
    {
        ZActionListTag.StopActionListsByTag(ZActionListTag.ZALTag.AutoDialogue);
        FrameworkEventHandler.Instance?.DialogueUIZyrel?.ResetAllAutoBubbles();
    }
}
