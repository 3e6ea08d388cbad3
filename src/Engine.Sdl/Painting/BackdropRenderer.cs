using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Fills the window around the game with a honeycomb in the sky's colours, shaded so that the game stands out.</summary>
internal sealed class BackdropRenderer
{
    private const string VertexSource = """
        void main()
        {
            gl_Position = vec4((gl_VertexID & 1) * 2 - 1, (gl_VertexID & 2) - 1, 0.0, 1.0);
        }
        """;

    private const string FragmentSource = """
        uniform vec4 topColor;
        uniform vec4 bottomColor;
        uniform vec4 game; // centre and half size, in pixels
        out vec4 fragColor;

        void main()
        {
            vec2 position = (gl_FragCoord.xy - game.xy) / game.w;
            vec3 color = mix(bottomColor.rgb, topColor.rgb, clamp(position.y * 0.5 + 0.5, 0.0, 1.0));

            // A honeycomb is two interleaved rectangular grids; the nearer centre owns the pixel.
            const vec2 period = vec2(1.0, 1.7320508);
            const float cellsPerUnit = 4.5;
            vec2 first = abs(mod(position * cellsPerUnit, period) - period * 0.5);
            vec2 second = period * 0.5 - first;
            vec2 offset = dot(first, first) < dot(second, second) ? first : second;
            float radius = max(offset.x, dot(offset, period * 0.5));

            // The cells shrink with their distance from the game, like a halftone.
            vec2 outside = abs(position) - game.zw / game.w;
            float distance = max(outside.x, outside.y);
            float size = 0.47 - 0.2 * min(distance, 1.6);
            float cell = clamp((size - radius) * game.w / cellsPerUnit, 0.0, 1.0);
            color *= (0.9 + 0.1 * cell) * (1.0 - 0.18 * min(distance, 1.6));

            float shadow = max(0.0, 1.0 - distance * 9.0);
            fragColor = vec4(color * (1.0 - 0.55 * shadow * shadow), 1.0);
        }
        """;

    private static readonly Color _shade = Color.FromHex("#16243D");

    private readonly GL _gl;
    private readonly Shader _shader;
    private readonly VertexArray _emptyVertexArray;
    private readonly int _topColor, _bottomColor, _game;

    public BackdropRenderer(GlContext graphics)
    {
        _gl = graphics.Gl;
        _emptyVertexArray = new VertexArray(graphics);
        _shader = new Shader(_gl, VertexSource, FragmentSource);
        _topColor = _shader.GetUniformLocation("topColor");
        _bottomColor = _shader.GetUniformLocation("bottomColor");
        _game = _shader.GetUniformLocation("game");
    }

    public static Vector4 TopColorOf(Frame frame) => Shade(frame.BackdropTop, 0.05f);

    public static Vector4 BottomColorOf(Frame frame) => Shade(frame.BackdropTop * frame.BackdropBottom, 0.45f); // a pale horizon alone would turn grey

    /// <param name="game">The game's area in pixels, which is left untouched.</param>
    public void Draw(Frame frame, Rect game, Vector2 window)
    {
        _gl.Viewport(0, 0, (uint)window.X, (uint)window.Y);
        _gl.Disable(EnableCap.DepthTest);
        _gl.Disable(EnableCap.Blend);
        _gl.Disable(EnableCap.CullFace);
        _emptyVertexArray.Bind();
        _shader.Use();
        _shader.Set(_topColor, TopColorOf(frame));
        _shader.Set(_bottomColor, BottomColorOf(frame));
        _shader.Set(_game, new Vector4(game.Center, game.Width / 2, game.Height / 2));

        var end = new Vector2(game.X, game.Y) + game.Size;
        Fill(new(0, 0, game.X, window.Y));
        Fill(new(end.X, 0, window.X - end.X, window.Y));
        Fill(new(0, 0, window.X, game.Y));
        Fill(new(0, end.Y, window.X, window.Y - end.Y));
    }

    private static Vector4 Shade(Color color, float amount)
    {
        var shaded = Color.Lerp(color, _shade, amount);
        return new(shaded.R, shaded.G, shaded.B, 1);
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
