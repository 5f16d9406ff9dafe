namespace Zyrel.Engine;

/// <summary>Shows the chosen option, and all of them in a list when clicked.</summary>
public class Dropdown : Selectable, IPointerClick, ISubmit
{
    /// <summary>Kept free between an open list and the edge of the screen.</summary>
    private const float Margin = 24;

    public List<string> Options = [];
    public Text? Label;

    /// <summary>The pattern of the list: switched off, and somewhere in it a toggle with a text as the pattern of an item. With a scroll view, it is never higher than there is room.</summary>
    public SceneObject List;
    public Event<int> OnChange = new();

    private int value;
    private SceneObject? blocker;
    private SceneObject? list;

    /// <summary>The number of the chosen option.</summary>
    public int Value
    {
        get => value;
        set
        {
            if (this.value == value) return;
            SetWithoutNotify(value);
            if (Object.Scene is not null) OnChange.Invoke(value);
        }
    }

    public bool IsOpen => list.Alive() is not null;

    public void SetWithoutNotify(int value)
    {
        this.value = value;
        ShowValue();
    }

    [Callable]
    public void Show()
    {
        if (IsOpen || !IsInteractable || Options.Count == 0) return;
        list = MakeList();
        var pattern = list.GetBelow<Toggle>(withInactive: true)!;
        Toggle? chosen = null;
        for (var i = 0; i < Options.Count; i++)
            if (MakeItem(pattern, i) is var item && i == value) chosen = item;
        pattern.Object.Destroy();
        list.Active = true;
        Layout.Rebuild(list);
        KeepOnScreen(list.Rect!, list.GetBelow<ScrollView>());
        if (chosen is not null) list.GetBelow<ScrollView>()?.Reveal(chosen.Object.Rect!);
        blocker = MakeBlocker();
        list.MoveToFront();
    }

    [Callable]
    public void Hide()
    {
        if (IsOpen) DestroyList();
    }

    public virtual void OnPointerClick(Pointer pointer) => Show();
    public virtual void OnSubmit() => Show();

    /// <summary>Makes the empty list where its pattern is, but in front of everything on the canvas.</summary>
    protected virtual SceneObject MakeList()
    {
        var made = List.Copy();
        made.Rect!.Unpin();
        made.SetParent(Front, keepWorld: true);
        made.Add<DropdownList>(opened => opened.Owner = this);
        return made;
    }

    /// <summary>Makes one item from its pattern.</summary>
    protected virtual Toggle MakeItem(Toggle pattern, int index)
    {
        var item = pattern.Object.Copy().Get<Toggle>()!;
        item.Object.Name = $"{index}";
        item.Object.Active = true;
        item.Group = null;
        if (item.Object.GetBelow<Text>(withInactive: true) is { } text) text.Words = Options[index];
        item.SetWithoutNotify(index == value);
        item.OnChange.Add(_ =>
        {
            Hide();
            Value = index;
        });
        return item;
    }

    /// <summary>Makes what keeps the pointer from the rest of the screen; clicking it closes the list.</summary>
    protected virtual SceneObject MakeBlocker()
    {
        var made = new SceneObject("Blocker", Front);
        made.Rect!.Anchor = Anchor.Fill;
        made.Add<HitArea>();
        made.Add<Button>().OnClick.Add(Hide);
        return made;
    }

    protected virtual void DestroyList()
    {
        list?.Destroy();
        blocker?.Destroy();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowValue();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Hide();
    }

    private SceneObject Front => Object.GetAbove<Canvas>()!.Root.Object;

    /// <summary>A list that would end below the screen opens upwards, if there is more room.</summary>
    private void KeepOnScreen(Rectangle opened, ScrollView? scroll)
    {
        var (own, scale) = (Object.Rect!.ScreenArea, Object.GetAbove<Canvas>()!.Scale);
        var gap = own.Min.Y - opened.ScreenArea.Max.Y;
        var taken = gap + Margin * scale;
        var (below, above) = (own.Min.Y - taken, Screen.Height - own.Max.Y - taken);
        if (scroll is not null) opened.Size += new Vector2(0, scroll.Content.Height - scroll.Object.Rect!.Height);
        var isUpwards = opened.ScreenArea.Size.Y > below && above > below;
        if (scroll is not null)
        {
            var missing = opened.ScreenArea.Size.Y - (isUpwards ? above : below);
            scroll.Bar?.Object.Active = missing > 0;
            if (missing > 0) opened.Size -= new Vector2(0, missing / scale);
        }
        if (isUpwards) opened.Anchored += new Vector2(0, (own.Max.Y + gap - opened.ScreenArea.Min.Y) / scale);
    }

    private void ShowValue()
    {
        if (Label is not null && Object.Scene is not null) Label.Words = value >= 0 && value < Options.Count ? Options[value] : "";
    }
}

/// <summary>The open list of a dropdown.</summary>
internal sealed class DropdownList : Component
{
    public Dropdown Owner;

    private SceneObject? seen;

    /// <summary>The way back closes the list, whatever is selected. What keys select comes into sight.</summary>
    protected override void OnUpdate()
    {
        if (UIEvents.IsCancelPressed()) Owner.Hide();
        if (seen == UIEvents.Selected) return;
        seen = UIEvents.Selected;
        if (seen?.IsWithin(Object) == true) Object.GetBelow<ScrollView>()?.Reveal(seen.Rect!);
    }
}
