namespace Zyrel;

/// <summary>A memory as a stamp. As long as it is not found, there is only a gap for it.</summary>
public sealed class MemorieStamp : HoverableUI, IPointerClick, ISubmit
{
    public enum LabelType { Check, Page }

    public delegate void MemorieStampDelegate(MemorieStamp stamp);

    private static readonly Vector2 hoverWay = new(0, 16);

    /// <summary>Turns the pencil of the gap into ink.</summary>
    private static readonly Color ink = Color.Parse("#2F4270")!.Value;

    /// <summary>The part that rises when it is looked at.</summary>
    public Rectangle root;
    public Image icon;
    public Image gap;

    /// <summary>Lies behind the one that is looked at.</summary>
    public Image chosenSheet;

    /// <summary>The sheet behind a new one, and the star on it.</summary>
    public Image boardSelected;
    public Image newMark;

    public PageIndicatorFlex pageIndicator;
    public Rectangle labelBox;
    public Text labelText;

    /// <summary>Where the label hangs, and where when there are dots in its way.</summary>
    public Rectangle labelPointNormal;
    public Rectangle labelPointMultipage;

    /// <summary>Moves it under a finger or the mouse.</summary>
    public Animator? pressAnimator;
    public string tipShow = "";
    public string tipPage = "";

    private MemorieStampDelegate? onClick;
    private ZyrelUITweener? rootTweener;

    /// <summary>Its place in the group.</summary>
    [Runtime] public int Index { get; set; }
    [Runtime] public int ID { get; private set; }

    private bool HasPages => pageIndicator.Object.Active;

    public void SetID(int id)
    {
        ID = id;
        icon.Sprite = ZData.Config.memoriesConfig.Get(id)?.icon;
        icon.Enabled = ZData.Save.memoriesSave.IsCollected(id);
        gap.Enabled = !icon.Enabled;
        SetHighlight(ZData.Save.memoriesSave.IsNew(id));
    }

    public void SetHighlight(bool isNew) => boardSelected.Enabled = newMark.Enabled = isNew;
    public void SetClickDelegate(MemorieStampDelegate callback) => onClick = callback;

    /// <summary>A single page needs no dot.</summary>
    public void SetPageIndicatorCount(int count)
    {
        pageIndicator.Object.Active = count > 1;
        if (HasPages) pageIndicator.SetCount(count);
    }

    /// <param name="index">-1 when none is open.</param>
    public void SetPageIndicatorIndex(int index)
    {
        if (HasPages) pageIndicator.SetActiveIndex(index);
    }

    public void ShowLabel(bool isShown) => labelBox.Object.Active = isShown;

    public void SetLabelType(LabelType type)
    {
        labelBox.Object.SetParent((HasPages ? labelPointMultipage : labelPointNormal).Object);
        labelText.Words = type == LabelType.Page ? tipPage : tipShow;
    }

    public override void OnPointerDown(Pointer pointer)
    {
        base.OnPointerDown(pointer);
        if (IsInteractable) pressAnimator?.SetTrigger("Pressed");
    }

    public override void OnPointerUp(Pointer pointer)
    {
        base.OnPointerUp(pointer);
        pressAnimator?.SetTrigger("Normal");
    }

    public void AnimateHover(bool isIn)
    {
        chosenSheet.Enabled = isIn;
        // On lamp yellow a pencil could not be read.
        gap.Color = isIn ? ink : Color.White;
        rootTweener ??= new(root, this);
        rootTweener.AniCurve = isIn ? ZyrelAnimationCurves.Presets.ExpoEaseOut : ZyrelAnimationCurves.Presets.ExpoEaseIn;
        rootTweener.AnimateRT(0.2f, 1, isIn ? hoverWay : Vector2.Zero);
    }

    public void OnPointerClick(Pointer pointer) => OnSubmit();

    public void OnSubmit()
    {
        if (IsInteractable) onClick?.Invoke(this);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Initialize();
    }
}
