using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A linked program of one vertex shader and one fragment shader.</summary>
internal sealed class Shader
{
    private readonly GL gl;
    private readonly uint id;

    /// <param name="defines">Preprocessor symbols that select the shader variant.</param>
    public Shader(GL gl, string vertexSource, string fragmentSource, params ReadOnlySpan<string> defines)
    {
        this.gl = gl;
        id = gl.CreateProgram();
        string header = "#version 330 core\n";
        foreach (string symbol in defines)
        {
            header += $"#define {symbol}\n";
        }

        Attach(ShaderType.VertexShader, header + vertexSource);
        Attach(ShaderType.FragmentShader, header + fragmentSource);
        gl.LinkProgram(id);
        if (gl.GetProgram(id, ProgramPropertyARB.LinkStatus) == 0)
        {
            throw new InvalidOperationException(gl.GetProgramInfoLog(id));
        }
    }

    public void Use() => gl.UseProgram(id);

    /// <summary>The lookup is slow, so cache the result.</summary>
    public int Find(string uniform)
    {
        int location = gl.GetUniformLocation(id, uniform);
        return location >= 0 ? location : throw new ArgumentException($"The shader does not use '{uniform}'.");
    }

    // The setters apply to the program that is currently in use.
    public void Set(int location, int value) => gl.Uniform1(location, value);

    public void Set(int location, Vector4 value) => gl.Uniform4(location, value);

    public void Set(int location, in Matrix4x4 value) => gl.UniformMatrix4(location, 1, false, in value.M11);

    private void Attach(ShaderType type, string source)
    {
        uint stage = gl.CreateShader(type);
        gl.ShaderSource(stage, source);
        gl.CompileShader(stage);
        if (gl.GetShader(stage, ShaderParameterName.CompileStatus) == 0)
        {
            throw new InvalidOperationException($"{type}: {gl.GetShaderInfoLog(stage)}");
        }

        gl.AttachShader(id, stage);
        gl.DeleteShader(stage);
    }
}
