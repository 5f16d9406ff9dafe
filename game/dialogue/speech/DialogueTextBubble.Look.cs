using System.Collections;

namespace Zyrel;

public sealed partial class DialogueTextBubble
{
    private const string BubbleStyleName_AutoBackground = "auto";

    /// <summary>Takes the place of the words.</summary>
    public Image? emoticonImage;

    /// <summary>Pinned to the paper of somebody who cannot be seen.</summary>
    public Image? speakerEmblem;

    /// <summary>How much larger than its picture the paper is.</summary>
    public Vector2 sizeOffsetEmoticon = new(112, 96);

    private Sprite? defaultBubbleSprite;
    private Sprite? defaultHandleSprite;
    private bool isAutoBackgroundStyle;
    private DisplayMode displayMode;

    public enum DisplayMode { Invisible, Text, Emoticon }

    /// <summary>A line that only makes things happen shows no paper.</summary>
    public void RefreshTextDisplayMode()
    {
        if (displayMode == DisplayMode.Emoticon) FitText();
        Show(HasWords ? DisplayMode.Text : DisplayMode.Invisible);
    }

    public override void SetHighlight(bool isOn)
    {
        base.SetHighlight(isOn);
        emoticonImage?.Color = bubbleImage.Color;
        speakerEmblem?.Color = bubbleImage.Color;
    }

    public override void SetFollowObject(SceneObject? target)
    {
        base.SetFollowObject(target);
        speakerEmblem?.Sprite = target?.Get<UnseenSpeaker>()?.emblem;
    }

    public IEnumerator ExecuteShowEmoticon(string emoticonKey)
    {
        var emoticon = Config.Get<DialogueTextEmoticonConfig>().GetEmoticonInfo(emoticonKey);
        if (emoticonImage is null)
        {
            Log.Warning("Emoticon not supported on this bubble.");
            yield break;
        }
        emoticonImage.Sprite = emoticon?.sprite;
        emoticonImage.UseNativeSize();
        rtransform.Size = emoticonImage.Rect.Size + sizeOffsetEmoticon;
        // Whoever asks now what it covers has to find it where it will lie.
        RefreshPosition();
        Show(DisplayMode.Emoticon);
        if (!isAutoBackgroundStyle) ZyrelSoundManager.TriggerSound(emoticon?.soundEvent);
        yield return RoutineYields.WaitForSeconds(ZData.Config.globalVarConfig.miscellaneous.emoBubbleWaitTime);
    }

    /// <summary>Puts the line on another kind of paper; the usual one for a name that nobody knows.</summary>
    public void SetBubbleStyle(string styleName)
    {
        // What has no tail is a strip of ink, whose words could not be read on paper.
        if (decorationImage is null) return;
        var style = Config.Get<DialogueTextEmoticonConfig>().GetBubbleStyleInfo(styleName);
        bubbleImage.Sprite = style?.bubbleSprite ?? defaultBubbleSprite;
        decorationImage.Sprite = style?.handleSprite ?? defaultHandleSprite;
    }

    /// <summary>For talks that one overhears. The bubble keeps it until it is free again.</summary>
    public void SetAutoBackgroundBubbleStyle()
    {
        isAutoBackgroundStyle = true;
        SetBubbleStyle(BubbleStyleName_AutoBackground);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        ShowPaper();
        ShowEmblem();
    }

    private void ShowEmblem() =>
        speakerEmblem?.Object.Active = speakerEmblem.Sprite is not null && !(decorationImage is { Enabled: true } && followObject.Alive()?.Get<UnseenSpeaker>() is { onlyFarOff: true });

    /// <summary>What is overheard leaves the picture to the screens.</summary>
    private void ShowPaper() => bubbleImage.Object.Active = displayMode != DisplayMode.Invisible && !(isBackground && Foreground.IsCovered);

    private void Show(DisplayMode mode)
    {
        displayMode = mode;
        ShowPaper();
        speechText.Enabled = mode == DisplayMode.Text;
        if (emoticonImage is not null) emoticonImage.Enabled = mode == DisplayMode.Emoticon;
    }
}
