/*
 * Paints the part of the window that the game's area leaves free. Draw sets up the GL state and
 * two uniforms once, then Fill draws the same window-sized quad up to four times, each time cut by
 * the scissor to one strip beside the game. The fragment shader derives the colour from the
 * pixel's position relative to the game, so the strips join without seams. Draw leaves depth test,
 * blending and culling off, and the viewport at window size, so later painters must set their own.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Fills the window around the game with rays in the sky's colour, which fade into the dark, as if the game were a lit stage.</summary>
internal sealed class BackdropRenderer
{
    /// <summary>
    /// Makes the corners from the vertex number alone: 0 to 3 give (-1,-1), (1,-1), (-1,1) and
    /// (1,1), a strip that covers the viewport.
    /// </summary>
    private const string VertexSource = """
        void main()
        {
            gl_Position = vec4((gl_VertexID & 1) * 2 - 1, (gl_VertexID & 2) - 1, 0.0, 1.0);
        }
        """;

    /// <summary>
    /// Distances are measured in half heights of the game, so the look scales with the window. At
    /// the game's edge the distance is 0 and the brightness full; one half height further out it is
    /// exp(-0.7), about 0.5. The sine gives 24 rays around the centre, and the factor 8 with the
    /// clamp makes their edges steep.
    /// </summary>
    private const string FragmentSource = """
        uniform vec4 color;
        uniform vec4 game; // centre and half size, in pixels
        out vec4 fragColor;

        void main()
        {
            vec2 position = (gl_FragCoord.xy - game.xy) / game.w;
            vec2 outside = abs(position) - game.zw / game.w;
            float distance = max(outside.x, outside.y);
            float ray = clamp(8.0 * sin(24.0 * atan(position.y, position.x)), -1.0, 1.0);
            fragColor = vec4(color.rgb * exp(-0.7 * distance) * (1.0 + 0.08 * ray), 1.0);
        }
        """;

    private static readonly Color _shade = Color.FromHex("#101B3A");

    private readonly GL _gl;
    private readonly Shader _shader;
    /// <summary>
    /// Has no attributes, but a core OpenGL context refuses to draw without a bound vertex array.
    /// </summary>
    private readonly VertexArray _emptyVertexArray;
    private readonly int _color, _game;

    public BackdropRenderer(GlContext graphics)
    {
        _gl = graphics.Gl;
        _emptyVertexArray = new VertexArray(graphics);
        _shader = new Shader(_gl, VertexSource, FragmentSource);
        _color = _shader.GetUniformLocation("color");
        _game = _shader.GetUniformLocation("game");
    }

    public static Vector4 ColorOf(Frame frame)
    {
        var shaded = Color.Lerp(frame.BackdropColor, _shade, 0.5f);
        return new(shaded.R, shaded.G, shaded.B, 1);
    }

    /// <param name="game">The game's area in pixels, which is left untouched.</param>
    public void Draw(Frame frame, Rect game, Vector2 window)
    {
        _gl.Viewport(0, 0, (uint)window.X, (uint)window.Y);
        _gl.Disable(EnableCap.DepthTest);
        _gl.Disable(EnableCap.Blend);
        _gl.Disable(EnableCap.CullFace);
        _emptyVertexArray.Bind();
        _shader.Use();
        _shader.Set(_color, ColorOf(frame));
        _shader.Set(_game, new Vector4(game.Center, game.Width / 2, game.Height / 2));

        var end = new Vector2(game.X, game.Y) + game.Size;
        // The side strips take the full height and the others the full width, so they may overlap
        // in the corners. With blending off, that writes the same colour twice. A game as high as
        // the window leaves the last two strips with no height, and Fill skips them.
        Fill(new(0, 0, game.X, window.Y));
        Fill(new(end.X, 0, window.X - end.X, window.Y));
        Fill(new(0, 0, window.X, game.Y));
        Fill(new(0, end.Y, window.X, window.Y - end.Y));
    }

    private void Fill(Rect strip)
    {
        if (strip is { Width: > 0, Height: > 0 })
        {
            PixelRects.SetScissor(_gl, strip);
            _gl.DrawArrays(PrimitiveType.TriangleStrip, 0, 4);
        }
    }
}
