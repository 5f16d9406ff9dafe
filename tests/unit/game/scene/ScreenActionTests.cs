namespace Zyrel.Tests;

public sealed class ScreenActionTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose()
    {
        ZyrelUINaviHandler.Instance.HasCanvasBlackout = false;
        stage.Dispose();
    }

    private ActionList Run(params ListAction[] actions)
    {
        var list = stage.Game.Make("list").Add<ActionList>(list => list.Actions = [.. actions]);
        list.Run();
        stage.Game.Run(2);
        return list;
    }

    private static Image Dark => ZyrelBlackoutCanvasHelper.GetBlackoutImageInstance(StageUI.Current!.defaultBlackoutCanvas)!;

    [Fact]
    public void TheListGoesOnWhenThePictureIsDarkOrLightAgain()
    {
        ActionZyrelUI Fade(bool toBlack) => new() { uiActionType = ActionZyrelUI.ZyrelUIActionType.CanvasBlackout, floatParam1 = 1, boolParam1 = toBlack };
        var list = Run(Fade(toBlack: true));
        stage.Game.RunSeconds(0.8);
        Assert.True(list.IsRunning);
        stage.Game.RunSeconds(0.4);
        Assert.False(list.IsRunning);
        Assert.Equal((true, 1f, true), (Dark.Enabled, Dark.Color.A, ZyrelUINaviHandler.Instance.HasCanvasBlackout));
        Run(Fade(toBlack: false));
        stage.Game.RunSeconds(1.2);
        Assert.Equal((false, false), (Dark.Enabled, ZyrelUINaviHandler.Instance.HasCanvasBlackout));
    }

    [Fact]
    public void WhatIsShownTakesThePlaceOfWhatIsHiddenInOneFrame()
    {
        var (shut, open) = (stage.Game.Make("shut"), stage.Game.Make("open"));
        open.Active = false;
        stage.Game.Make("list").Add<ActionList>(list => list.Actions =
            [new ActionSceneObjectSetActive { targetObject = shut }, new ActionSceneObjectSetActive { targetObject = open, targetActive = true }]).Run();
        Assert.Equal((false, true), (shut.Active, open.Active));
    }

    [Fact]
    public void NobodyWaitsForAScreenThatCannotBeOpened()
    {
        foreach (var type in Enum.GetValues<ActionZyrelUI.ZyrelUIActionType>())
        {
            var list = Run(new ActionZyrelUI { uiActionType = type, intParam1 = 4444, stringParam1 = "nothing" });
            Assert.False(list.IsRunning, $"{type}");
        }
        Assert.False(stage.System.isInMinigame);
    }

    [Fact]
    public void TheListGoesOnWhenAGuideIsOverOrMeantForAnotherDevice()
    {
        Assets.Get<Template>("ui/guide-layer").Make();
        var step = new UIGuideStep { variation = UIGuideStepVariation.Touch };
        ZData.Config.uiGuideConfig.guideGroups.Add(new() { guideGroupID = 9, steps = [step] });
        var explain = new ActionZyrelUI { uiActionType = ActionZyrelUI.ZyrelUIActionType.TriggerUIGuide, intParam1 = 9 };
        Assert.False(Run(explain).IsRunning);

        step.variation = UIGuideStepVariation.Common;
        var list = Run(explain);
        Assert.True(list.IsRunning);
        Scenes.Find<UIGuideLayer>()!.OnPointerClick(Pointer.None);
        stage.Game.Run();
        Assert.False(list.IsRunning);
        ZData.Config.uiGuideConfig.guideGroups.RemoveAll(static group => group.guideGroupID == 9);
    }

    [Fact]
    public void TheListGoesOnWhenThePlayerHasLookedClosely()
    {
        using var papers = new Papers().Write("templates/close-up.json", """{ "name": "Close-up", "rect": {}, "ItemDetailPopup": {} }""");
        var details = ZData.Config.itemDetailPageConfig;
        var infos = details.infos;
        details.infos = [new() { id = 9, overrideTemplate = new("close-up") }];
        ActionZyrelUI Look(bool waits) => new() { uiActionType = ActionZyrelUI.ZyrelUIActionType.ShowItemDetailPopup, intParam1 = 9, waitUntilFinished = waits };

        var list = Run(Look(waits: true));
        stage.Game.RunSeconds(1);
        Assert.True(list.IsRunning);
        Scenes.Find<ItemDetailPopup>()!.OnClickClose();
        stage.Game.RunSeconds(0.5);
        Assert.False(list.IsRunning);

        list = Run(Look(waits: false));
        stage.Game.RunSeconds(0.5);
        Assert.False(list.IsRunning);
        Assert.NotNull(Scenes.Find<ItemDetailPopup>());
        details.infos = infos;
    }

    [Fact]
    public void WhatHangsOnAPersonCanBeTakenAwayAtOnce()
    {
        var hand = new SceneObject("hand", stage.Korrin.Object);
        hand.Add<AttachPoint>(point => (point.Type, point.LocalOffset) = (AttachPoint.AttachPointType.Equipment, new(0, 1, 0)));
        var picture = new ActionAttachPointAddSprite { isPlayer = true, attachmentSprite = Assets.Get<Sprite>("props/can") };
        Run(picture, picture);
        Assert.Equal(2, hand.Children.Count);
        Assert.Equal(new(0, 1, 0), hand.Children[0].Transform.LocalPosition);
        Run(new ActionAttachPointClear { isPlayer = true });
        Assert.Equal(0, hand.Children.Count);
    }

    [Fact]
    public void WhoeverPressesOnSeesTheOtherHourAllTheSame()
    {
        Run(new ActionSeeElsewhere { hour = new("elsewhere/oil") });
        for (var presses = 0; presses < 5; presses++)
        {
            stage.Hit(Key.Space);
            stage.Game.RunSeconds(0.4);
        }
        Assert.NotNull(Scenes.Find<Elsewhere>());
        stage.Game.RunSeconds(2);
        Assert.Null(Scenes.Find<Elsewhere>());
    }

    [Fact]
    public void WhatSomebodyCarriesIsLitAsTheyAre()
    {
        stage.Game.Make("lamp").Add<Lamplight>();
        var korrin = stage.Korrin.Object.Add<Figure>(figure => figure.Art = Assets.Get<FigureArt>("korrin"));
        var hand = new SceneObject("hand", stage.Korrin.Object);
        hand.Add<AttachPoint>(point => point.Type = AttachPoint.AttachPointType.Equipment);
        Run(new ActionAttachPointAddSprite { isPlayer = true, attachmentSprite = Assets.Get<Sprite>("props/can") });
        stage.Korrin.Teleport(new(5, 0, 0));
        var can = hand.Children[0].Get<Sheet>()!;
        Assert.True(can.Tint.R < 0.9f);
        Assert.Equal(korrin.Tint, can.Tint);
        can.Object.SetParent(null, keepWorld: true);
        Assert.Equal(Color.White, can.Tint);
    }

    [Fact]
    public void WhoeverIsHiddenCanBeTurnedAndDressed()
    {
        var plimm = stage.Game.Make("plimm");
        plimm.Active = false;
        var figure = plimm.Add<Figure>(figure => (figure.Art, figure.StartsLeft) = (Assets.Get<FigureArt>("korrin"), true));
        var person = plimm.Add<Character>();
        Assert.Equal(-Vector3.UnitX, person.LookDirection);
        // The first time nobody has seen her yet.
        foreach (var side in (float[])[1, -1, 1])
        {
            Gaze.Of(plimm)!.Hold();
            person.SetLookDirection(new(side, 0, 0));
            Run(new ActionSkeletonCombineSkin { targetObject = plimm, combineSkinNames = side > 0 ? ["amazed"] : [] });
            plimm.Active = true;
            Assert.Equal((side, side, side > 0), (person.LookDirection.X, figure.Puppet.Width, figure.Puppet.Skeleton.Skin is not null));
            stage.Game.Run();
            plimm.Active = false;
        }
    }

    [Fact]
    public void SkinsAreWornOverOneAnotherAndTakenOffAgain()
    {
        var skeleton = stage.Korrin.Object.Add<Figure>(figure => figure.Art = Assets.Get<FigureArt>("korrin")).Puppet.Skeleton;
        Assert.Equal((false, false), Wear());
        Assert.Equal((true, true), Wear("amazed", "unheard of", "doubtful"));
        // Nobody is born again in them by stepping out for a moment.
        stage.Korrin.Object.Active = false;
        stage.Korrin.Object.Active = true;
        Assert.Equal((false, false), Wear());

        (bool Eyes, bool Mouth) Wear(params List<string> names)
        {
            Run(new ActionSkeletonCombineSkin { isPlayer = true, combineSkinNames = names });
            var mesh = new Mesh();
            skeleton.Build(mesh, Vector2.One);
            bool Shows(string part) => mesh.Vertices.ToArray().Any(corner => corner.UV == skeleton.Art.FindPart(part)!.Picture.Min);
            return (Shows("eyes-wide"), Shows("mouth-flat"));
        }
    }

    [Fact]
    public void WhatComesBeforeOthersStaysInItsLayer()
    {
        var crate = stage.Game.Make("crate");
        var sheet = crate.Add<Sheet>(static sheet => sheet.SortLayer = SortLayer.Furniture);
        Run(new ActionSetRendererSorting { targetObject = crate, setSortingOrder = true, sortingOrder = 3 });
        Assert.Equal((SortLayer.Furniture, 3), (sheet.SortLayer, sheet.Rank));
    }

    [Fact]
    public void AChaseEndsWithACatch()
    {
        var dunvey = stage.Game.Make("dunvey").Add<Character>();
        dunvey.Transform.Position = new(3, 0, 0);
        var list = Run(new ActionChase { pursuer = dunvey });
        Assert.True(dunvey.IsMovingAlongPath);
        stage.Korrin.Teleport(new(-2, 0, 0));
        stage.Game.RunSeconds(4);
        Assert.False(list.IsRunning);
        Assert.InRange(dunvey.Transform.Position.X, -1.3f, -0.8f);
    }

    [Fact]
    public void APlaceOnTheMapHasItsBadgeFromTheMomentOneHearsOfIt()
    {
        var barrel = stage.Game.Make("barrel");
        var probe = barrel.Add<RendererVisibilityProbe>();
        barrel.Add<Sheet>(sheet => sheet.Sprite = Assets.Get<Sprite>("props/barrel"));
        void Post() => barrel.Add<SceneObjectBadgePost>(post =>
            (post.displayType, post.refParamId, post.badgeTemplate, post.probe) = (SceneObjectBadgePost.DisplayType.GeoNote, 11, Assets.Get<Template>("ui/geo-badge"), probe));
        static SceneObjectBadge? Badge() => Scenes.Find<SceneObjectBadge>();

        Post();
        stage.Game.Run(3);
        Assert.True(probe.IsVisible);
        Assert.Null(Badge());
        ZData.Save.geographyNoteSave.SetGeoNoteReveal(11);
        Assert.NotNull(Badge());
        // It would say "go here" if it stayed.
        stage.Game.RunSeconds(1);
        Assert.Equal(1, Badge()!.Get<CanvasGroup>()!.Alpha);
        stage.Game.RunSeconds(5);
        Assert.Equal(0, Badge()!.Get<CanvasGroup>()!.Alpha);
        barrel.Transform.Position = new(90, 0, 0);
        stage.Game.Run(3);
        Assert.Null(Badge());
        barrel.Transform.Position = default;
        stage.Game.Run(3);
        Assert.NotNull(Badge());
    }
}
