namespace Zyrel;

/// <summary>Plays talks that are written while the game runs.</summary>
public static class ZyrelRuntimeTranscript
{
    private static readonly ActionZyrelTranscript templateAction = new();
    private static ActionList? list;

    // A new scene has not got what the old talk still waits for.
    static ZyrelRuntimeTranscript() => Scenes.Changing += static _ => list.Alive()?.Kill();

    public static void RunActionListWithTranscript(string transcript)
    {
        templateAction.transcript = transcript;
        (list.Alive() ?? (list = Make())).Run();
    }

    private static ActionList Make() =>
        Scenes.Lasting.Make(nameof(ZyrelRuntimeTranscript)).Add<ActionList>(static made => made.Actions.Add(templateAction));
}
