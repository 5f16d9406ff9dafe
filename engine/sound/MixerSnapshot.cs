namespace Zyrel.Engine;

/// <summary>How loud the groups of the mixer are while something is going on. A group that is not named is at its full volume.</summary>
public sealed class MixerSnapshot
{
    public Dictionary<string, float> Volumes = [];

    internal float VolumeOf(string group) => Volumes.GetValueOrDefault(group, 1);
}
