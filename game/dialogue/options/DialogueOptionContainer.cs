namespace Zyrel;

/// <summary>The answers that a player may choose from.</summary>
public sealed class DialogueOptionContainer : Component
{
    private const int None = -1;

    private readonly List<DialogueOptionBubble> bubblePool = [];
    private readonly List<DialogueOptionBubble> activeBubbles = [];
    private Conversation? refConversation;
    private ZyrelUINaviGroup navi;
    private string lastInputTips = "";

    /// <summary>The answer that going back means.</summary>
    private int cancelOptionNum = None;

    public Template optionBubbleTemplate;

    public bool IsInConversation => refConversation is not null;

    /// <summary>Shows the answers of a conversation; null takes them away.</summary>
    public void SetReferenceConversation(Conversation? conversation)
    {
        refConversation = conversation;
        UIEvents.Selected = null;
        ShowOptions();
        if (conversation is null) return;
        RefreshTips();
        navi.SetActive(true);
        navi.SetCandidates(activeBubbles.Select(static bubble => bubble.button));
        navi.Select(null);
        ZyrelSoundManager.TriggerSound("paper_unroll");
    }

    public void EndConversation()
    {
        SetReferenceConversation(null);
        navi.SetActive(false);
        navi.SetCandidates(null);
        navi.Cancel();
    }

    /// <summary>Chooses an answer by its place among those that are shown.</summary>
    public void SelectOption(int optionSlot)
    {
        Log.Info($"Select shown option slot num {optionSlot}");
        if (refConversation.Alive() is not { } conversation) return;
        ZyrelSoundManager.TriggerSound("typewriter_click");
        // Last, since an answer may well lead to the next question.
        RecycleBubbles();
        conversation.RunOption(optionSlot);
    }

    protected override void OnCreate()
    {
        navi = Object.Add<ZyrelUINaviGroup>(group =>
        {
            group.key = "DialogOptions";
            group.ignoreBlock = true;
            group.naviDimension = ZyrelUINaviGroup.NaviDimension.Y;
            group.naviRule = ZyrelUINaviGroup.NaviRule.ListIndex;
            group.InvertNaviListIndexY = true;
        });
        if (ZyrelUI.IsZoomed) Transform.LocalScale = new(0.9f, 0.9f, 1);
        L10N.OnLocaleChanged += ShowOptions;
    }

    protected override void OnDestroy() => L10N.OnLocaleChanged -= ShowOptions;

    protected override void OnUpdate()
    {
        if (!IsInConversation || !navi.IsActiveGroup) return;
        RefreshTips();
        for (var slot = 0; slot < activeBubbles.Count; slot++)
            if (Input.Current.Pressed[(Key)((int)Key.D1 + slot)])
            {
                SelectOption(slot);
                return;
            }
        if (cancelOptionNum == None) return;
        ZyrelUI.AutoSetControllerModeOnNavi();
        if (ZyrelInput.cancel) SelectOption(cancelOptionNum);
    }

    private void ShowOptions()
    {
        cancelOptionNum = None;
        RecycleBubbles();
        foreach (var option in refConversation?.Options ?? [])
            if (option.CanShow) ShowOption(option.Label);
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
        bubble.SetOption(slot, label, SelectOption);
    }

    private void RecycleBubbles()
    {
        foreach (var bubble in activeBubbles) bubble.Object.Active = false;
        activeBubbles.Clear();
    }

    private void RefreshTips()
    {
        var (isAnySelected, canCancel) = (!navi.IsNothingSelected, cancelOptionNum != None);
        var tips = activeBubbles.Count == 0 ? "" : (isAnySelected, canCancel) switch
        {
            (true, true) => "Confirm:$<Btip-Confirm>/Cancel:$<Btip-Back>/Move:$<Btip-Select>",
            (true, false) => "Confirm:$<Btip-Confirm>/Move:$<Btip-Select>",
            (false, true) => "Cancel:$<Btip-Back>/Move:$<Btip-Select>",
            (false, false) => "Move:$<Btip-Select>",
        };
        if (tips == lastInputTips) return;
        lastInputTips = tips;
        navi.SetInputTips(tips);
    }
}
