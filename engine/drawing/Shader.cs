using Silk.NET.OpenGL;

namespace Zyrel.Engine;

/// <summary>A small program for the graphics card; its text is the file of its name in the folder "shaders".</summary>
internal sealed class Shader
{
    private static readonly Dictionary<string, Shader> known = [];

    private readonly uint program;
    private readonly Dictionary<string, int> places = [];

    private Shader(string name)
    {
        var gl = Gpu.GL;
        var fragment = Read(Exists($"{name}.frag") ? $"{name}.frag" : "picture.frag");
        var corners = Exists($"{name}.vert") ? $"{name}.vert" : fragment.Contains("in vec4 color") ? "quad.vert" : "screen.vert";
        program = gl.CreateProgram();
        Span<uint> parts = [Compile(ShaderType.VertexShader, corners, Read(corners)), Compile(ShaderType.FragmentShader, name, fragment)];
        foreach (var part in parts) gl.AttachShader(program, part);
        gl.LinkProgram(program);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"Shader {name}: {gl.GetProgramInfoLog(program)}");
        foreach (var part in parts) gl.DeleteShader(part);
    }

    /// <summary>The shader of a name; what nobody wrote is logged once and drawn as a plain picture.</summary>
    public static Shader Get(string name)
    {
        if (known.TryGetValue(name, out var shader)) return shader;
        if (!Exists($"{name}.frag") && !Exists($"{name}.vert"))
        {
            Log.Error($"Shader: there is no \"{name}\"");
            return known[name] = Get("picture");
        }
        return known[name] = new Shader(name);
    }

    public void Use() => Gpu.GL.UseProgram(program);

    /// <summary>The number of a value that the shader reads; -1 when it does not.</summary>
    public int Find(string value)
    {
        if (places.TryGetValue(value, out var place)) return place;
        return places[value] = Gpu.GL.GetUniformLocation(program, value);
    }

    private static bool Exists(string file) => typeof(Shader).Assembly.GetManifestResourceInfo(file) is not null;

    private static string Read(string file)
    {
        using var reader = new StreamReader(typeof(Shader).Assembly.GetManifestResourceStream(file)!);
        return reader.ReadToEnd();
    }

    private static uint Compile(ShaderType type, string name, string text)
    {
        var gl = Gpu.GL;
        var part = gl.CreateShader(type);
        gl.ShaderSource(part, text);
        gl.CompileShader(part);
        if (gl.GetShader(part, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"Shader {name}: {gl.GetShaderInfoLog(part)}");
        return part;
    }
}
