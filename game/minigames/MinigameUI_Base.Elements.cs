namespace Zyrel;

/// <remarks>Its pieces: which can be pressed, and which one the player has picked for a second step.</remarks>
public abstract partial class MinigameUI_Base
{
    /// <summary>All pieces of the template, in its order.</summary>
    protected List<MinigameUIElement> elements { get; private set; }
    protected MinigameUIElement? selectedElement { get; private set; }

    /// <summary>A piece is in hand, and waits for a second one.</summary>
    protected virtual bool IsHolding => selectedElement is not null;

    /// <summary>Those that can be pulled, onto another one or anywhere. All others are buttons.</summary>
    protected virtual IEnumerable<MinigameUIElement> Pulled => [];

    /// <summary>A piece was clicked, tapped or confirmed.</summary>
    protected virtual void OnClickElement(MinigameUIElement element)
    {
        ZyrelSoundManager.TriggerSound(selectedElement is null ? "typewriter_type" : "typewriter_click");
        if (selectedElement is null) SetSelectedElement(element);
    }

    /// <summary>Picks a piece; null puts the picked one down again.</summary>
    protected virtual void SetSelectedElement(MinigameUIElement? element)
    {
        selectedElement?.SetSwappingImage(false);
        selectedElement = element;
        element?.SetSwappingImage(true);
        ShowWayOn();
    }

    /// <summary>Whoever takes up another device begins anew. If that was by the key for "back", it has done enough.</summary>
    protected virtual void OnInputMethodChange()
    {
        // "Confirm" is a click on what the mouse has lit, also with something in hand.
        if (ZyrelInput.confirm && (ZyrelInput.IsConsumed || UIEvents.Selected is not null)) return;
        if (StepBack() && ZyrelInput.cancel) ZyrelInput.MarkConsumed();
        if (selectedElement is not null) SetSelectedElement(null);
    }

    /// <summary>Where a piece is let go, the next one is meant.</summary>
    protected virtual void OnDropElement(MinigameUIElement? onto)
    {
        if (!IsHolding) return;
        if (onto is { Interactable: true }) onto.ForceClick();
        else StepBack();
    }

    private void PrepareElements()
    {
        elements = Object.GetAllBelow<MinigameUIElement>(withInactive: true);
        foreach (var element in elements)
        {
            if (element.key == "") element.key = element.Object.Name;
            element.onClick = OnClickElement;
        }
        foreach (var element in Pulled) element.onDrop = OnDropElement;
        if (navi.selectables.Count == 0 && elements.Count > 0) navi.SetCandidates(elements);
        WhileEnabled(() => ZyrelUI.OnInputMethodChange += OnInputMethodChange, () => ZyrelUI.OnInputMethodChange -= OnInputMethodChange);
    }
}
