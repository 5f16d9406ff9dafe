namespace Zyrel.Adventure;

public sealed partial class ActionList
{
    private static readonly Dictionary<Template, ActionList> shared = [];

    /// <summary>They outlive their scene, but what they do there does not: nobody would come back out of a talk that was left.</summary>
    static ActionList() => Scenes.Changing += static _ =>
    {
        foreach (var list in shared.Values) list.Alive()?.Kill();
    };

    /// <summary>The list of a template file. There is one for a whole game, which keeps what its actions remember.</summary>
    public static ActionList Of(Template template)
    {
        if (shared.GetValueOrDefault(template).Alive() is { } known) return known;
        var thing = template.Make(ListHost.Instance.Object);
        return shared[template] = thing.Get<ActionList>() ?? thing.Add<ActionList>();
    }

    /// <summary>Lets the lists of template files begin anew, with nothing to remember.</summary>
    public static void ForgetShared()
    {
        foreach (var list in shared.Values) list.Alive()?.Object.Destroy();
        shared.Clear();
    }

    public ListParameter? FindParameter(int id) => id < 0 ? null : Parameters.Find(parameter => parameter.Id == id);

    /// <summary>The object an action is about: what a parameter holds, else the object with a constant id, else the authored one.</summary>
    public SceneObject? Resolve(int parameter, int constantId, SceneObject? authored)
    {
        if (FindParameter(parameter) is { } given) return given.Object;
        return (constantId == 0 ? null : ConstantId.Find(constantId)) ?? authored;
    }

    /// <summary>The same for a component of that object.</summary>
    public T? Resolve<T>(int parameter, int constantId, T? authored) where T : Component =>
        FindParameter(parameter) is null && constantId == 0 ? authored : Resolve(parameter, constantId, authored?.Object)?.Get<T>();
}
