namespace Zyrel;

/// <summary>Gives a thing a name that talks and lists can use.</summary>
public sealed class ActionSceneObjectDictionary : OneFrameAction
{
    /// <summary>A given thing, the hotspot whose use started the list, or what that hangs on.</summary>
    public enum SetValueSource { ReferencedObject, InvokerHotspot, InvokerHotspotParent }

    public string refKey = "";
    public SceneObject? refValue;
    public SetValueSource valueSource;

    public override string Title => "Scene Object Dictionary";
    public override string Description => "Modify Runtime SceneObjectDictionary.";

    protected override void Act()
    {
        var dictionary = SceneObjectDictionary.Instance;
        if (dictionary is null)
        {
            Log.Info("SceneObjectDictionary instance not found.");
            dictionary = SceneObjectDictionary.CreateInstanceObject();
        }
        var invoker = ParentList?.Invoker.Alive()?.Object;
        var value = valueSource switch
        {
            SetValueSource.InvokerHotspot => invoker,
            SetValueSource.InvokerHotspotParent => invoker?.Parent,
            _ => refValue.Alive(),
        };
        if (refKey == "") Log.Info("empty key.");
        else if (value is null) Log.Info("empty ref object.");
        else dictionary.SetRuntimeKeyValue(refKey, value);
    }
}
