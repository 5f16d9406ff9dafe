namespace Zyrel;

public sealed partial class TutorialNote
{
    /// <summary>The words for what the player holds in hand now.</summary>
    public string GetCurrentInfoVariation() => Array.Find(variations, static content => content.IsApplicable())?.info ?? info;
}

public sealed partial class TutorialNoteVariationContent
{
    public bool IsApplicable() => !Enum.IsDefined(variation) || variation == TutorialNoteVariation.Undefined || ZyrelUI.IsInHand((InputVariation)variation);
}
