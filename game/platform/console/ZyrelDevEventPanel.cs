namespace Zyrel;

/// <summary>A list of what can happen in a stage. The chosen row can be edited.</summary>
public abstract class ZyrelDevEventPanel<TButton> : ZyrelDevPanel where TButton : ZyrelDevRow<TButton>
{
    private readonly List<TButton> buttons = [];

    public LayoutGroup eventLayoutGroup;
    public Template eventButtonTemplate;
    public ToggleGroup eventButtonToggleGroup;
    public Text eventStateLabel;
    public HoverableToggle activeToggle;

    /// <summary>Lets the chosen event happen while one plays, with all that the player then sees.</summary>
    public Button happenButton;

    public abstract void Init(StageIDPair stage);

    /// <summary>Tells how the chosen event stands now.</summary>
    public abstract void RefreshEventState();

    protected abstract void OnToggleActive(bool isOn);
    protected abstract void LetHappen();
    protected abstract StampInfo GetStampInfo(TButton button);

    /// <summary>Nothing is chosen yet: the same number means something else in each stage.</summary>
    protected void InitEventButtons(IEnumerable<TButton> rows, Action<TButton> onChosen)
    {
        activeToggle.OnChange.Set(OnToggleActive);
        happenButton.OnClick.Set(() =>
        {
            ZData.ToggleDevConsole();
            LetHappen();
        });
        DestroyAll(buttons);
        OnHoverEventButton(null);
        foreach (var row in rows)
        {
            row.button.OnChange.Add(isOn =>
            {
                if (isOn) onChosen(row);
            });
            row.SetHoverDelegate(OnHoverEventButton);
            buttons.Add(row);
        }
        RefreshEventState();
    }

    protected HoverableToggle CloneEventButton() => CloneToggle(eventButtonTemplate, eventLayoutGroup, eventButtonToggleGroup);
    protected void OnHoverEventButton(TButton? button) => tipLabel.Words = button is null ? "" : GetStampInfo(button).text;

    protected void ShowState(bool isActive, string words)
    {
        eventStateLabel.Words = words;
        activeToggle.SetWithoutNotify(isActive);
    }
}
