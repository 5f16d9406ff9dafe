namespace Zyrel.Benchmarks;

/// <summary>Reads all config of the game from its files, as every start does once.</summary>
internal static class ConfigLoading
{
    public static Action Prepare() => static () =>
    {
        foreach (var type in TypeNames.With<ConfigAttribute>()) _ = new ConfigSet(type).FindAll().Count();
    };
}
