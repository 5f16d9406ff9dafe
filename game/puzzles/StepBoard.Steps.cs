namespace Zyrel;

/// <summary>The steps gone so far, one below the other. The last one is where the player stands.</summary>
public abstract partial class StepBoard<TView, TStep>
{
    private readonly List<TView> views = [];

    public Template stepTemplate;

    /// <summary>Holds all steps, and moves so that the present one can be seen.</summary>
    public Rectangle column;

    protected abstract List<TStep> Steps { get; }

    /// <summary>The step that the player looks at.</summary>
    protected int Current { get; private set; }
    protected TView View => views[Current];

    /// <param name="above">The step before, below which this one belongs.</param>
    protected abstract void Fill(TView view, TStep step, TView? above);
    protected abstract void MoveTo(int step);

    protected void Begin(IThinkingTopic topic, IEnumerable<StageIDPair> stages, bool isForReasoning)
    {
        infoBar.SetInfoBar(topic);
        eventPicker.Init(topic, stages, isForReasoning);
        foreach (var view in views) view.Object.Destroy();
        views.Clear();
        AddViews();
        ShowStep(views.Count - 1);
    }

    /// <summary>Shows what has been added to the steps.</summary>
    protected void AddViews()
    {
        for (var i = views.Count; i < Steps.Count; i++)
        {
            var view = stepTemplate.Make<TView>(column.Object);
            view.Object.Name = $"Step {i + 1}";
            Fill(view, Steps[i], views.LastOrDefault());
            views.Add(view);
        }
    }

    protected virtual void ShowStep(int index)
    {
        (Current, CurrentEventSlotIndex) = (index, -1);
        (prevButton.Interactable, nextButton.Interactable) = (index > 0, index < views.Count - 1);
        for (var i = 0; i < views.Count; i++)
        {
            var group = views[i].Object.GetOrAdd<CanvasGroup>();
            group.Interactable = group.BlocksPointer = i == index;
        }
    }
}
