namespace Zyrel;

/// <summary>A place on a map: still unknown, or with its picture once it is written in.</summary>
public sealed partial class GeographyNoteRing : HoverableUI
{
    public new enum State { Locked, UnlockedNew, Unlocked }

    public Image iconLocked;
    public Image iconUnlocked;

    /// <summary>Lies behind what was just written in, and behind what was never offered before.</summary>
    public Image iconUnlockedNew;
    public Image iconFocus;
    public Image iconImage;
    public Text? textName;

    [Runtime] public int GeoNoteID { get; set; }

    public void SetText(string text) => textName?.Words = text;
    public void SetNewGlow(bool isShown) => iconUnlockedNew.Object.Active = isShown;
    public void SetFocus(bool isShown) => iconFocus.Object.Active = isShown;

    public void SetIcon(Sprite? sprite)
    {
        iconImage.Sprite = sprite;
        if (sprite is null) iconImage.Object.Active = false;
    }

    public void SetState(GeographyNoteState note, bool isNew) =>
        SetState(note != GeographyNoteState.Unlocked ? State.Locked : isNew ? State.UnlockedNew : State.Unlocked);

    public void SetState(State state)
    {
        iconLocked.Object.Active = state == State.Locked;
        iconUnlocked.Object.Active = iconImage.Object.Active = state != State.Locked;
        SetNewGlow(state == State.UnlockedNew);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Initialize();
    }
}
