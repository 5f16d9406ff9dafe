namespace Zyrel;

/// <summary>[ptplay:rain], [ptstop:rain] and [ptpause:rain] for what drifts through the air; [ptgroup:boiler:left:2] lets the second plume of a pipe blow instead of its others.</summary>
public sealed class DialogueInstructionParticle(string particleKey, DialogueInstructionParticle.ParticleAction action) : DialogueLineInstruction
{
    public enum ParticleAction { Play, Stop, Pause, GroupSwitch }

    private readonly string[] parts = particleKey.Split(':');

    public override IEnumerable<string> GetTargetObjectKeys() => [action == ParticleAction.GroupSwitch ? parts[0] : particleKey];
    public override string? GetValidationInfo() => action == ParticleAction.GroupSwitch && parts.Length != 3 ? "ptgroup param format error" : null;

    protected override void Act()
    {
        if (action == ParticleAction.GroupSwitch)
        {
            // Writers count from 1; 0 lets none of them blow.
            if (parts is [var key, var pipe, var number]) GetTarget<ZyrelPipelineSceneObject>(key)?.SetPipeParticle(pipe, (int.TryParse(number, out var plume) ? plume : 0) - 1);
            return;
        }
        var particles = GetTarget<Particles>(particleKey);
        if (action == ParticleAction.Play) particles?.Play();
        else if (action == ParticleAction.Stop) particles?.Stop();
        else particles?.Pause();
    }
}
