namespace Zyrel.Engine;

/// <summary>A shader by name, with the values it reads, each of them as a vec4.</summary>
public sealed class Material(string shader)
{
    public string Shader = shader;
    public Dictionary<string, Vector4> Values = [];

    public Material() : this("picture") { }

    public void Set(string name, float value) => Values[name] = new(value);
    public void Set(string name, Color color) => Values[name] = new(color.R, color.G, color.B, color.A);
    public void Set(string name, Vector4 value) => Values[name] = value;
}
