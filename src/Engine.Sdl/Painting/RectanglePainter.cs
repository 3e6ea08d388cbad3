using System.Numerics;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws pictures and letters, on the screen and in the world.</summary>
internal sealed unsafe class RectanglePainter
{
    /// <summary>Rectangles in one call, for indices of two bytes.</summary>
    private const int Most = 16384;

    private const string VertexSource = """
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec2 place;
        layout(location = 2) in vec4 color;
        layout(location = 3) in vec2 letter;        // limit and softness

        uniform mat4 camera;
        uniform vec4 unit;                          // units that a pixel of the window covers, at a distance of 1
        uniform vec4 picture;                       // from its pixels to shares of it: times xy, plus zw
        out vec2 point;
        out vec4 tint;
        out vec2 edge;

        void main()
        {
            gl_Position = camera * vec4(position, 1.0);
            point = place * picture.xy + picture.zw;
            tint = color;

            // A letter's value shall go from all to nothing within one pixel, however large it is.
            edge.y = letter.y > 0.0 ? 1.0 / (letter.y * unit.x * gl_Position.w) : 0.0;
            edge.x = 0.5 - letter.x * edge.y;
        }
        """;

    private const string FragmentSource = """
        in vec2 point;
        in vec4 tint;
        in vec2 edge;
        uniform sampler2D image;
        out vec4 pixel;

        void main()
        {
            vec4 texel = texture(image, point);
            pixel = tint * (edge.y > 0.0 ? vec4(clamp(texel.a * edge.y + edge.x, 0.0, 1.0)) : texel);
        }
        """;

    private static readonly VertexField[] fields = [VertexField.Floats(3), VertexField.Floats(2), VertexField.Color, VertexField.Floats(2)];

    private readonly GraphicsCard card;
    private readonly GL gl;
    private readonly TextureStore textures;
    private readonly Shader shader;
    private readonly IndexBuffer indices;
    private readonly ConditionalWeakTable<Corners, Copy> copies = [];
    private readonly int camera, picture, unit;
    private bool isReady;

    public RectanglePainter(GraphicsCard card, TextureStore textures)
    {
        (this.card, this.textures, gl) = (card, textures, card.Gl);
        shader = new Shader(gl, VertexSource, FragmentSource);
        (camera, picture, unit) = (shader.Find("camera"), shader.Find("picture"), shader.Find("unit"));
        indices = new IndexBuffer(card, TwoTrianglesEach());
    }

    /// <summary>Something else was drawn: prepare anew before the next rectangles.</summary>
    public void Begin() => isReady = false;

    /// <param name="place">The pixels that the view fills.</param>
    public void Draw(in DrawCommand command, in View view, Area place)
    {
        if (command.Count == 0 || command.Corners == null || command.Picture == null)
        {
            return;
        }

        Prepare(view, place);
        if (!view.HasDepth)
        {
            var clip = PixelsOf(command.Clip, view.Matrix, place);
            if (clip.Width <= 0 || clip.Height <= 0)
            {
                return;
            }

            Pixels.Cut(gl, clip);
        }

        textures.Bind(command.Picture);
        float width = 1f / command.Picture.Width, height = 1f / command.Picture.Height;
        bool isStage = command.Picture.Pixels.Length == 0; // OpenGL draws from the bottom up
        shader.Set(picture, isStage ? new Vector4(width, -height, 0, 1) : new Vector4(width, height, 0, 0));
        gl.BlendFunc(BlendingFactor.One, command.Adds ? BlendingFactor.One : BlendingFactor.OneMinusSrcAlpha);

        CopyOf(command.Corners).Bind();
        for (int first = 0; first < command.Count; first += Most * 4)
        {
            int count = Math.Min(command.Count - first, Most * 4);
            gl.DrawElementsBaseVertex(PrimitiveType.Triangles, (uint)(count / 4 * 6), DrawElementsType.UnsignedShort, null, command.First + first);
        }
    }

    private static Area PixelsOf(Area clip, in Matrix4x4 matrix, Area place)
    {
        var low = Vector4.Transform(new Vector3(clip.X, clip.Y, 0), matrix);
        var high = Vector4.Transform(new Vector3(clip.Right, clip.Top, 0), matrix);
        var half = place.Size / 2;
        var area = Area.Between(
            place.Center + Vector2.Clamp(new(low.X, low.Y), -Vector2.One, Vector2.One) * half,
            place.Center + Vector2.Clamp(new(high.X, high.Y), -Vector2.One, Vector2.One) * half);
        return Pixels.Round(area);
    }

    /// <summary>The same two triangles for every four corners.</summary>
    private static ushort[] TwoTrianglesEach()
    {
        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        var all = new ushort[Most * corners.Length];
        for (int i = 0; i < all.Length; i++)
        {
            all[i] = (ushort)(i / corners.Length * 4 + corners[i % corners.Length]);
        }

        return all;
    }

    private void Prepare(in View view, Area place)
    {
        if (isReady)
        {
            return;
        }

        isReady = true;
        shader.Use();
        shader.Set(camera, view.Matrix);
        float sight = new Vector3(view.Matrix.M12, view.Matrix.M22, view.Matrix.M32).Length();
        shader.Set(unit, new Vector4(2 / (place.Height * sight)));
        gl.Enable(EnableCap.Blend);
        gl.Disable(EnableCap.CullFace);
        gl.DepthMask(false);
        if (view.HasDepth)
        {
            gl.Enable(EnableCap.DepthTest);
        }
        else
        {
            gl.Disable(EnableCap.DepthTest);
        }
    }

    private Copy CopyOf(Corners corners)
    {
        if (!copies.TryGetValue(corners, out var copy))
        {
            copy = new Copy(card, indices);
            copies.Add(corners, copy);
        }

        copy.Follow(corners);
        return copy;
    }

    /// <summary>Corners on the graphics card, written again only when they changed.</summary>
    private sealed class Copy
    {
        private readonly VertexArray array;
        private readonly VertexBuffer<Corner> buffer;
        private int version = -1;

        public Copy(GraphicsCard card, IndexBuffer indices)
        {
            array = new VertexArray(card);
            buffer = new VertexBuffer<Corner>(card);
            buffer.Describe(0, fields);
            indices.Attach();
        }

        public void Bind() => array.Bind();

        public void Follow(Corners corners)
        {
            if (version != corners.Version)
            {
                version = corners.Version;
                buffer.Write(corners.Items, often: true);
            }
        }
    }
}
