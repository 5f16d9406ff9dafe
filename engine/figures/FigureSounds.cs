namespace Zyrel.Engine;

/// <summary>Makes a sound whenever the figure beside it passes an event of its clips, such as "step".</summary>
public sealed class FigureSounds : Component
{
    private Puppet? puppet;
    private int last = -1;

    public string On { get; set; } = "step";

    /// <summary>What may be heard; never the same twice in a row, unless there is only one.</summary>
    public SoundClip[] Sounds { get; set; } = [];
    public float Volume { get; set; } = 1;

    protected override void OnEnable()
    {
        puppet = Get<Figure>()!.Puppet;
        puppet.Passed += Play;
        if (!puppet.Skeleton.Art.Clips.Values.Any(clip => Array.Exists(clip.Events, passed => passed.Name == On)))
            Log.Error($"FigureSounds: no clip of {puppet.Skeleton.Art.Key} passes \"{On}\"", this);
    }

    protected override void OnDisable() => puppet!.Passed -= Play;

    private void Play(string name)
    {
        if (name != On || Sounds.Length == 0) return;
        last = (last + 1 + Chance.Below(Math.Max(1, Sounds.Length - 1))) % Sounds.Length;
        Get<AudioSource>()?.PlayOnce(Sounds[last], Volume);
    }
}
