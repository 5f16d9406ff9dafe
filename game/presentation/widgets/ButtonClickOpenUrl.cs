namespace Zyrel;

/// <summary>Lets the button beside it open a web page.</summary>
public sealed class ButtonClickOpenUrl : Component
{
    public string url = "";

    protected override void OnCreate() => Get<Button>()?.OnClick.Add(() =>
    {
        if (url != "") Desktop.OpenPage(url);
    });
}
