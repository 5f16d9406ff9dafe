namespace Zyrel;

/// <summary>One step of a draft on the paper: some lines, and below them maybe places to fill or answers to choose from.</summary>
public sealed partial class ZyrelDraftStepView : Component
{
    private readonly List<ZyrelDraftStepBubble> lines = [];
    private readonly List<ZyrelDraftEventSlot> places = [];
    private readonly List<(DraftAnswerOptionInfo Option, Button Button)> options = [];

    /// <summary>What was said to a wrong answer. It is no part of the draft.</summary>
    private readonly List<ZyrelDraftStepBubble> replies = [];
    private int shownLines;

    /// <summary>From one strip to the next.</summary>
    public float bubbleInterval = 30;
    public Template lineTemplate;
    public Template questionTemplate;
    public Template answerTemplate;
    public Template replyTemplate;
    public Template hintTemplate;
    public Template placeTemplate;
    public Template optionTemplate;

    [Runtime] public Action<int>? selectEventSlotDelegate { get; set; }
    [Runtime] public Action<int>? selectOptionDelegate { get; set; }
    [Runtime] public ZyrelVoidDelegate? confirmEventsDelegate { get; set; }
    [Runtime] public ZyrelVoidDelegate? unlockEventSlotDelegate { get; set; }

    /// <summary>Down to the end of what can be seen, with room for the next strip.</summary>
    public float Height { get; private set; }
    public bool IsTypewriterInProgress() => lines.Concat(replies).Any(static line => !line.IsTypewriterEnd);

    public void Init(DraftStep step, DraftStepSave save, bool isLocked)
    {
        // A hint may do without words.
        string[] parts = step.info == "" && !step.IsUnlockEffectType ? [] : L10N.Localize(step.info, inScene: false).Split('/');
        for (var i = 0; i < parts.Length; i++)
            lines.Add(MakeLine(i < parts.Length - 1 ? lineTemplate : step.IsUnlockEffectType ? hintTemplate : step.IsQuestionType ? questionTemplate : lineTemplate, parts[i]));
        if (step.IsEventQuestion)
            for (var i = 0; i < step.EventCount; i++) places.Add(MakePlace(i, i < save.events.Count ? save.events[i] : DraftRefEventInfo.Null, isLocked));
        else if (!save.isStepEnd)
            foreach (var option in step.options) options.Add((option, MakeOption(option)));
        else if (step.GetOptionInfo(save.answerOptionID) is { } chosen) lines.Add(MakeLine(answerTemplate, chosen.text));
        ShowAll();
    }

    /// <summary>Leaves the paper empty until it is told, line by line.</summary>
    public void HideAllBubbles()
    {
        shownLines = 0;
        Layout();
    }

    /// <summary>Types another line; false when there is none.</summary>
    public bool ShowNext()
    {
        if (shownLines >= lines.Count) return false;
        shownLines++;
        Layout();
        lines[shownLines - 1].AnimatePopup();
        return true;
    }

    public void EndTypewriter()
    {
        foreach (var line in lines.Concat(replies)) line.EndTypewriter();
    }

    /// <summary>The places and answers come when all has been read.</summary>
    public void ShowAll()
    {
        shownLines = int.MaxValue;
        Layout();
    }

    /// <summary>What keys and pads can choose here, and what they begin with.</summary>
    public (IEnumerable<Selectable> All, Selectable? First) GetButtons()
    {
        var shown = places.SelectMany(static place => place.IsLocked ? [place.unlockButton] : place.IsConfirmable ? [place.slot.eventButton, place.eventConfirmButton] : (Selectable[])[place.slot.eventButton])
            .Concat(options.Select(static option => option.Button)).ToArray();
        return (shown, places.Find(static place => place.IsConfirmable)?.eventConfirmButton
            ?? places.Find(static place => !place.IsLocked && place.slot.selectedEvent.IsNull)?.slot.eventButton ?? shown.FirstOrDefault());
    }

    private ZyrelDraftStepBubble MakeLine(Template template, string words)
    {
        var line = template.Make<ZyrelDraftStepBubble>(Object);
        line.SetText(words);
        return line;
    }

    private ZyrelDraftEventSlot MakePlace(int index, DraftRefEventInfo ev, bool isLocked)
    {
        var place = placeTemplate.Make<ZyrelDraftEventSlot>(Object);
        place.Object.Name = $"Place {index + 1}";
        place.Show(ev);
        place.SetEventBoardLocked(isLocked);
        place.slot.eventButton.OnClick.Add(() => selectEventSlotDelegate?.Invoke(index));
        place.eventConfirmButton.OnClick.Add(() => confirmEventsDelegate?.Invoke());
        place.unlockButton.OnClick.Add(() => unlockEventSlotDelegate?.Invoke());
        return place;
    }

    private Button MakeOption(DraftAnswerOptionInfo option)
    {
        var button = optionTemplate.Make<Button>(Object);
        button.Object.Name = $"Option {option.id}";
        button.Object.GetBelow<Text>(withInactive: true)!.Words = option.text;
        var answer = button.Object.Add<UnhurriedAnswer>();
        button.OnClick.Add(() =>
        {
            if (answer.IsMeant) selectOptionDelegate?.Invoke(option.id);
        });
        return button;
    }

    /// <summary>One below the other, as far as it has been told.</summary>
    private void Layout()
    {
        Height = 0;
        var isRead = shownLines > lines.Count;
        for (var i = 0; i < lines.Count; i++)
        {
            Put(lines[i].rectTransform, i < shownLines);
            lines[i].SetEndIndicator(i == shownLines - 1);
        }
        foreach (var place in places) Put(place.Object.Rect!, isRead);
        foreach (var (_, button) in options) Put(button.Object.Rect!, isRead && replies.Count == 0);
        foreach (var reply in replies) Put(reply.rectTransform, isShown: true);
    }

    private void Put(Rectangle part, bool isShown)
    {
        part.Object.Active = isShown;
        if (!isShown) return;
        part.Anchored = new(0, -Height);
        Height += part.Size.Y + bubbleInterval;
    }
}
