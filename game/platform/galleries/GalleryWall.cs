namespace Zyrel;

/// <summary>Brings the second wall of the gallery to life, where controls are tried that need a screen to lead them.</summary>
public sealed class GalleryWall : Component
{
    /// <summary>Each has its tip in a text below it.</summary>
    public List<HoverableUI> cards = [];
    public TooltipBox cardTip;
    public MultiToggleButton lamps;
    public UIProgressBar oil;
    public Template noteTemplate;
    public Rectangle notes;
    public List<string> news = [];

    private InfoBoxStacker stacker;
    private int told;

    /// <summary>Adds the next note, and after the last one begins anew.</summary>
    [Callable]
    public void TellMore()
    {
        told = told == news.Count ? 0 : told + 1;
        stacker.SetInfoText(news[..told]);
    }

    protected override void OnStart()
    {
        foreach (var card in cards)
        {
            card.Initialize();
            card.SetHoverDelegate(ShowTip);
        }
        cardTip.Initialize();
        stacker = new(noteTemplate, notes, yOffset: 64);
        oil.Init(this);
        oil.SetProgress(1f / 3);
        lamps.Init();
        lamps.SetOnToggle(lamp => oil.AnimateProgress((lamp + 1) / 3f));
    }

    private void ShowTip(HoverableUI card, bool isIn)
    {
        cardTip.AnimatedPopup(isIn);
        if (!isIn) return;
        var place = card.GetAnchoredPosition() + new Vector2(-card.rectTransform.Width / 2, 20);
        cardTip.SetAnchoredPosition(place);
        cardTip.SetText(card.Object.GetBelow<Text>(withInactive: true)!.Words, animatePopup: false);
        cardTip.AnimateRestrictBoxPosition(place, 0);
    }
}
