namespace Zyrel.Tests;

public sealed class LanguageTests : IDisposable
{
    private readonly TestPlayer player = new();

    public LanguageTests() => ZyrelDataManager.Instance.SetLocaleKey("en-us");

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData("Sorry.", "Sorry.")]
    [InlineData("$<Daypart-3>", "Evening")]
    [InlineData("$<Daypart-3>tail", "Evening")]
    [InlineData("$<nobody>", "nobody")]
    [InlineData("Press @<key>, or @<key>.", "Press Evening, or Evening.")]
    [InlineData("@<both> and @<nobody>", "Evening x2 and nobody")]
    [InlineData("@<itself>", "itself!")]
    [InlineData("3 @< 4", "3 @< 4")]
    public void KeysAndNamesAreFilledIn(string text, string shown)
    {
        L10N.SetDynamicString("key", "$<Daypart-3>");
        L10N.SetDynamicString("both", "@<key> x2");
        L10N.SetDynamicString("itself", "@<itself>!");
        Assert.Equal(shown, L10N.Localize(text, inScene: false));
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData("en-AU", "en-us")]
    [InlineData("zh", "zh-cn")]
    [InlineData("zh-HK", "zh-Hant")]
    [InlineData("ja", "ja-jp")]
    [InlineData("xx-XX", null)]
    public void TheGameSpeaksTheLanguageOfTheSystem(string system, string? spoken) =>
        Assert.Equal(spoken, ZData.Config.localizationConfig.GetSystemProfile(system)?.localeKey);

    [Fact]
    public void AKeyThatIsNeverClosedIsShownAndReported()
    {
        Assert.Equal("$<Daypart-3", L10N.Localize("$<Daypart-3", inScene: false));
        Assert.Equal(["LocalizationTag FormatError: $<Daypart-3"], player.Game.Errors);
    }

    [Fact]
    public void AnotherLanguageBringsItsTextsAndItsManners()
    {
        var hidden = player.Game.Make("hidden");
        hidden.Active = false;
        var text = hidden.Add<UITextEx>(static text => text.Words = "Well...");
        Assert.Equal("Well...", text.Shown);
        var heard = 0;
        void Hear() => heard++;
        L10N.OnLocaleChanged += Hear;
        ZyrelDataManager.Instance.SetLocaleKey("zh-cn");
        L10N.OnLocaleChanged -= Hear;
        Assert.Equal(1, heard);
        hidden.Active = true;
        Assert.Equal("Well…", text.Shown);
        Assert.Equal("晚上", L10N.Localize("$<Daypart-3>", inScene: false));
        Assert.Equal("zh-CN", L10N.GameUICultureInfo.Name);
        Assert.True(L10N.typewriterSpeed < 45, "a Chinese character says more than a letter");
    }

    [Theory]
    [InlineData(ZyrelInputMethod.PC, ZyrelButtonSource.Keyboard, "Click it.")]
    [InlineData(ZyrelInputMethod.Touch, ZyrelButtonSource.Keyboard, "Tap it.")]
    [InlineData(ZyrelInputMethod.Controller, ZyrelButtonSource.Keyboard, "Press Space.")]
    [InlineData(ZyrelInputMethod.Controller, ZyrelButtonSource.Controller, "Press a button.")]
    public void ATextSpeaksOfWhatIsInHand(ZyrelInputMethod method, ZyrelButtonSource buttons, string shown)
    {
        var thing = player.Game.Make("text");
        thing.UseRect().Size = new(400, 40);
        var text = thing.Add<Text>();
        thing.Add<LocalizeText>(words =>
        {
            (words.l10nKey, words.variationForTouch, words.variationForController, words.variationForKeyboard) = ("Click it.", "Tap it.", "Press a button.", "Press Space.");
            (words.refreshOnInputChange, words.fitMode) = (true, LocalizeText.FitMode.MaxWidth);
        });
        ZyrelInput.ButtonSource = buttons;
        ZyrelUI.ZyrelInputMethod = method;
        Assert.Equal(shown, text.Shown);
        Assert.InRange(text.Rect.Size.X, 40, 399);
    }

    [Fact]
    public void ASceneSaysInEnglishWhatALanguageLacks()
    {
        var folder = Directory.CreateTempSubdirectory("zyrel-talks-").FullName;
        Directory.CreateDirectory($"{folder}/scenes");
        Directory.CreateDirectory($"{folder}/text/zh-cn");
        File.WriteAllText($"{folder}/scenes/pier.talk.txt", "=== ZYREL_TRANSCRIPT_RECORD::a\nOne.\n=== END\n=== ZYREL_TRANSCRIPT_RECORD::b\nTwo.\n=== END\n=== SCENE_TEXT::c\nYes.\n");
        File.WriteAllText($"{folder}/scenes/deck.talk.txt", "=== ZYREL_TRANSCRIPT_RECORD::b\nBelow.\n=== END\n=== SCENE_TEXT::e\nMind your head.\n");
        File.WriteAllText($"{folder}/text/zh-cn/pier.talk.txt", "=== ZYREL_TRANSCRIPT_RECORD::a\n一。\n=== END\n");
        var content = ContentFolder.Root;
        try
        {
            ZyrelDataManager.Instance.SetLocaleKey("zh-cn");
            Assert.Equal("晚上", L10N.Localize("$<Daypart-3>", inScene: true));
            player.Game.OpenScene("pier");
            player.Game.Make("talks").Add<ZyrelTranscriptBundle>();
            ZyrelSubScenes.Load("deck", isAdditive: true);
            player.Game.Run();
            var deck = Scenes.Open.Single(static scene => scene.Name == "deck");
            deck.Make("talks").Add<ZyrelTranscriptBundle>();
            ContentFolder.Root = folder;
            Assert.Equal("一。", L10N.Transcript("a"));
            Assert.Equal("Two.", L10N.Transcript("b"));
            Assert.Equal("Below.", L10N.Transcript("b", deck));
            Assert.Null(L10N.Transcript("d"));
            Assert.Equal("Yes.", L10N.Localize("$<c>", inScene: true));
            Assert.Equal("", L10N.Localize("$<d>", inScene: true));
            Assert.Equal("Mind your head.", L10N.Localize("$<e>", inScene: true));
        }
        finally
        {
            ContentFolder.Root = content;
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>Widths count full characters; a bar shows where the lines break.</summary>
    [Theory]
    [InlineData("一二三四，五六", 4, "一二三|四，五六")]
    [InlineData("一二三”，五六", 4, "一二三”，|五六")]
    [InlineData("一二三”，，五六", 4, "一二|三”，，五六")]
    [InlineData("一二三四\n“五六", 4, "一二三四|“五六")]
    [InlineData("一二三四五", 4, "一二三|四五")]
    [InlineData("一二三。四，五六七", 6, "一二三。|四，五六七")]
    [InlineData("一二三四五六七八\n", 4, "一二三四|五六七八")]
    [InlineData("“一二。”三，四五六", 6, "“一二。”|三，四五六")]
    [InlineData("一二三「四五", 4, "一二三|「四五")]
    [InlineData("一二三。“四五", 4, "一二三。|“四五")]
    [InlineData("一二，三四五", 4, "一二，|三四五")]
    [InlineData("もうすぐランチ", 5, "もうすぐ|ランチ", "ja-jp")]
    [InlineData("今日のランチはカレー", 5, "今日の|ランチは|カレー", "ja-jp")]
    [InlineData("チョコレート", 4, "チョコ|レート", "ja-jp")]
    public void NoLineBeginsWithAMark(string text, int width, string lines, string locale = "zh-cn")
    {
        ZyrelDataManager.Instance.SetLocaleKey(locale);
        var thing = player.Game.Make("text");
        thing.UseRect().Size = new(width * 30, 200);
        var layout = thing.Add<UITextEx>(made => (made.Size, made.Words) = (30, text)).CurrentLayout;
        var shown = "";
        for (var i = 0; i < text.Length; i++)
        {
            if (i > 0 && layout.Characters[i].Cursor.Y < layout.Characters[i - 1].Cursor.Y && text[i] != '\n') shown += '|';
            if (text[i] != '\n') shown += text[i];
        }
        Assert.Equal(lines, shown);
    }

    [Theory]
    [InlineData("一二三四，五六", "一二三|四，五六")]
    [InlineData("一二三「四五", "一二三|「四五")]
    [InlineData("一二，三四五", "一二，|三四五")]
    [InlineData("きのうだった", "きのう|だった", "ja-jp")]
    public void PlainTextsBreakAsWell(string text, string expected, string locale = "zh-cn")
    {
        ZyrelDataManager.Instance.SetLocaleKey(locale);
        var thing = player.Game.Make("text");
        thing.UseRect().Size = new(4 * 30, 200);
        var layout = thing.Add<Text>(made => (made.Size, made.Words) = (30, text)).CurrentLayout;
        Assert.Equal(expected, string.Join('|', layout.Lines.Zip(layout.Lines.Skip(1).Select(next => next.First).Append(text.Length), (line, end) => text[line.First..end])));
    }

    [Theory]
    [InlineData("一二三”，五六")]
    [InlineData("一二三四，五六")]
    public void CentredLinesStayCentredWhenAMarkMoves(string text)
    {
        ZyrelDataManager.Instance.SetLocaleKey("zh-cn");
        var thing = player.Game.Make("text");
        thing.UseRect().Size = new(120, 200);
        var layout = thing.Add<UITextEx>(made => (made.Size, made.Words, made.Alignment) = (30, text, Anchor.Center)).CurrentLayout;
        var lines = layout.Characters.GroupBy(character => character.Cursor.Y).ToList();
        Assert.Equal(2, lines.Count);
        Assert.All(lines, line => Assert.Equal(0, (line.First().Cursor.X + line.Last().Cursor.X + line.Last().Width) / 2, 1f));
    }
}
