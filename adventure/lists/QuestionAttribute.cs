namespace Zyrel.Adventure;

/// <summary>The short ways to ask something in a list: "if event 1: #Look again", "unless event 1: stop".</summary>
public sealed class QuestionAttribute(string question, params string[] also) : ShortFormAttribute(question, also)
{
    public override IEnumerable<string> Forms => [$"if {Form}: {{yes}}", $"unless {Form}: {{no}}"];
}
