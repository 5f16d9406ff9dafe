namespace Zyrel;

public sealed partial class DialogueUIZyrel
{
    private readonly ObjectPooler<DialogueTextBubble> bubblePool = new();

    public Template speechBubbleTemplate;

    private DialogueTextBubble? DequeueSpeechBubble(string? speakerKey, int groupID)
    {
        if (speakerKey is null) return null;
        var bubble = speakerKey switch
        {
            SceneObjectDictionary.SpecialKey_Narrator1 => narrationBubbleInstanceL ??= narrationBubbleTemplateL.Make<DialogueTextBubble>(narrationBoxL.Object),
            SceneObjectDictionary.SpecialKey_Narrator2 => narrationBubbleInstanceR ??= narrationBubbleTemplateR.Make<DialogueTextBubble>(narrationBoxR.Object),
            _ => bubblePool.GetObjectInstance(bubble => bubble.reuseIdentifier == speakerKey && bubble.currentContextGroup == groupID, spawnIfNotFound: false)
                ?? bubblePool.GetObjectInstance(static bubble => bubble is { currentContextGroup: null, Object.Active: false }, spawnIfNotFound: true)!,
        };
        // A narrator has one strip, also for what is told together with others.
        if (bubble.currentContextGroup is { } group && group != groupID) FindContext(group)?.LetGo(bubble);
        bubble.Object.Active = true;
        bubble.Initialize();
        // Somebody who was only overheard may be asked something while their paper still closes.
        if (bubble.IsClosing) bubble.ResetBubble();
        bubble.FinishBubble(forceSkipAutoplay: true);
        bubble.reuseIdentifier = speakerKey;
        if (!SceneObjectDictionary.IsNarratorKey(speakerKey)) bubble.SetFollowObject(SceneObjectDictionary.Instance?.GetSceneObject(speakerKey));
        bubble.AnimatePopup(isPopup: true, waitBeforePopup: bubble == narrationBubbleInstanceL && emblemPlace != EmblemPlace.Telling ? NarratorLead : 0);
        RefreshToggleNarratorRoleIcon();
        return bubble;
    }

    private void RecycleSpeechBubble(DialogueTextBubble bubble)
    {
        // At once: when the paper is gone, the player may walk again, and nobody turns those who do.
        if (bubble.GetSubject() is { } speaker) Gaze.Release(speaker);
        bubble.AnimatePopup(isPopup: false, () =>
        {
            bubble.ResetBubble();
            bubble.Object.Active = false;
            RefreshToggleNarratorRoleIcon();
        });
    }
}
