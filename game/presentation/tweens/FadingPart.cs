namespace Zyrel;

/// <summary>A part of a screen that comes and goes softly. It can be used as soon as it comes, and no longer once it goes.</summary>
public sealed class FadingPart : Component
{
    private const float FadeTime = 0.15f;

    private CanvasGroup Group => Object.GetOrAdd<CanvasGroup>();

    public void Show(bool show)
    {
        Group.Interactable = Group.BlocksPointer = show;
        if (!show || Object.Active) return;
        Group.Alpha = 0;
        Object.Active = true;
    }

    protected override void OnUpdate()
    {
        var (group, step) = (Group, Clock.Delta / FadeTime);
        group.Alpha = Math.Clamp(group.Alpha + (group.Interactable ? step : -step), 0, 1);
        if (!group.Interactable && group.Alpha == 0) Object.Active = false;
    }
}
