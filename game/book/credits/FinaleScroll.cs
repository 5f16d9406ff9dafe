using System.Collections;

namespace Zyrel;

/// <summary>The end of the story: who made it, who is thanked, and what goes on at home meanwhile. Afterwards the last stage is won, and the journal lies on the desk again.</summary>
public sealed class FinaleScroll : ItemDetailPopup
{
    private const float FadeTime = 0.5f;

    /// <summary>The last picture says how to go on only to whoever looks at it for long.</summary>
    private const float QuietTime = 4;

    /// <summary>Between the last words and the bowls. The picture stands in the middle, also of higher screens.</summary>
    private const float HeightOfSea = 230;

    private readonly List<StudioView> views = [];

    /// <summary>What the scene calls the objects with the cameras, and with the lists of what happens before them.</summary>
    public string studioCameraParentKey = "studio_cameras";
    public string studioCutsceneParentKey = "studio_scenes";
    public int thankslistColumnCount = 4;
    public int thankslistRowCount = 10;

    /// <summary>It is over when all of this has passed. The last group stays for the moment after.</summary>
    public Rectangle scrollContent;

    /// <summary>In canvas units a second.</summary>
    public float scrollSpeed = 100;
    public List<FinaleGroup> groups = [];
    public FinaleLayer endOfScroll;

    /// <summary>Blinks below the last words, for those who have no keys.</summary>
    public SceneObject wayOn;

    public override void InitWithInfo(ItemDetailPageInfo info)
    {
        base.InitWithInfo(info);
        endOfScroll.InitWithInfo(info);
        InitThankslist([.. ThanksList.Read()]);
        Fader(groups[0]).SetAlpha(0);
        InitStudioCameras();
    }

    /// <summary>Whoever leaves during the credits has won all the same.</summary>
    public override void Popup(ZyrelVoidDelegate? onEnd = null)
    {
        var (stage, stages) = (ZData.Runtime.CurrentStage.OriginalIDP, ZData.Save.storylinesSave);
        if (stage.IsValid) stages.SetStageStatus(stage.storylineID, stage.localStageID, StageSaveStatus.Success, alsoSetCurrentStageSessionData: true);
        ZyrelDataManager.Instance.SaveCurrentPlayerData();
        // It grows light, as every scene does.
        var all = Object.GetOrAdd<CanvasGroup>();
        Start(ZyrelTweenHelper.DelegateTweenRoutine(FadeTime, part => all.Light = part));
        Start(Scroll(onEnd));
    }

    /// <summary>The names are dealt out to the columns row by row, as they are read.</summary>
    public void InitThankslist(string[] names)
    {
        var next = 0;
        foreach (var texts in groups.Select(static group => group.textParent).OfType<Rectangle>())
        {
            var shown = names.Skip(next).Take(thankslistColumnCount * thankslistRowCount).ToArray();
            next += shown.Length;
            for (var column = 0; column < thankslistColumnCount; column++)
                texts.Object.Children[column].Get<Text>()!.Words = string.Concat(shown.Where((_, i) => i % thankslistColumnCount == column).Select(static name => name + "\n"));
        }
    }

    /// <summary>Whoever leaves in the middle leaves nothing running.</summary>
    protected override void OnDestroy()
    {
        foreach (var view in views) view.Show(false);
        ZyrelUI.SetIconTips("");
        ZyrelUI.PreventFromSleep = false;
        ZyrelTimeCenter.SetRuntimeFFAvailable(false, refreshIndicator: false);
    }

    private void InitStudioCameras()
    {
        var scene = SceneObjectDictionary.Instance;
        if (scene?.GetSceneObject(studioCameraParentKey) is not { } cameras || scene.GetSceneObject(studioCutsceneParentKey) is not { } lists)
        {
            Log.Error("invalid StudioCameraParentKey/StudioCutsceneParentKey");
            return;
        }
        foreach (var (i, frame) in groups.Select(static group => group.camshot).OfType<RawImage>().Index())
            if (i < cameras.Children.Count && i < lists.Children.Count) views.Add(new(frame, cameras.Children[i].Get<Camera>()!, lists.Children[i].Get<ActionList>()!));
    }

    private IEnumerator Scroll(ZyrelVoidDelegate? onEnd)
    {
        ZyrelUI.PreventFromSleep = true;
        onEnd?.Invoke();
        ZyrelTimeCenter.SetRuntimeFFAvailable(true, refreshIndicator: false);
        Fader(groups[0]).AnimateAlphaFade(FadeTime, fadeIn: true);
        for (var (y, end) = (0f, scrollContent.Height); y < end;)
        {
            y = Math.Min(y + scrollSpeed * Clock.Delta, end);
            scrollContent.Anchored = scrollContent.Anchored with { Y = y };
            foreach (var view in views) view.Refresh();
            yield return null;
        }
        Fader(groups[^1]).AnimateAlphaFade(FadeTime, fadeIn: false);
        yield return RoutineYields.WaitForSeconds(1);
        endOfScroll.Popup();
        yield return RoutineYields.WaitForSeconds(3.5f);
        Start(ZyrelTweenHelper.WaitBeforeRoutine(QuietTime, SayHowToGoOn));
        while (!(ZyrelUI.CheckInputUIConfirm(anyMethod: true) && ZyrelInput.Take(this))) yield return null;
        onClose?.Invoke();
        EndStage();
        ZData.Runtime.IsReturningFromFinalStageSuccessEnd = true;
        ZyrelDataManager.Instance.LoadMainScene(forceReload: false);
    }

    private void SayHowToGoOn()
    {
        wayOn.Active = true;
        ZyrelUI.SetIconTips($"CENTER/YOFFSET:{HeightOfSea + (Object.Rect!.Height - Canvas.StandardSize.Y) / 2:0}/Confirm:$<Btip-GoOn>");
    }

    private static void EndStage()
    {
        var stage = ZData.Runtime.CurrentStage.OriginalIDP;
        if (stage.IsValid) ZData.Save.storylinesSave.SetStageEnd(stage.storylineID, stage.localStageID, showPauseUI: false);
    }

    private ZyrelCanvasGroupTweener Fader(FinaleGroup group) => group.Fader ??= new(group.group, this);

    /// <summary>A part of what passes: a view of the island, names, or something else.</summary>
    public sealed class FinaleGroup
    {
        public Rectangle group;
        public RawImage? camshot;

        /// <summary>Its first children are the columns for the names.</summary>
        public Rectangle? textParent;

        internal ZyrelCanvasGroupTweener? Fader;
    }
}
