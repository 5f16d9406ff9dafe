namespace Zyrel.Engine;

/// <summary>Marks a type that has one record in the whole game: the file content/config/<paramref name="place"/>.json.</summary>
[AttributeUsage(AttributeTargets.Class)]
public class ConfigAttribute(string place) : Attribute
{
    public string Place { get; } = place;
}

/// <summary>Marks a type whose records have names: entries of content/config/<paramref name="place"/>.json, or files in a folder of that name.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ConfigSetAttribute(string place) : ConfigAttribute(place);
