using System.Collections;

namespace Zyrel;

/// <summary>Something that a line does at one point of its text: show the next words, pause, knock, open a door.</summary>
public abstract class DialogueLineInstruction
{
    /// <summary>Whether a line that the player skips does it all the same.</summary>
    public virtual bool ExecuteOnSkip => true;

    /// <summary>Takes no time; otherwise the line waits for its end.</summary>
    public virtual bool ImmediateInstruction => true;

    public bool isStarted { get; private set; }

    /// <summary>Who plays the line.</summary>
    public DialogueLineInstructionProcessor Processor { get; internal set; } = null!;

    public IEnumerator Execute()
    {
        isStarted = true;
        return Play();
    }

    /// <summary>Brings about at once what it would have led to.</summary>
    public void DoSkip()
    {
        isStarted = true;
        Act();
    }

    public virtual void Skip()
    {
        if (ExecuteOnSkip && !isStarted) DoSkip();
    }

    /// <summary>The keys of the things that it will look for. The checks of the content ask.</summary>
    public virtual IEnumerable<string> GetTargetObjectKeys() => [];

    /// <summary>What it calls a thing that it makes; later marks may look for that.</summary>
    public virtual string NewObjectKey => "";

    /// <summary>What is wrong with it as it is written; null when nothing is.</summary>
    public virtual string? GetValidationInfo() => null;

    /// <summary>Does its work, or begins what takes time.</summary>
    protected virtual void Act() { }

    /// <summary>Does it in its own time, when the line waits for it.</summary>
    protected virtual IEnumerator Play()
    {
        Act();
        yield break;
    }

    protected static string? FindFault(string soundEvent) =>
        ZData.Config.soundConfig.GetSoundEvent(soundEvent) is null ? $"Sound event not found: {soundEvent}" : null;

    protected DialogueTextBubble? RefBubble => Processor.textBubble.Alive();

    /// <summary>Whom it is about: the speaker, unless the line has named somebody else.</summary>
    protected SceneObject? GetSubject() => Processor.OverrideSubject.Alive() ?? RefBubble?.GetSubject();
    protected T? GetSubject<T>() where T : class => GetSubject()?.Get<T>();

    protected static SceneObject? GetTarget(string? key) =>
        string.IsNullOrEmpty(key) ? null : SceneObjectDictionary.Instance?.GetSceneObject(key);
    protected static T? GetTarget<T>(string? key) where T : class => GetTarget(key)?.Get<T>();
}

/// <summary>A mark that nobody knows.</summary>
public sealed class DialogueLineInstructionInvalid : DialogueLineInstruction
{
    private readonly string fault;

    public DialogueLineInstructionInvalid(string key, string value) => Log.Error(fault = $"Invalid DialogueInstruction: {key}:{value}");

    public override bool ExecuteOnSkip => false;
    public override string GetValidationInfo() => fault;
}
