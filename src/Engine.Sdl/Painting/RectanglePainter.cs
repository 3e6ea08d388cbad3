/*
 * Renders quads from a command's corner list as pairs of indexed triangles. Draw first lets
 * SetState load the shader, matrix and blend settings, then sets a scissor rectangle from ToPixels
 * if the view has no depth, binds the picture and draws the mesh that GetUploaded keeps for the
 * list. The isStateSet flag makes SetState skip its work on later draws, including the matrix and
 * pixel size, so Begin has to be called whenever the view or viewport changes. Vertex data is sent
 * again only when the list's version differs from the uploaded one.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws sprite and glyph quads, on screen and in the world.</summary>
internal sealed unsafe class RectanglePainter
{
    /// <summary>The most quads that 16-bit indices can address in one draw call.</summary>
    private const int MaxQuads = 16384;

    /// <summary>
    /// Computes the glyph edge per vertex so that the fragment shader needs only a multiplication
    /// and an addition. For a threshold of 0.5, a gradient of 0.2 and a pixel size and w of 1,
    /// edge.y is 5 and edge.x is -2, so coverage rises from 0 at a texel of 0.4 to 1 at 0.6.
    /// Sprites pass a gradient of 0, which also avoids the division.
    /// </summary>
    private const string VertexSource = """
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec2 texCoord;
        layout(location = 2) in vec4 color;
        layout(location = 3) in vec2 sdf;        // distance field threshold and gradient

        uniform mat4 viewProjection;
        uniform vec4 pixelSize;                          // size of a window pixel in position units, at a depth of 1
        uniform vec4 uvTransform;                       // from texture pixels to UV: scale in xy, offset in zw
        out vec2 uv;
        out vec4 tint;
        out vec2 edge;

        void main()
        {
            gl_Position = viewProjection * vec4(position, 1.0);
            uv = texCoord * uvTransform.xy + uvTransform.zw;
            tint = color;

            // Antialias glyph edges over exactly one pixel, at any text size.
            edge.y = sdf.y > 0.0 ? 1.0 / (sdf.y * pixelSize.x * gl_Position.w) : 0.0;
            edge.x = 0.5 - sdf.x * edge.y;
        }
        """;

    /// <summary>
    /// An edge.y of 0 selects the plain texel. Otherwise the coverage scales the whole tint, alpha
    /// included, which keeps the result premultiplied.
    /// </summary>
    private const string FragmentSource = """
        in vec2 uv;
        in vec4 tint;
        in vec2 edge;
        uniform sampler2D image;
        out vec4 fragColor;

        void main()
        {
            vec4 texel = texture(image, uv);
            fragColor = tint * (edge.y > 0.0 ? vec4(clamp(texel.a * edge.y + edge.x, 0.0, 1.0)) : texel);
        }
        """;

    /// <summary>
    /// Position, texture coordinate, colour and distance field values, in the order of the shader's
    /// locations and of the fields in Corner.
    /// </summary>
    private static readonly VertexField[] attributes = [VertexField.Floats(3), VertexField.Floats(2), VertexField.Color, VertexField.Floats(2)];

    private readonly GraphicsCard graphics;
    private readonly GL gl;
    private readonly TextureStore textures;
    private readonly Shader shader;
    private readonly IndexBuffer indices;
    /// <summary>
    /// The weak keys let a corner list be collected although its mesh is cached here.
    /// </summary>
    private readonly ConditionalWeakTable<Corners, GpuVertices> meshes = [];
    private readonly int viewProjection, uvTransform, pixelSize;
    private bool isStateSet;

    public RectanglePainter(GraphicsCard graphics, TextureStore textures)
    {
        (this.graphics, this.textures, gl) = (graphics, textures, graphics.Gl);
        shader = new Shader(gl, VertexSource, FragmentSource);
        (viewProjection, uvTransform, pixelSize) = (shader.Find("viewProjection"), shader.Find("uvTransform"), shader.Find("pixelSize"));
        // Built once and attached to the vertex array of each mesh.
        indices = new IndexBuffer(graphics, BuildQuadIndices());
    }

    /// <summary>Call after other code has changed the GL state; the next draw sets it up again.</summary>
    public void Begin() => isStateSet = false;

    /// <param name="viewport">The view's viewport in pixels.</param>
    public void Draw(in DrawCommand command, in View view, Area viewport)
    {
        // A command without corners, picture or count is skipped before any GL state is touched.
        if (command.Count == 0 || command.Corners == null || command.Picture == null)
        {
            return;
        }

        SetState(view, viewport);
        if (!view.HasDepth)
        {
            var clip = ToPixels(command.Clip, view.Matrix, viewport);
            // Stops here if the clip rounds to less than one pixel, which also keeps negative
            // sizes out of the unsigned casts in Cut.
            if (clip.Width <= 0 || clip.Height <= 0)
            {
                return;
            }

            Pixels.Cut(gl, clip);
        }

        textures.Bind(command.Picture);
        float width = 1f / command.Picture.Width, height = 1f / command.Picture.Height;
        // TextureStore.Bind uses the same test to skip the upload, so the two must agree.
        bool isRenderTarget = command.Picture.Pixels.Length == 0; // OpenGL render targets are stored bottom row first
        // Texture coordinates arrive in pixels: in a picture 200 wide, x = 50 becomes 0.25. For
        // render targets, v runs from 1 down to 0.
        shader.Set(uvTransform, isRenderTarget ? new Vector4(width, -height, 0, 1) : new Vector4(width, height, 0, 0));
        // Adding keeps the destination in full; otherwise it is reduced by the source's alpha.
        // Both expect premultiplied colours.
        gl.BlendFunc(BlendingFactor.One, command.Adds ? BlendingFactor.One : BlendingFactor.OneMinusSrcAlpha);

        GetUploaded(command.Corners).Bind();
        // Steps by vertices, four per quad, to stay within the reach of 16-bit indices.
        for (int first = 0; first < command.Count; first += MaxQuads * 4)
        {
            int count = Math.Min(command.Count - first, MaxQuads * 4);
            // Adding First and the batch start to each index lets one index buffer serve any
            // range. For a count of 12, three quads need 18 indices.
            gl.DrawElementsBaseVertex(PrimitiveType.Triangles, (uint)(count / 4 * 6), DrawElementsType.UnsignedShort, null, command.First + first);
        }
    }

    /// <summary>
    /// Transforms two opposite corners and takes X and Y as normalised device coordinates without
    /// dividing by W, so the matrix must be free of perspective and rotation. Clamping to -1 and 1
    /// keeps the result inside the viewport: with a viewport from 0 to 800, an X of -0.5 becomes
    /// 400 - 0.5 * 400 = 200, and -3 becomes 0.
    /// </summary>
    private static Area ToPixels(Area clip, in Matrix4x4 matrix, Area viewport)
    {
        var min = Vector4.Transform(new Vector3(clip.X, clip.Y, 0), matrix);
        var max = Vector4.Transform(new Vector3(clip.Right, clip.Top, 0), matrix);
        var half = viewport.Size / 2;
        var rect = Area.Between(
            viewport.Center + Vector2.Clamp(new(min.X, min.Y), -Vector2.One, Vector2.One) * half,
            viewport.Center + Vector2.Clamp(new(max.X, max.Y), -Vector2.One, Vector2.One) * half);
        return Pixels.Round(rect);
    }

    /// <summary>Builds the indices: two triangles per quad.</summary>
    private static ushort[] BuildQuadIndices()
    {
        ReadOnlySpan<int> pattern = [0, 1, 2, 0, 2, 3];
        var all = new ushort[MaxQuads * pattern.Length];
        for (int i = 0; i < all.Length; i++)
        {
            // Quad 2 starts at i = 12 and gets 8, 9, 10, 8, 10, 11: both triangles share the
            // diagonal from its first to its third corner.
            all[i] = (ushort)(i / pattern.Length * 4 + pattern[i % pattern.Length]);
        }

        return all;
    }

    private void SetState(in View view, Area viewport)
    {
        if (isStateSet)
        {
            return;
        }

        isStateSet = true;
        shader.Use();
        shader.Set(viewProjection, view.Matrix);
        // Measures clip Y per position unit from the matrix column, so that a rotated camera gives
        // the same scale.
        float projectionScale = new Vector3(view.Matrix.M12, view.Matrix.M22, view.Matrix.M32).Length();
        // The full height of 2 in clip space is divided by the pixels it covers. A height of 1000
        // and a scale of 1 give 0.002 units per pixel at a depth of 1.
        shader.Set(pixelSize, new Vector4(2 / (viewport.Height * projectionScale)));
        gl.Enable(EnableCap.Blend);
        gl.Disable(EnableCap.CullFace);
        // With depth writes off, transparent parts of a quad cannot block later drawing.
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

    private GpuVertices GetUploaded(Corners vertices)
    {
        // Creates the mesh on the first draw of a list and reuses it afterwards.
        if (!meshes.TryGetValue(vertices, out var mesh))
        {
            mesh = new GpuVertices(graphics, indices);
            meshes.Add(vertices, mesh);
        }

        mesh.Upload(vertices);
        return mesh;
    }

    /// <summary>The GPU copy of a vertex list, uploaded again only when its version changes.</summary>
    private sealed class GpuVertices
    {
        private readonly VertexArray array;
        private readonly VertexBuffer<Corner> buffer;
        /// <summary>
        /// No list that counts from 0 has this version, so the first Upload fills the buffer.
        /// </summary>
        private int version = -1;

        public GpuVertices(GraphicsCard graphics, IndexBuffer indices)
        {
            array = new VertexArray(graphics);
            buffer = new VertexBuffer<Corner>(graphics);
            buffer.Describe(0, attributes);
            // The vertex array remembers the index buffer and the attributes, so Bind is enough
            // before a draw.
            indices.Attach();
        }

        public void Bind() => array.Bind();

        public void Upload(Corners vertices)
        {
            if (version != vertices.Version)
            {
                // Corners edited without a new Version are not uploaded.
                version = vertices.Version;
                buffer.Write(vertices.Items, isDynamic: true);
            }
        }
    }
}
