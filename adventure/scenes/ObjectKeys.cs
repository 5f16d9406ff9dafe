namespace Zyrel.Adventure;

/// <summary>Finds objects by the short names that scripts use. The game knows more of them than paths.</summary>
public static class ObjectKeys
{
    public static Func<string, SceneObject?> Find { get; set; } = Scenes.Find;
}
