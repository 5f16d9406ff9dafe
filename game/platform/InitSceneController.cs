using System.Collections;

namespace Zyrel;

/// <summary>The title. Whoever is known here passes it by; all others press the start button.</summary>
public sealed class InitSceneController : Component
{
    private const float SilentCheckAfter = 0.1f;

    private bool hasEntered;

    public Button startButton;

    /// <summary>Opens what everybody should know before.</summary>
    public Button? cadpaButton;

    /// <summary>The way in by name and number, and the form for it. It is only there where a service can be asked.</summary>
    public Button? pcAuthButton;
    public Template? pcAuthLayerTemplate;

    /// <summary>Has to be true, so it depends on whether anything can be sent from here.</summary>
    private static string cadpaText =>
        $"{L10N.Localize("$<UI-Notice>", inScene: false)}\n\n{L10N.Localize(IDAuthHelper.IsOffered ? "$<UI-Notice-Identity>" : "$<UI-Notice-Home>", inScene: false)}";

    public void TryAutoLogin() => Start(Enter(ZyrelPortal.Instance.CheckCurrentLogin, SilentCheckAfter));

    public void OnClickLogin_Portal() => Start(Enter(LoginPortal));

    public static async Task<bool> LoginPortal() =>
        await ZyrelPortal.Instance.CheckCurrentLogin() || await ZyrelPortal.Instance.LoginWithPortal();

    public void OnClickCADPA() => UINavigator.ShowTopConfirm(cadpaText, null, null, xl: true, textCenter: false)?.SetAnswersOf("$<UI-Notice>");

    [Callable]
    public void OnClickLogin_PCAuth()
    {
        var form = pcAuthLayerTemplate!.Make<ZyrelIDAuthInputLayer>();
        form.Initialize();
        form.verifyDelegate = passes =>
        {
            if (passes) EnterGame();
        };
    }

    [Callable]
    public void OnClickExit() => Farewell.Say();

    protected override void OnStart()
    {
        startButton.OnClick.Add(OnClickLogin_Portal);
        // It cannot be pressed in the first moment, and keys would begin at the notice instead.
        Get<ZyrelUINaviGroup>()?.designatedFirstSelectable = startButton;
        cadpaButton?.OnClick.Add(OnClickCADPA);
        pcAuthButton?.Object.Active = IDAuthHelper.IsOffered;
        if (ZyrelSdkCenter.FirstStage is { } first) Scenes.LoadAhead(first.stageSceneName);
        ZyrelPortal.Instance.Init();
        TryAutoLogin();
    }

    /// <summary>Whoever arrives with keys or a pad begins with the first press, though nothing is lit yet.</summary>
    protected override void OnUpdate()
    {
        if (Get<Layer>() is not { Navi.IsNothingSelected: true } layer || !layer.Takes(ZyrelInput.confirm || ZyrelInput.enter)) return;
        startButton.Get<ZyrelUISoundTrigger>()?.OnSubmit();
        startButton.Click();
    }

    /// <summary>The button waits as long as somebody is asked. An answer that comes after the title has gone opens nothing.</summary>
    private IEnumerator Enter(Func<Task<bool>> login, float wait = 0)
    {
        // Once it was pressed it goes on looking so: it would look refused.
        var button = startButton.Object.GetOrAdd<CanvasGroup>();
        (button.Interactable, button.ShowsLock) = (false, wait > 0);
        yield return Wait.ForReal(wait);
        var answer = login();
        while (!answer.IsCompleted) yield return null;
        if (answer.Result) EnterGame();
        else button.Interactable = true;
    }

    /// <summary>There are two ways in, and somebody may take both at once.</summary>
    private void EnterGame()
    {
        if (hasEntered) return;
        hasEntered = true;
        ZyrelSdkCenter.EnterGame();
    }
}
