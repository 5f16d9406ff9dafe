namespace Zyrel.Adventure;

/// <summary>A number by which lists find an object that lives in another file.</summary>
public sealed class ConstantId : Component
{
    public int Id;

    public static SceneObject? Find(int id) => Scenes.FindAll<ConstantId>(withInactive: true).FirstOrDefault(mark => mark.Id == id)?.Object;
}
