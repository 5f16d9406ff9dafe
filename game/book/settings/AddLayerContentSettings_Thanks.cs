using System.Text;

namespace Zyrel;

/// <summary>The sheet with everybody who is thanked.</summary>
public sealed class AddLayerContentSettings_Thanks : MenuSheet
{
    /// <summary>The part of the list that passes in a second.</summary>
    private const float Speed = 0.2f;

    public ScrollView scroll;

    /// <summary>The names are dealt out to them in turn, as they are read: from left to right.</summary>
    public List<Text> textColumns = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        var columns = textColumns.ConvertAll(static _ => new StringBuilder());
        foreach (var (index, name) in ThanksList.Read().Index()) columns[index % columns.Count].AppendLine(name);
        for (var i = 0; i < columns.Count; i++) textColumns[i].Words = columns[i].ToString();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Layer.Leads && ZyrelUI.GetMoveInput().Y is not 0 and var way) scroll.Position = Math.Clamp(scroll.Position + way * Speed * Clock.Delta, 0, 1);
    }
}
