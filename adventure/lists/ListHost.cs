namespace Zyrel.Adventure;

/// <summary>Carries the runs of all lists, so that they outlive what they switch off.</summary>
internal sealed class ListHost : Component
{
    private static ListHost? instance;

    public static ListHost Instance => instance.Alive() ?? (instance = Scenes.Lasting.Make("Action lists").Add<ListHost>());
}
