namespace Zyrel;

/// <summary>Asks for a name and an identity number. What is wrong stands in red where it has to be written again.</summary>
public sealed partial class ZyrelIDAuthInputLayer : ConfirmMaskLayer
{
    private const string BadName = "姓名格式有误";
    private const string BadNumber = "身份证号码格式有误";
    private const string TooYoung = "未成年限制登录";

    public TextField nameInput;
    public TextField idInput;

    /// <summary>Hears of every attempt; true lets the player in.</summary>
    [Runtime] public ZyrelBoolDelegate? verifyDelegate { get; set; }

    public void SetVerifyDelegate(ZyrelBoolDelegate? callback) => verifyDelegate = callback;

    public override void Initialize()
    {
        foreach (var field in new[] { nameInput, idInput }) HintOf(field).IsRich = true;
        // What was written must not go with a press too many; only the buttons act here.
        Layer.IsBackLocked = true;
        NaviMask.SetCandidates(Object.GetAllBelow<Selectable>());
    }

    [Callable]
    public override void Confirm()
    {
        var isValid = VerifyInput();
        ZyrelSoundManager.TriggerSound("typewriter_space");
        if (!isValid)
        {
            verifyDelegate?.Invoke(false);
            return;
        }
        SetInteractable(false);
        IDAuthHelper.PostIDAuth(nameInput.Value, idInput.Value, Hear);
    }

    /// <summary>Keys are for writing here.</summary>
    protected override void OnUpdate() { }

    private void Hear(IDAuthResponseData reply)
    {
        if (IsGone) return;
        SetInteractable(true);
        var passes = reply is { IsSuccess: true, IsAdult: true };
        if (reply.IsWrongName) AskAgain(nameInput, BadName);
        else if (!passes) AskAgain(idInput, reply.GetErrorMessage() ?? TooYoung);
        verifyDelegate?.Invoke(passes);
        if (passes) Dismiss(0);
    }

    private static void AskAgain(TextField field, string reason)
    {
        HintOf(field).Words = $"<color=red>{reason}</color>";
        field.Value = "";
    }

    private static Text HintOf(TextField field) => field.Hint!.Get<Text>()!;
}
