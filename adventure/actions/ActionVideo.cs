namespace Zyrel.Adventure;

/// <summary>Shows a clip, and goes on when it has ended. Its object is only there meanwhile.</summary>
public sealed class ActionVideo : ListAction
{
    public VideoPlayer Player;

    public override float Run()
    {
        if (!IsRunning)
        {
            IsRunning = true;
            Player.Object.Active = true;
            Player.Play();
        }
        if (Player.Alive() is { IsPlaying: true }) return NextFrame;
        Break();
        return Done;
    }

    /// <summary>Who skips it has seen enough.</summary>
    public override void Skip() => Break();

    protected internal override void Break()
    {
        if (Player.Alive() is not { } player) return;
        player.Stop();
        player.Object.Active = false;
    }
}
