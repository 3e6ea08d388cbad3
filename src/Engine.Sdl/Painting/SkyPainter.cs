using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Paints the sky behind a view: one colour up to the horizon, from there a way to another.</summary>
internal sealed class SkyPainter
{
    private const string VertexSource = """
        uniform vec4 low;
        uniform vec4 high;
        uniform vec4 horizon;
        out vec4 shade;

        void main()
        {
            // The horizon lies at a corner, so that the way between the colours begins exactly there.
            float height = gl_VertexID < 2 ? -1.0 : gl_VertexID < 4 ? horizon.x : 1.0;
            gl_Position = vec4((gl_VertexID & 1) * 2 - 1, height, 0.0, 1.0);
            shade = gl_VertexID < 4 ? low : high;
        }
        """;

    private const string FragmentSource = """
        in vec4 shade;
        out vec4 pixel;

        void main()
        {
            pixel = shade;
        }
        """;

    private readonly GL gl;
    private readonly Shader shader;
    private readonly VertexArray nothing;
    private readonly int low, high, horizon;

    public SkyPainter(GraphicsCard card)
    {
        gl = card.Gl;
        nothing = new VertexArray(card);
        shader = new Shader(gl, VertexSource, FragmentSource);
        (low, high, horizon) = (shader.Find("low"), shader.Find("high"), shader.Find("horizon"));
    }

    public void Draw(in View view)
    {
        float height = HorizonOf(view.Matrix);
        if (height >= 1)
        {
            return; // only ground is seen, and the view was cleared with the lower colour
        }

        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.Blend);
        gl.Disable(EnableCap.CullFace);
        nothing.Bind();
        shader.Use();
        shader.Set(low, Premultiply(view.Bottom));
        shader.Set(high, Premultiply(view.Top));
        shader.Set(horizon, new Vector4(height));
        gl.DrawArrays(PrimitiveType.TriangleStrip, 2, 4);
    }

    /// <summary>Where things endlessly far ahead on the ground appear, from -1 to 1.</summary>
    private static float HorizonOf(in Matrix4x4 matrix)
    {
        var ahead = Vector4.Transform(new Vector4(matrix.M14, 0, matrix.M34, 0), matrix);
        return ahead.W > 1e-6f ? MathF.Max(-1, ahead.Y / ahead.W) : -1;
    }

    private static Vector4 Premultiply(Color color) => new(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
}
