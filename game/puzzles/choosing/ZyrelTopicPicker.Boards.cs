namespace Zyrel;

/// <summary>One thinks on a board of its own, which takes the place of the sheet meanwhile.</summary>
public sealed partial class ZyrelTopicPicker
{
    private readonly Dictionary<Template, SceneObject> boards = [];
    private IThinkingScreen? board;

    private void Think(IThinkingTopic topic, ZyrelVoidDelegate onDone)
    {
        var template = kinds.Find(kind => kind.IsFor(topic))!.screen;
        if (!boards.TryGetValue(template, out var screen)) boards.Add(template, screen = template.Make(Object));
        screen.Active = true;
        board = screen.GetBelow<IThinkingScreen>(withInactive: true)!;
        board.Open(topic, () =>
        {
            screen.Active = false;
            onDone();
        });
    }
}
