using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Zyrel.Tests;

/// <summary>The identity form, and a small service on this computer that it can ask.</summary>
public sealed class IdentityTests : IDisposable
{
    private const string Name = "欧阳·若兰";
    private const string Code = "0123456789abcdef0123456789abcdef";

    private readonly TestScreen screen = new();
    private readonly HttpListener service = new();
    private readonly List<string> asked = [];
    private readonly List<bool> heard = [];
    private readonly string host;
    private ZyrelIDAuthInputLayer form;

    public IdentityTests()
    {
        host = $"http://127.0.0.1:{FreePort()}";
        service.Prefixes.Add(host + "/");
        service.Start();
        (IDAuthHelper.host, IDAuthHelper.appcode) = (host, Code);
        form = Open();
    }

    public void Dispose()
    {
        service.Close();
        (IDAuthHelper.host, IDAuthHelper.appcode, IDAuthHelper.Patience) = ("", "", TimeSpan.FromSeconds(30));
        screen.Dispose();
    }

    private string NameHint => form.nameInput.Hint!.Get<Text>()!.Words;
    private string NumberHint => form.idInput.Hint!.Get<Text>()!.Words;

    [Theory]
    [InlineData("""{"respCode":"0000","age":"18","sex":"F","more":1}""", 200, true, null, null)]
    [InlineData("""{"respCode":"0000","age":"17"}""", 200, false, null, "未成年限制登录")]
    [InlineData("""{"respCode":"0001"}""", 200, false, "姓名格式有误", null)]
    [InlineData("""{"respCode":"0004"}""", 200, false, null, "身份证号码验证错误")]
    [InlineData("""{"respCode":"0008"}""", 200, false, null, "实名信息验证错误")]
    [InlineData("""{"respCode":"0010"}""", 200, false, null, "系统维护中，请稍后再试")]
    [InlineData("""{"respCode":"0000","age":"44"}""", 500, false, null, "未知错误，请检查网络环境后再试")]
    [InlineData("<html>", 200, false, null, "未知错误，请检查网络环境后再试")]
    [InlineData("""{"respCode":7}""", 200, false, null, "未知错误，请检查网络环境后再试")]
    public void TheServiceDecides(string reply, int status, bool passes, string? nameFault, string? numberFault)
    {
        Serve(reply, status);
        Send(Name, Number("19700301"));
        Assert.Equal([passes], heard);
        Assert.Equal([$"POST /idenAuthentication APPCODE {Code} idNo={Number("19700301")}&name={Name}"], asked);
        Assert.Equal(passes, form.IsGone);
        if (!passes)
        {
            if (nameFault is not null) Assert.Equal($"<color=red>{nameFault}</color>", NameHint);
            if (numberFault is not null) Assert.Equal($"<color=red>{numberFault}</color>", NumberHint);
            Assert.Equal((nameFault is null ? Name : "", numberFault is null ? Number("19700301") : ""), (form.nameInput.Value, form.idInput.Value));
            Assert.True(form.idInput.IsInteractable);
        }
        Assert.DoesNotContain(screen.Game.Lines, static line => line.Text.Contains(Name) || line.Text.Contains("19700301") || line.Text.Contains(Code));

        // Whoever has passed is not asked about again, not even in another run.
        service.Stop();
        screen.Game.Run();
        ZyrelDataManager.Forget();
        form = Open();
        Send(Name, Number("19700301"));
        Assert.Equal([passes, passes], heard);
    }

    [Fact]
    public void NobodyWaitsForASilentServiceForever()
    {
        IDAuthHelper.Patience = TimeSpan.FromSeconds(0.2);
        Send(Name, Number("19700301"));
        Assert.Equal("<color=red>未知错误，请检查网络环境后再试</color>", NumberHint);
        Assert.True(form.idInput.IsInteractable);
    }

    [Fact]
    public void AnAnswerAfterTheFormHasGoneIsDropped()
    {
        Serve("""{"respCode":"0000","age":"44"}""", 200);
        (form.nameInput.Value, form.idInput.Value) = (Name, Number("19700301"));
        form.Confirm();
        form.Object.Destroy();
        screen.Game.Run(3);
        Assert.Empty(heard);
    }

    [Fact]
    public void WhatIsBadlyFormedIsNeverSent()
    {
        Send("A", "12345");
        Assert.Equal(("<color=red>姓名格式有误</color>", "<color=red>身份证号码格式有误</color>"), (NameHint, NumberHint));
        Send(Name, Number($"{DateTime.Now.AddYears(-18).AddDays(1):yyyyMMdd}"));
        Assert.Equal("<color=red>未成年限制登录</color>", NumberHint);
        Assert.Equal([false, false], heard);
        Assert.Empty(asked);
        Assert.True(ZyrelIDAuthInputLayer.VerifyAdult(Number($"{DateTime.Now.AddYears(-18):yyyyMMdd}")));
    }

    [Fact]
    public void EnterBeginsToWrite()
    {
        foreach (var key in (Key[])[Key.S, Key.Enter]) screen.Press(TestScreen.Keys(key));
        Assert.True(form.nameInput.HasFocus);
    }

    [Fact]
    public void KeysLeadThroughBothFieldsToTheAnswer()
    {
        // The first press only lights the name.
        foreach (var key in (Key[])[Key.S, Key.S, Key.S, Key.Space])
        {
            screen.Press(TestScreen.Keys(key));
            screen.Game.RunSeconds(1);
        }
        Assert.Equal([false], heard);
    }

    [Theory]
    [InlineData("兰", false)]
    [InlineData("若兰", true)]
    [InlineData("阿依古丽·买买提", true)]
    [InlineData("一·二·三", true)]
    [InlineData("一·二·三·四", false)]
    [InlineData("若兰\n", false)]
    [InlineData("Lan", false)]
    [InlineData("", false)]
    public void NamesAreWrittenInChinese(string name, bool isGood) => Assert.Equal(isGood, ZyrelIDAuthInputLayer.VerifyChineseName(name));

    [Theory]
    [InlineData("11010519491231002X", true)]
    [InlineData("11010519491231002x", true)]
    [InlineData("110105194912310021", false)]
    [InlineData("110105491231002", false)]
    [InlineData("160105194912310020", false)]
    public void NumbersCarryACheckCharacter(string number, bool isGood) => Assert.Equal(isGood, ZyrelIDAuthInputLayer.VerifyID(number));

    [Fact]
    public void NobodyIsBornOnThe30thOfFebruary() => Assert.False(ZyrelIDAuthInputLayer.VerifyID(Number("19800230")));

    [Theory]
    [InlineData("https://identity.example", Code, true)]
    [InlineData("http://localhost:80", Code, true)]
    [InlineData("http://identity.example", Code, false)]
    [InlineData("file:///identity", Code, false)]
    [InlineData("https://identity.example", "secret", false)]
    [InlineData("", "", false)]
    public void TheWayByNameIsOnlyThereWithAService(string host, string code, bool isOffered)
    {
        (IDAuthHelper.host, IDAuthHelper.appcode) = (host, code);
        var button = screen.Button("By name");
        screen.Box("Title", 0, 0).Add<InitSceneController>(title => (title.startButton, title.pcAuthButton) = (screen.Button("Start"), button));
        screen.Game.Run();
        Assert.Equal(isOffered, button.IsActive);
    }

    /// <summary>A number that belongs to nobody, with the check character it needs.</summary>
    private static string Number(string birthday) =>
        "0123456789X".Select(last => $"110105{birthday}002{last}").FirstOrDefault(ZyrelIDAuthInputLayer.VerifyID) ?? $"110105{birthday}0020";

    private static int FreePort()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }

    private ZyrelIDAuthInputLayer Open()
    {
        var form = Assets.Get<Template>("platform/identity").Make<ZyrelIDAuthInputLayer>();
        form.Initialize();
        form.verifyDelegate = heard.Add;
        return form;
    }

    private void Send(string name, string number)
    {
        (form.nameInput.Value, form.idInput.Value) = (name, number);
        form.Confirm();
        screen.Game.Run(2);
    }

    /// <summary>Answers the next request.</summary>
    private void Serve(string reply, int status) => service.BeginGetContext(result =>
    {
        if (!service.IsListening) return;
        var context = service.EndGetContext(result);
        var request = context.Request;
        using (var body = new StreamReader(request.InputStream, Encoding.UTF8)) asked.Add($"{request.HttpMethod} {request.Url!.AbsolutePath} {request.Headers["Authorization"]} {body.ReadToEnd()}");
        context.Response.StatusCode = status;
        context.Response.Close(Encoding.UTF8.GetBytes(reply), willBlock: true);
    }, null);
}
