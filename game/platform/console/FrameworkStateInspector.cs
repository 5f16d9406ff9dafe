using System.Text;

namespace Zyrel;

/// <summary>Tells developers, frame by frame, what the adventure is busy with.</summary>
public sealed class FrameworkStateInspector : Component
{
    /// <summary>Off, it keeps what it saw last.</summary>
    public bool updateStates = true;
    public Text words;

    public static string Describe()
    {
        var text = new StringBuilder()
            .AppendLine($"State: {StateHandler.State}")
            .AppendLine($"Camera: {MainCamera.Current?.Attached}")
            .AppendLine($"Player: {Player.Current}")
            .AppendLine($"Conversation: {Conversation.Current}")
            .AppendLine("Lists:");
        foreach (var list in ActionList.Running) text.AppendLine($"    {list}");
        return text.ToString();
    }

    [Callable]
    public void Toggle() => updateStates = !updateStates;

    protected override void OnUpdate()
    {
        if (updateStates) words.Words = Describe();
    }
}
