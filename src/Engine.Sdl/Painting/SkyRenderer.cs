/*
 * Paints the gradient described by a SkyGradient as one triangle strip over the cleared view. The
 * constructor builds the shader and looks up its uniforms; Draw skips an invisible sky, sets the
 * GL state it needs and passes on the two colours and the horizon. The state is not restored, so
 * later drawing has to set its own depth test, blending and culling.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws the sky gradient from the horizon to the top of the view.</summary>
internal sealed class SkyRenderer
{
    /// <summary>
    /// Vertex numbers replace a vertex buffer: the lowest bit picks left or right, and each pair
    /// shares a height. Vertices 2 and 3 lie on the horizon, 4 and 5 at the top.
    /// </summary>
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

    public void Draw(in SkyGradient sky)
    {
        // Also true for equal colours, where the gradient would match the background.
        if (!sky.IsVisible)
        {
            return; // the view was already cleared to the bottom colour
        }

        _gl.Disable(EnableCap.DepthTest);
        // The sky replaces the cleared colour, so its premultiplied colours are written as they
        // are.
        _gl.Disable(EnableCap.Blend);
        _gl.Disable(EnableCap.CullFace);
        _emptyVertexArray.Bind();
        _shader.Use();
        _shader.Set(_bottomColor, sky.Bottom);
        _shader.Set(_topColor, sky.Top);
        _shader.Set(_horizon, new Vector4(sky.Horizon));
        // Vertices 2 to 5 cover only the area from the horizon up.
        _gl.DrawArrays(PrimitiveType.TriangleStrip, 2, 4);
    }
}
