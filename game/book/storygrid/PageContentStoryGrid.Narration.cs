namespace Zyrel;

/// <remarks>Beside each row hangs its person, who says a line to whoever looks there.</remarks>
public sealed partial class PageContentStoryGrid
{
    private const float AutoDismissTime = 3;

    /// <summary>One for each row, in their order.</summary>
    public Rectangle? roleStampPanel;
    public Template? roleSpeechBubbleTemplate;

    private readonly RoutineStub autoDismissRoleNarration = new();
    private StoryGridRoleStamp[] roleStamps = [];
    private DialogueTextBubble?[] roleSpeechBubbles = [];

    /// <summary>Lets a storyline's person speak; some have nothing to say.</summary>
    public void ShowStorylineRoleNarration(int storylineID, bool autoDismiss)
    {
        var text = ZData.Config.storylines.GetRoleNarrationByStorylineID(storylineID);
        if (string.IsNullOrEmpty(text) || GetBubble(Array.IndexOf(storylineIDs, storylineID)) is not { } bubble) return;
        bubble.Object.Active = true;
        bubble.SetSpeechLine(text, isAutoplay: false, isBackground: false, extraDelay: 0, onAutoplayEnd: null);
        bubble.AnimatePopup(isPopup: true);
        if (autoDismiss) autoDismissRoleNarration.Start(ZyrelTweenHelper.WaitBeforeRoutine(AutoDismissTime, DismissRoleSpeechBubbles), this);
    }

    /// <summary>Whoever presses on while somebody speaks hears the rest first. Answers whether anybody does.</summary>
    public bool CompleteRoleSpeech()
    {
        if (Array.Find(roleSpeechBubbles, static bubble => bubble is { Object.Active: true, IsClosing: false } && bubble.IsTypewriterInProgress()) is not { } speaking) return false;
        speaking.FinishBubble(forceSkipAutoplay: true);
        return true;
    }

    public void DismissRoleSpeechBubbles()
    {
        autoDismissRoleNarration.Stop(this);
        Array.ForEach(roleSpeechBubbles, Dismiss);
    }

    private void InitRoleStamps()
    {
        if (IsFinalChaper || roleStampPanel is null) return;
        roleStamps = [.. roleStampPanel.Object.GetAllBelow<StoryGridRoleStamp>()];
        roleSpeechBubbles = new DialogueTextBubble?[roleStamps.Length];
        for (var i = 0; i < roleStamps.Length; i++)
        {
            // A page of fewer storylines has stamps to spare.
            var (stamp, storyline) = (roleStamps[i], storylineIDs.ElementAtOrDefault(i));
            var isKnown = i < storylineIDs.Length && ZData.Save.storylinesSave.IsStorylineUnlocked(storyline);
            stamp.StorylineID = storyline;
            stamp.SetHoverDelegate(OnHoverRoleStamp);
            stamp.SetStyle(isKnown, isKnown);
            stamp.SetLabel(isKnown ? ZData.Config.locationConfig.GetStoryline(storyline)?.displayName ?? "" : "");
        }
    }

    /// <summary>Whoever was greeting the player lets the other one speak.</summary>
    private void OnHoverRoleStamp(HoverableUI sender, bool isIn)
    {
        DismissRoleSpeechBubbles();
        if (isIn) ShowStorylineRoleNarration(((StoryGridRoleStamp)sender).StorylineID, autoDismiss: false);
    }

    private DialogueTextBubble? GetBubble(int roleIndex)
    {
        if (roleIndex < 0 || roleIndex >= roleStamps.Length || roleStamps[roleIndex].GetSpeechContainer() is not { } place) return null;
        if (roleSpeechBubbles[roleIndex] is { } known) return known;
        var bubble = roleSpeechBubbles[roleIndex] = roleSpeechBubbleTemplate?.Make<DialogueTextBubble>(place.Object);
        bubble?.Initialize();
        return bubble;
    }

    private static void Dismiss(DialogueTextBubble? bubble)
    {
        if (bubble is not { Object.Active: true, IsClosing: false }) return;
        bubble.AnimatePopup(isPopup: false, () =>
        {
            bubble.ResetBubble();
            bubble.Object.Active = false;
        });
    }
}
