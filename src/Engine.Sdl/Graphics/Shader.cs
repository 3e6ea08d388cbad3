using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A small program for the graphics card: one part for corners, one for pixels.</summary>
internal sealed class Shader
{
    private readonly GL gl;
    private readonly uint id;

    /// <param name="parts">Names that the sources may ask for, to leave out what a drawing doesn't need.</param>
    public Shader(GL gl, string vertexSource, string fragmentSource, params ReadOnlySpan<string> parts)
    {
        this.gl = gl;
        id = gl.CreateProgram();
        string head = "#version 330 core\n";
        foreach (string part in parts)
        {
            head += $"#define {part}\n";
        }

        Attach(ShaderType.VertexShader, head + vertexSource);
        Attach(ShaderType.FragmentShader, head + fragmentSource);
        gl.LinkProgram(id);
        if (gl.GetProgram(id, ProgramPropertyARB.LinkStatus) == 0)
        {
            throw new InvalidOperationException(gl.GetProgramInfoLog(id));
        }
    }

    public void Use() => gl.UseProgram(id);

    /// <summary>Where a uniform lies. Ask once, when the shader is made: the search is slow.</summary>
    public int Find(string uniform)
    {
        int location = gl.GetUniformLocation(id, uniform);
        return location >= 0 ? location : throw new ArgumentException($"The shader does not use '{uniform}'.");
    }

    // These set a uniform of the shader in use.
    public void Set(int location, int value) => gl.Uniform1(location, value);

    public void Set(int location, Vector4 value) => gl.Uniform4(location, value);

    public void Set(int location, in Matrix4x4 value) => gl.UniformMatrix4(location, 1, false, in value.M11);

    private void Attach(ShaderType type, string source)
    {
        uint part = gl.CreateShader(type);
        gl.ShaderSource(part, source);
        gl.CompileShader(part);
        if (gl.GetShader(part, ShaderParameterName.CompileStatus) == 0)
        {
            throw new InvalidOperationException($"{type}: {gl.GetShaderInfoLog(part)}");
        }

        gl.AttachShader(id, part);
        gl.DeleteShader(part);
    }
}
