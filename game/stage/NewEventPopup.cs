namespace Zyrel;

/// <summary>Shows the player an event that has just become part of the story.</summary>
public sealed partial class NewEventPopup
{
    /// <summary>When whoever waits for the popup may go on.</summary>
    public enum CallbackPhase { Disappear, ShowFullGrid }
}
