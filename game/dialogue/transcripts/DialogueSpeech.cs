namespace Zyrel;

public enum DialogueSpeakerType { Single, Multiple }

/// <summary>What one of several speakers says.</summary>
public sealed class DialogueSpeechLine
{
    public string key = "";
    public string line = "";
}

/// <summary>Something said by one, or by several at once. Without anybody it only makes things happen.</summary>
public sealed class DialogueSpeech
{
    /// <summary>What the narrators say has a group of its own.</summary>
    public const int NarrationGroupID = -1;
    public const float DefaultAutoplayExtraDelay = 1;

    public DialogueSpeakerType speakerType;

    /// <summary>Who says it, by the key of a thing in the scene.</summary>
    public string? targetObjectKey;
    public string lineText = "";

    /// <summary>Who says what, when several speak.</summary>
    public List<DialogueSpeechLine> lines = [];

    /// <summary>Talks in different groups go on beside each other.</summary>
    public int groupID;

    /// <summary>Takes all bubbles of the group away when it is over.</summary>
    public bool isEndOfGroup;

    /// <summary>Goes on by itself; the player cannot hurry it.</summary>
    public bool autoContinue;
    public bool useAutoBackgroundBubbleStyle;

    /// <summary>How many seconds a line that goes on by itself stays when all of it can be read.</summary>
    public float extraDelay = DefaultAutoplayExtraDelay;

    /// <summary>Set when nothing is said, but the talk itself is steered.</summary>
    public DialogueSpeechExtraInfo? extraInfo;

    /// <summary>The line of the talk that names who speaks, counted from 1. What is said stands below it.</summary>
    public int refLineNumber;

    public bool isSpeechEnd;
    public Action<DialogueSpeech>? onSpeechEnd;

    public DialogueSpeech() { }

    public DialogueSpeech(DialogueSpeech template)
    {
        speakerType = template.speakerType;
        targetObjectKey = template.targetObjectKey;
        lineText = template.lineText;
        foreach (var line in template.lines) lines.Add(new() { key = line.key, line = line.line });
        groupID = template.groupID;
        isEndOfGroup = template.isEndOfGroup;
        autoContinue = template.autoContinue;
        useAutoBackgroundBubbleStyle = template.useAutoBackgroundBubbleStyle;
        extraDelay = template.extraDelay;
    }

    public bool IsSingle => speakerType == DialogueSpeakerType.Single;

    /// <summary>Whether nobody says it, so that it shows no bubble.</summary>
    public bool IsVirtual => IsSingle && SceneObjectDictionary.IsNullKey(targetObjectKey);

    public int RuntimeGroupID => IsSingle && SceneObjectDictionary.IsNarratorKey(targetObjectKey) ? NarrationGroupID : groupID;

    public bool HasSubject(string? key) => IsSingle ? targetObjectKey == key : lines.Exists(line => line.key == key);

    /// <summary>Who speaks, "plimm/korrin".</summary>
    public string GetSubjectKeysInfo() => IsSingle ? targetObjectKey ?? "" : string.Join('/', lines.Select(static line => line.key));

    /// <summary>What somebody says in it.</summary>
    public string WordsOf(string? key) => IsSingle ? lineText : lines.Find(line => line.key == key)?.line ?? "";

    /// <summary>False when other people speak there.</summary>
    public bool TakeWords(DialogueSpeech other)
    {
        if (targetObjectKey != other.targetObjectKey || lines.Count != other.lines.Count) return false;
        lineText = other.lineText;
        for (var i = 0; i < lines.Count; i++) lines[i].line = other.lines[i].line;
        return true;
    }

    /// <summary>Adds a speaker. The second one makes it a speech of several.</summary>
    public void AddSubject(string key)
    {
        if (targetObjectKey is null) targetObjectKey = key;
        else
        {
            if (IsSingle) lines.Add(new() { key = targetObjectKey });
            speakerType = DialogueSpeakerType.Multiple;
            lines.Add(new() { key = key });
        }
    }

    /// <summary>Tells whoever waits for its end, once.</summary>
    public void CallOnSpeechEndOnlyOnce()
    {
        if (isSpeechEnd) return;
        isSpeechEnd = true;
        onSpeechEnd?.Invoke(this);
    }
}

public enum DialogueExtraInfoType { None, SubActStart, SubActWait, Comment }

/// <summary>How a talk is steered: begin an act beside this one, or wait for it. Or what its writer remarks.</summary>
/// <param name="param">The name of that act, or the remark.</param>
public sealed record DialogueSpeechExtraInfo(DialogueExtraInfoType infoType, string param);
