/*
 * Compiles and links a shader program, and sets its uniforms. Both stages get the same generated
 * header, and a compile or link failure throws with the driver's log. Call Use before the setters,
 * with locations from GetUniformLocation.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A linked program of one vertex shader and one fragment shader.</summary>
internal sealed class Shader
{
    private readonly GL _gl;
    private readonly uint _id;

    /// <param name="defines">Preprocessor symbols that select the shader variant.</param>
    public Shader(GL gl, string vertexSource, string fragmentSource, params ReadOnlySpan<string> defines)
    {
        _gl = gl;
        _id = gl.CreateProgram();
        // The version directive must come first, so the sources can't contain their own. The
        // symbol A yields this line, then "#define A".
        string header = "#version 330 core\n";
        foreach (string symbol in defines)
        {
            header += $"#define {symbol}\n";
        }

        Attach(ShaderType.VertexShader, header + vertexSource);
        Attach(ShaderType.FragmentShader, header + fragmentSource);
        gl.LinkProgram(_id);
        if (gl.GetProgram(_id, ProgramPropertyARB.LinkStatus) == 0)
        {
            throw new InvalidOperationException(gl.GetProgramInfoLog(_id));
        }
    }

    public void Use() => _gl.UseProgram(_id);

    /// <summary>The lookup is slow, so cache the result.</summary>
    public int GetUniformLocation(string uniform)
    {
        int location = _gl.GetUniformLocation(_id, uniform);
        // OpenGL returns -1 for an unknown name and also for a uniform that the compiler removed
        // as unused.
        return location >= 0 ? location : throw new ArgumentException($"The shader does not use '{uniform}'.");
    }

    // The setters apply to the program that is currently in use.
    public void Set(int location, int value) => _gl.Uniform1(location, value);

    public void Set(int location, Vector4 value) => _gl.Uniform4(location, value);

    /// <summary>
    /// Passes the 16 floats from M11 on, untransposed: each row becomes a GLSL column, so the
    /// translation in M41 to M43 lands in the fourth column.
    /// </summary>
    public void Set(int location, in Matrix4x4 value) => _gl.UniformMatrix4(location, 1, false, in value.M11);

    private void Attach(ShaderType type, string source)
    {
        uint stage = _gl.CreateShader(type);
        _gl.ShaderSource(stage, source);
        _gl.CompileShader(stage);
        if (_gl.GetShader(stage, ShaderParameterName.CompileStatus) == 0)
        {
            throw new InvalidOperationException($"{type}: {_gl.GetShaderInfoLog(stage)}");
        }

        _gl.AttachShader(_id, stage);
        // Only marks the stage for deletion; it lives on while attached to the program.
        _gl.DeleteShader(stage);
    }
}
