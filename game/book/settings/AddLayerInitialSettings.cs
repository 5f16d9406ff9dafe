namespace Zyrel;

/// <summary>The settings that are asked for once, before the very first night. Here one can still turn back.</summary>
public sealed class AddLayerInitialSettings : Component
{
    private readonly TaskCompletionSource<bool> answer = new();

    public MenuSheet settings;

    public Dusk dusk;

    /// <summary>Whether the player begins.</summary>
    public Task<bool> Ask()
    {
        // Nobody is asked again. Whoever confirms twice at the title has not seen this yet.
        var begin = settings.enterButton!.Object.Add<UnhurriedAnswer>();
        settings.SetOnCloseDelegate(() =>
        {
            if (begin.IsInsistedOn) Answer(true);
        });
        settings.Show(true);
        return answer.Task;
    }

    [Callable]
    public void NotYet()
    {
        ZyrelSoundManager.TriggerSound("typewriter_select");
        dusk.Lift();
        Answer(false);
    }

    private void Answer(bool begins) => settings.Show(false, () =>
    {
        // Whoever begins leaves the title in the dusk: it would light up once more for a moment.
        if (!begins) Object.Destroy();
        answer.TrySetResult(begins);
    });
}
