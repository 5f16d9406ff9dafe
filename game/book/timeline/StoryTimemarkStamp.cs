using System.Collections;

namespace Zyrel;

/// <summary>A person on the map, who stands for all that one can tell of them at this place and time.</summary>
public sealed class StoryTimemarkStamp : HoverableUI, ITimemarkSign
{
    public delegate void OnClickTimemarkDelegate(StoryTimemarkStamp stamp);

    /// <summary>Both are there while something about this person is new.</summary>
    public SceneObject boardGlow;
    public SceneObject newmark;
    public SceneObject boardSelected;
    public Image roleIcon;

    /// <summary>Turns to the next thing to tell, where there are several.</summary>
    public Button switchButton;

    private static readonly (float From, float To)[] pulses = [(1, 1.16f), (1.16f, 1), (1, 1.08f), (1.08f, 1), (1, 1.04f), (1.04f, 1)];
    private readonly List<int> refIDs = [];
    private OnClickTimemarkDelegate? onClickDelegate;

    [Runtime] public string? MapSlot { get; set; }
    [Runtime] public string? RoleKey { get; set; }

    private CanvasGroup canvasGroup => Object.GetOrAdd<CanvasGroup>();

    public void AddRefID(int id)
    {
        if (!HasRefID(id)) refIDs.Add(id);
    }

    public int GetRefIDCount() => refIDs.Count;
    public int GetRefID(int index) => refIDs[index];
    public bool HasRefID(int id) => refIDs.Contains(id);

    public void ClearIdentifier()
    {
        refIDs.Clear();
        MapSlot = RoleKey = null;
    }

    public void SetSwitchButtonEnabled(bool isEnabled) => switchButton.Enabled = isEnabled;
    public void SetClickDelegate(OnClickTimemarkDelegate? callback) => onClickDelegate = callback;
    public void SetIcon(Sprite? sprite) => roleIcon.Sprite = sprite;
    public void SetGlow(bool isShown) => boardGlow.Active = newmark.Active = isShown;
    public void SetAlpha(float alpha) => canvasGroup.Alpha = alpha;

    public void SetSelected(bool isSelected)
    {
        if (isSelected && !boardSelected.Active) ZyrelSoundManager.TriggerSound("event_focus");
        boardSelected.Active = isSelected;
    }

    public void TweenScale(float factor, float scaleFrom, float scaleTo)
    {
        var scale = float.Lerp(scaleFrom, scaleTo, ZyrelAnimationCurves.Presets.CubicEaseInOut.At(factor));
        rectTransform.LocalScale = new(scale, scale, 1);
    }

    protected override void OnStart()
    {
        Initialize();
        switchButton.OnClick.Add(() => onClickDelegate?.Invoke(this));
    }

    /// <summary>Something new is known of this person. For the page to run: the stamp may be hidden meanwhile, and would keep its size.</summary>
    public IEnumerator Ani_NewTimemark()
    {
        ZyrelSoundManager.TriggerSound("pop_click");
        SetAlpha(1);
        foreach (var (from, to) in pulses)
            yield return ZyrelTweenHelper.DelegateTweenRoutine(0.1f, part => TweenScale(part, from, to));
    }
}

/// <summary>Lies on a person's place on the map. Without a place it waits to be used again.</summary>
public interface ITimemarkSign
{
    string? MapSlot { get; set; }
    string? RoleKey { get; set; }
}
