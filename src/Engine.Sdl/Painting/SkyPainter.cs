/*
 * Fills the part of a view above the horizon with a vertical gradient, without any vertex buffer.
 * Draw derives the horizon's height from the view's matrix, leaves if it lies at or above the top
 * edge, and otherwise draws a strip whose corners the vertex shader computes from gl_VertexID. It
 * relies on the view having been cleared to the bottom colour, and it leaves depth test, blending
 * and culling disabled.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws the sky gradient from the horizon to the top of the view.</summary>
internal sealed class SkyPainter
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

    private readonly GL gl;
    private readonly Shader shader;
    /// <summary>
    /// OpenGL's core profile needs a bound vertex array even for a draw without attributes.
    /// </summary>
    private readonly VertexArray emptyVertexArray;
    private readonly int bottomColor, topColor, horizon;

    public SkyPainter(GraphicsCard graphics)
    {
        gl = graphics.Gl;
        emptyVertexArray = new VertexArray(graphics);
        shader = new Shader(gl, VertexSource, FragmentSource);
        (bottomColor, topColor, horizon) = (shader.Find("bottomColor"), shader.Find("topColor"), shader.Find("horizon"));
    }

    public void Draw(in View view)
    {
        float height = HorizonOf(view.Matrix);
        if (height >= 1)
        {
            return; // only ground is visible, and the view was already cleared to the bottom colour
        }

        // Without the depth test, nothing is written to the depth buffer either, so the sky cannot
        // hide models.
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.Blend);
        gl.Disable(EnableCap.CullFace);
        emptyVertexArray.Bind();
        shader.Use();
        shader.Set(bottomColor, Premultiply(view.Bottom));
        shader.Set(topColor, Premultiply(view.Top));
        shader.Set(horizon, new Vector4(height));
        // Starts at vertex 2, the left end of the horizon, and ends at vertex 5. The pair below is
        // not needed over the cleared background.
        gl.DrawArrays(PrimitiveType.TriangleStrip, 2, 4);
    }

    /// <summary>The horizon's height in normalised device coordinates.</summary>
    private static float HorizonOf(in Matrix4x4 matrix)
    {
        // Projects the level direction ahead as a point at infinity, with a W of 0. If the matrix
        // has no such direction, as without perspective, the gradient starts at the bottom edge,
        // -1.
        var ahead = Vector4.Transform(new Vector4(matrix.M14, 0, matrix.M34, 0), matrix);
        return ahead.W > 1e-6f ? MathF.Max(-1, ahead.Y / ahead.W) : -1;
    }

    private static Vector4 Premultiply(Color color) => new(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
}
