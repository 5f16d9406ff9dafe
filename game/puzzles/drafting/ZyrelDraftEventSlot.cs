using System.Collections;

namespace Zyrel;

/// <summary>A place in a draft for something that happened, and what that was. It may have to be paid for first.</summary>
public sealed class ZyrelDraftEventSlot : Component
{
    private bool isSelected;

    public ZyrelReasonEventSlot slot;
    public Text eventText;
    public string eventText_Empty = "";
    public string eventText_Select = "";

    /// <summary>Types the answer in.</summary>
    public Button eventConfirmButton;
    public CanvasGroup eventLockedMask;
    public Image eventUnlockIcon;
    public Button unlockButton;

    public bool IsLocked => eventLockedMask.Object.Active;
    public bool IsConfirmable => Confirming.IsShown;

    private PadlockCover Padlock => field ??= new(eventLockedMask, eventUnlockIcon, this);
    private PoppingPart Confirming => field ??= new(eventConfirmButton.Object.Rect!, this);

    public void Show(DraftRefEventInfo ev)
    {
        slot.Show(new(ev));
        RefreshText();
    }

    public void Fill(DraftRefEventInfo ev)
    {
        slot.Fill(new(ev));
        RefreshText();
    }

    public void SetSelected(bool isSelected)
    {
        this.isSelected = isSelected;
        slot.SetSelected(isSelected);
        RefreshText();
    }

    public void ShowConfirmButton(bool isShown)
    {
        if (isShown != IsConfirmable) Confirming.Show(isShown);
    }

    public void SetEventBoardLocked(bool isLocked)
    {
        Padlock.SetLocked(isLocked);
        RefreshText();
    }

    public IEnumerator AnimateUnlock() => Padlock.Open();

    private void RefreshText() =>
        eventText.Words = IsLocked ? "" : !slot.selectedEvent.IsNull ? slot.selectedEvent.Card?.text ?? "" : isSelected ? eventText_Select : eventText_Empty;
}
