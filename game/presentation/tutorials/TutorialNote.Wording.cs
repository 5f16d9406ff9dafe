namespace Zyrel;

public sealed partial class TutorialNote
{
    /// <summary>The words for what the player holds in hand now.</summary>
    public string GetCurrentInfoVariation() => Array.Find(variations, static content => content.IsApplicable())?.info ?? info;
}

public sealed partial class TutorialNoteVariationContent
{
    public bool IsApplicable() => variation switch
    {
        TutorialNoteVariation.PCMouse => ZyrelUI.IsPC,
        TutorialNoteVariation.Touch => ZyrelUI.IsTouch,
        TutorialNoteVariation.PCKeyboard => ZyrelUI.IsController && ZyrelInput.IsKeyboard,
        TutorialNoteVariation.Controller => ZyrelUI.IsController && ZyrelInput.IsController,
        TutorialNoteVariation.MouseOrTouch => !ZyrelUI.IsController,
        TutorialNoteVariation.KeyboardOrController => ZyrelUI.IsController,
        _ => true,
    };
}
