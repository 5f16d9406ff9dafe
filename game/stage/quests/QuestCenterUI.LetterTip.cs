namespace Zyrel;

/// <summary>Says over a letter in the rack which quest it is about.</summary>
public sealed partial class QuestCenterUI
{
    /// <summary>To the sides of the screen, in canvas units.</summary>
    private const float Margin = 64;

    private ZyrelUITweener? hoverRtTweener;
    private ZyrelUITweener? hovertipTweener;

    /// <summary>Its first child is the sheet, which stays on the screen whatever it points at.</summary>
    public ZyrelDraftInfoBar hoverInfoBar;

    private PoppingPart LetterTip => field ??= new(hoverInfoBar.rectTransform, this);
    private Rectangle Sheet => hoverInfoBar.Object.Children[0].Rect!;

    private void OnHoverStage(HoverableUI letter, bool isIn)
    {
        if (isIn && !ZyrelUI.IsTouch) ZyrelSoundManager.TriggerSound("event_focus");
        var index = isIn && !ZyrelUI.IsTouch ? stages.IndexOf((StoryGridRoleStamp)letter) : -1;
        SetHovertipIndex(index >= 0 && candidateIdps[index].IsQuestStarted ? index : -1);
    }

    private void SetHovertipIndex(int index)
    {
        var box = hoverInfoBar.rectTransform;
        if (index < 0)
        {
            LetterTip.Show(false);
            return;
        }
        var place = new Vector2(PlaceOf(index), 0);
        hoverRtTweener ??= MakeSlider(box);
        if (!box.Object.Active) hoverRtTweener.SetRT(box.LocalScale, place, offsetFromInitAp: true);
        LetterTip.Show(true);
        hoverInfoBar.SetInfoBar(candidateIdps[index]);
        hoverInfoBar.SetCurrentStageTip(IsPlayed(candidateIdps[index]));
        hoverRtTweener.AnimateRT(0.15f, 1, place);
        AnimateRestrictBoxPosition(place.X, 0.15f);
    }

    private void AnimateRestrictBoxPosition(float target, float time)
    {
        var rack = hoverInfoBar.Object.Parent!.Rect!;
        var (middle, half) = (rack.Area.Center.X + target, Sheet.Width / 2 + Margin);
        var (left, right) = (rack.FromScreen(Vector2.Zero).X - middle + half, rack.FromScreen(Screen.Size).X - middle - half);
        (hovertipTweener ??= MakeSlider(Sheet)).AnimateRT(time, 1, new(right < 0 ? right : Math.Max(left, 0), 0));
    }

    private ZyrelUITweener MakeSlider(Rectangle rect) => new(rect, this) { ApplyTweenScale = false, AniCurve = ZyrelAnimationCurves.Presets.QuartEaseOut };
}
