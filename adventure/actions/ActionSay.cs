using System.Collections;

namespace Zyrel.Adventure;

/// <summary>Lets somebody say a line; without anybody it is told.</summary>
public sealed class ActionSay : ListAction
{
    public Character? Who;
    public string Text = "";

    /// <summary>Goes on by itself after a while.</summary>
    public bool IsAuto;

    private SpeechLine? line;
    private IEnumerator? saying;

    public override float Run()
    {
        if (!IsRunning) saying = Speech.Say(line = new(Who.Alive(), Text, IsAuto: IsAuto));
        IsRunning = true;
        if (!saying!.MoveNext()) return Done;
        return saying.Current is Wait wait ? wait.Seconds : NextFrame;
    }

    public override void Skip() => Break();

    protected internal override void Break()
    {
        if (IsRunning) Speech.End(line!);
    }
}
