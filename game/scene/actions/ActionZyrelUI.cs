namespace Zyrel;

/// <summary>Lets a list use the game's own screens: explain something, turn to a page, darken the picture, open a minigame.</summary>
[ShortForm("explain {intParam1}", "uiActionType: triggerUIGuide")]
[ShortForm("page {intParam1}", "uiActionType: goToBookPage", "boolParam1: true")]
[ShortForm("dark within {floatParam1}", "uiActionType: canvasBlackout", "boolParam1: true")]
[ShortForm("light within {floatParam1}", "uiActionType: canvasBlackout")]
[ShortForm("show detail {intParam1}", "uiActionType: showItemDetailPopup")]
[ShortForm("play {stringParam1}", "uiActionType: showMinigame")]
[ShortForm("played by {stringParam1}", "uiActionType: changeRoleIcon")]
public sealed partial class ActionZyrelUI : ListAction
{
    /// <summary>What it does.</summary>
    public enum ZyrelUIActionType
    {
        TriggerUIGuide, GoToBookPage, OpenStageEntrance, UIBlock, CanvasBlackout, ShowUnlockedPages,
        ShowItemDetailPopup, ChangeRoleIcon, RestrictInteraction, PostProcessVolume, AllowPauseOnDialogOptions, ShowMinigame,
    }

    private Func<bool>? isUnderWay;

    public ZyrelUIActionType uiActionType;

    /// <summary>A guide, a page from 1, a storyline with its stage, or something to be looked at closely.</summary>
    public int intParam1;
    public int intParam2;

    /// <summary>On or off; for pages, whether one sees them turn.</summary>
    public bool boolParam1;

    /// <summary>Darkens the whole stage, and not a canvas of its own.</summary>
    public bool boolUseDefault = true;

    /// <summary>In seconds.</summary>
    public float floatParam1;

    /// <summary>Who is played from now on, or the key of a minigame.</summary>
    public string stringParam1 = "";
    public Canvas? refCanvas;
    public PictureVolume? ppVolume;

    /// <summary>Goes on only when the player has done with it.</summary>
    public bool waitUntilFinished = true;

    public override string Title => "Zyrel UI";
    public override string Description => "Run Zyrel UI related action.";

    public override float Run()
    {
        if (!IsRunning) isUnderWay = ExecuteUIAction();
        IsRunning = true;
        return isUnderWay?.Invoke() == true ? NextFrame : Done;
    }

    /// <summary>Answers how to find out whether it still goes on; null when there is nothing to wait for.</summary>
    private Func<bool>? ExecuteUIAction()
    {
        var bridge = FrameworkEventHandler.Instance;
        switch (uiActionType)
        {
            case ZyrelUIActionType.TriggerUIGuide: return TriggerUIGuide();
            case ZyrelUIActionType.GoToBookPage: return GoToBookPage();
            case ZyrelUIActionType.OpenStageEntrance: return OpenStageEntrance();
            case ZyrelUIActionType.CanvasBlackout: return FadeCanvas();
            case ZyrelUIActionType.ShowUnlockedPages: return ShowUnlockedPages();
            case ZyrelUIActionType.ShowItemDetailPopup: return ShowItemDetailPopup();
            case ZyrelUIActionType.ShowMinigame: return ShowMinigame();
            case ZyrelUIActionType.UIBlock:
                UINavigator.SetUIBlock(boolParam1);
                break;
            case ZyrelUIActionType.ChangeRoleIcon:
                ZData.Runtime.stageSession.SetRoleName(stringParam1);
                break;
            case ZyrelUIActionType.RestrictInteraction:
                bridge?.InteractionSystem?.isInteractionRestricted = boolParam1;
                break;
            case ZyrelUIActionType.PostProcessVolume:
                CameraCache.TweenPPVolumeWeight(ppVolume, floatParam1, boolParam1 ? 1 : 0);
                break;
            case ZyrelUIActionType.AllowPauseOnDialogOptions:
                bridge?.StageUI?.AllowPauseOnDialogOptions = boolParam1;
                break;
        }
        return null;
    }
}
