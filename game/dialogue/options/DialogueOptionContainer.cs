namespace Zyrel;

/// <summary>The answers that a player may choose from.</summary>
public sealed class DialogueOptionContainer : Component
{
    private const int None = -1;
    private const float FadeTime = 0.15f;

    private readonly List<DialogueOptionBubble> bubblePool = [];
    private readonly List<DialogueOptionBubble> activeBubbles = [];
    private Conversation? refConversation;
    private Layer layer;
    private CanvasGroup group;

    /// <summary>The answer that going back means.</summary>
    private int cancelOptionNum = None;

    public Template optionBubbleTemplate;

    public bool IsInConversation => refConversation is not null;

    /// <summary>Shows the answers of a conversation; null takes them away.</summary>
    public void SetReferenceConversation(Conversation? conversation)
    {
        refConversation = conversation;
        group.Interactable = group.BlocksPointer = IsInConversation;
        if (conversation is null) return;
        ShowOptions();
        group.Alpha = 0;
        layer.Enabled = true;
        layer.Navi.SetCandidates(activeBubbles.Select(static bubble => bubble.button));
        layer.Navi.Select(null);
        RefreshTips();
        ZyrelSoundManager.TriggerSound("paper_unroll");
    }

    public void EndConversation()
    {
        SetReferenceConversation(null);
        layer.Enabled = false;
        layer.Navi.SetCandidates(null);
        layer.Navi.Cancel();
    }

    /// <summary>Chooses an answer by its place among those that are shown.</summary>
    public void SelectOption(int optionSlot)
    {
        Log.Info($"Select shown option slot num {optionSlot}");
        if (refConversation.Alive() is not { } conversation) return;
        ZyrelSoundManager.TriggerSound("typewriter_click");
        // Last, since an answer may well lead to the next question.
        conversation.RunOption(optionSlot);
    }

    protected override void OnCreate()
    {
        layer = Get<Layer>()!;
        group = Object.GetOrAdd<CanvasGroup>();
        layer.onBack.Add(() => Choose(cancelOptionNum));
        if (ZyrelUI.IsZoomed) Transform.LocalScale = new(0.9f, 0.9f, 1);
        WhileEnabled(() => L10N.OnLocaleChanged += ShowOptions, () => L10N.OnLocaleChanged -= ShowOptions);
    }

    protected override void OnUpdate()
    {
        // The list that asked was ended, and nobody waits for an answer.
        if (IsInConversation && refConversation != Conversation.Current) EndConversation();
        // Whoever pauses to look something up has a sheet before them, and nothing to answer.
        group.BlocksPointer = IsInConversation && ZyrelUINaviHandler.Instance.ActiveGroupPriority <= layer.Navi.priority;
        group.Alpha = Math.Clamp(group.Alpha + (group.BlocksPointer ? Clock.RealDelta : -Clock.RealDelta) / FadeTime, 0, 1);
        if (!IsInConversation && group.Alpha == 0) RecycleBubbles();
        if (!layer.Leads) return;
        RefreshTips();
        ZyrelUI.AutoSetControllerModeOnNavi();
        if (!HasNumbers) return;
        for (var slot = 0; slot < Math.Min(activeBubbles.Count, 9); slot++)
            if (layer.Takes(Input.Current.Pressed[(Key)((int)Key.D1 + slot)]))
            {
                Choose(slot);
                return;
            }
    }

    /// <summary>Where the buttons of the HUD stay beside a question, the number keys are theirs.</summary>
    private static bool HasNumbers => StageUI.Current is not { AllowPauseOnDialogOptions: true };

    private void ShowOptions()
    {
        cancelOptionNum = None;
        RecycleBubbles();
        foreach (var option in refConversation?.Shown ?? []) ShowOption(option.Label);
    }

    /// <param name="label">"@" before it makes this what going back means; "*" marks it as something special.</param>
    private void ShowOption(string label)
    {
        var slot = activeBubbles.Count;
        if (label.StartsWith('@'))
        {
            cancelOptionNum = slot;
            label = label[1..];
        }
        if (slot == bubblePool.Count) bubblePool.Add(optionBubbleTemplate.Make<DialogueOptionBubble>(Object));
        var bubble = bubblePool[slot];
        activeBubbles.Add(bubble);
        bubble.Object.Active = true;
        bubble.Initialize();
        bubble.SetOption(slot, label, Choose);
        bubble.numberText?.Enabled = HasNumbers;
    }

    private void Choose(int slot)
    {
        if (slot != None && activeBubbles[slot].IsMeant) SelectOption(slot);
    }

    private void RecycleBubbles()
    {
        foreach (var bubble in activeBubbles) bubble.Object.Active = false;
        activeBubbles.Clear();
    }

    private void RefreshTips()
    {
        layer.IsBackLocked = cancelOptionNum == None;
        var tips = activeBubbles.Count == 0 ? "" : layer.Navi.IsNothingSelected ? "Move:$<Btip-Select>" : "Confirm:$<Btip-Confirm>/Move:$<Btip-Select>";
        if (tips != layer.Navi.inputTips) layer.Navi.SetInputTips(tips);
    }
}
