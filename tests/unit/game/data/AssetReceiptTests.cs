namespace Zyrel.Tests;

public class AssetReceiptTests
{
    private const string Dot = """<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"><path d="M0 0 H8 V8 Z"/></svg>""";

    [Fact]
    public void APictureStaysAsLongAsSomebodyShowsIt()
    {
        using var papers = new Papers().Write("art/receipt-dot.svg", Dot);
        using var game = new TestGame();
        var dot = Assets.Get<Sprite>("receipt-dot");
        AssetReceipt card = new(), page = new();
        var arrived = new List<Sprite?>();
        card.LoadAssetAsync(dot, arrived.Add);
        Assert.Same(dot, page.LoadAssetSync(dot));
        game.Run();
        page.LoadAssetAsync(Assets.Get<Sprite>("receipt-nothing"), arrived.Add);
        Assert.Equal([dot, null], arrived);

        card.ReleaseAll();
        Assert.True(dot.IsReady);
        page.Untrack(dot);
        page.ReleaseAll();
        Assert.True(dot.IsReady);
        game.OpenScene("next");
        Assert.Equal((false, 0), (dot.IsReady, dot.Users));
    }

    [Fact]
    public void OnlyTheLastWishForAnImageCounts()
    {
        using var papers = new Papers().Write("art/receipt-late.svg", Dot).Write("art/receipt-ready.svg", Dot);
        using var game = new TestGame();
        Sprite late = Assets.Get<Sprite>("receipt-late"), ready = Assets.Get<Sprite>("receipt-ready");
        AssetReceipt page = new(), other = new();
        other.LoadAssetSync(ready);
        var image = game.Make("image").Add<Image>();
        page.LoadSpriteRef(late, null, image);
        // Nobody sees a white box meanwhile.
        Assert.Equal(0, image.Color.A);
        page.LoadSpriteRef(ready, null, image);
        game.Run(2);
        Assert.Equal((ready, 1), (image.Sprite, image.Color.A));

        page.ReleaseAll();
        other.ReleaseAll();
    }

    [Fact]
    public void WhoeverHasLetGoOfSomethingOnItsWayHearsNothingMore()
    {
        using var game = new TestGame();
        using var parcel = new Parcel();
        var page = new AssetReceipt();
        var answers = 0;
        page.LoadAssetAsync(parcel, _ => answers++);
        page.ReleaseAll();
        parcel.Road.Set();
        game.Run(2);
        Assert.Equal((0, 0, false), (answers, parcel.Users, parcel.IsReady));
    }

    [Fact]
    public void ARoutineWaitsForAPictureUnlessItIsLetGo()
    {
        using var papers = new Papers().Write("art/receipt-spot.svg", Dot);
        using var game = new TestGame();
        var spot = Assets.Get<Sprite>("receipt-spot");
        var page = new AssetReceipt();
        var waits = game.Make("page").Add<Image>().Start(page.LoadAssetAsync(spot));
        page.ReleaseAll();
        game.Run(2);
        Assert.False(waits.IsRunning);
        waits = game.Make("page").Add<Image>().Start(page.LoadAssetAsync(spot));
        game.Run(2);
        Assert.Equal((false, true), (waits.IsRunning, spot.IsReady));
        page.ReleaseAll();
    }

    [Theory]
    [InlineData(AssetTemplateStub.UnloadMode.RefCount, false)]
    [InlineData(AssetTemplateStub.UnloadMode.Manual, true)]
    public void ATemplateGoesWithItsLastCopyOrWhenItIsTold(AssetTemplateStub.UnloadMode mode, bool stays)
    {
        using var papers = new Papers().Write("templates/receipt-slides.json", """{ "name": "Slides" }""");
        using var game = new TestGame();
        var stub = new AssetTemplateStub(Assets.Get<Template>("receipt-slides"), mode);
        var copies = new List<AssetTemplateInstance?>();
        stub.InstantiateAsync(copies.Add);
        stub.InstantiateAsync(copies.Add);
        game.Run();
        Assert.Equal(2, copies.OfType<AssetTemplateInstance>().Distinct().Count());
        copies[0]!.Object.Destroy();
        game.Run();
        Assert.True(stub.IsTemplateLoaded);
        copies[1]!.Object.Destroy();
        game.Run();
        Assert.Equal(stays, stub.IsTemplateLoaded);
        stub.UnloadTemplate();
        Assert.False(stub.IsTemplateLoaded);
    }

    [Fact]
    public void WhatCannotBeHadIsToldAndMayBeTriedAgain()
    {
        using var papers = new Papers();
        using var game = new TestGame();
        var stub = new AssetTemplateStub(Assets.Get<Template>("receipt-late"), AssetTemplateStub.UnloadMode.Manual);
        var copies = new List<AssetTemplateInstance?>();
        stub.InstantiateAsync(copies.Add);
        game.Run();
        Assert.Null(Assert.Single(copies));
        Assert.Single(game.Errors);
        papers.Write("templates/receipt-torn.json", "{ torn");
        var torn = new AssetTemplateStub(Assets.Get<Template>("receipt-torn"), AssetTemplateStub.UnloadMode.Manual);
        torn.InstantiateAsync(copy => Assert.Null(copy));
        game.Run();
        Assert.False(torn.IsTemplateLoaded);
        papers.Write("templates/receipt-late.json", """{ "name": "Late" }""");
        stub.InstantiateAsync(copies.Add);
        game.Run();
        Assert.NotNull(copies[1]);
    }

    /// <summary>Something that arrives when the test lets it, however busy the machine is.</summary>
    private sealed class Parcel() : Asset("parcel"), IDisposable
    {
        public ManualResetEventSlim Road { get; } = new();
        public override bool Exists => true;
        protected override string Folder => "";
        protected override void Load() => Road.Wait();
        protected override void Unload() { }
        public void Dispose() => Road.Dispose();
    }
}
