using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws the sky gradient from the horizon to the top of the view.</summary>
internal sealed class SkyRenderer
{
    private const string VertexSource = """
        uniform vec4 bottomColor;
        uniform vec4 topColor;
        uniform vec4 horizon;
        out vec4 color;

        void main()
        {
            // One pair of vertices lies on the horizon, so that the gradient starts exactly there.
            float height = gl_VertexID < 2 ? -1.0 : gl_VertexID < 4 ? horizon.x : 1.0;
            gl_Position = vec4((gl_VertexID & 1) * 2 - 1, height, 0.0, 1.0);
            color = gl_VertexID < 4 ? bottomColor : topColor;
        }
        """;

    private const string FragmentSource = """
        in vec4 color;
        out vec4 fragColor;

        void main()
        {
            fragColor = color;
        }
        """;

    private readonly GL _gl;
    private readonly Shader _shader;
    private readonly VertexArray _emptyVertexArray;
    private readonly int _bottomColor, _topColor, _horizon;

    public SkyRenderer(GlContext graphics)
    {
        _gl = graphics.Gl;
        _emptyVertexArray = new VertexArray(graphics);
        _shader = new Shader(_gl, VertexSource, FragmentSource);
        _bottomColor = _shader.GetUniformLocation("bottomColor");
        _topColor = _shader.GetUniformLocation("topColor");
        _horizon = _shader.GetUniformLocation("horizon");
    }

    public void Draw(in RenderView view)
    {
        float height = HorizonOf(view.ViewProjection);
        if (height >= 1)
        {
            return; // only ground is visible, and the view was already cleared to the bottom colour
        }

        _gl.Disable(EnableCap.DepthTest);
        _gl.Disable(EnableCap.Blend);
        _gl.Disable(EnableCap.CullFace);
        _emptyVertexArray.Bind();
        _shader.Use();
        _shader.Set(_bottomColor, Premultiply(view.SkyBottom));
        _shader.Set(_topColor, Premultiply(view.SkyTop));
        _shader.Set(_horizon, new Vector4(height));
        _gl.DrawArrays(PrimitiveType.TriangleStrip, 2, 4);
    }

    /// <summary>The horizon's height in normalised device coordinates.</summary>
    private static float HorizonOf(in Matrix4x4 matrix)
    {
        var ahead = Vector4.Transform(new Vector4(matrix.M14, 0, matrix.M34, 0), matrix);
        return ahead.W > 1e-6f ? MathF.Max(-1, ahead.Y / ahead.W) : -1;
    }

    private static Vector4 Premultiply(Color color) => new(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
}
