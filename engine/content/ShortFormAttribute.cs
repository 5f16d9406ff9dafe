namespace Zyrel.Engine;

/// <summary>A short way to write a record in a content file, such as "take {item}". What stands for { } goes into that member.</summary>
/// <param name="form">What the author writes.</param>
/// <param name="also">Members that go without saying, such as "takes: true"; { } may stand in them too.</param>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public class ShortFormAttribute(string form, params string[] also) : Attribute
{
    /// <summary>Most have one form; some come in a pair.</summary>
    public virtual IEnumerable<string> Forms => [Form];
    protected string Form => form;
    public string[] Also => also;
}
