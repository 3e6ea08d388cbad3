/*
 * Draws textured quads, four vertices apiece, as indexed triangles. Draw prepares the shared GL
 * state through SetState, cuts to the clip rectangle in views without depth, binds the texture,
 * gets the GPU copy of the vertex list from GetUploaded and then issues draw calls in batches.
 * SetState runs its body only once until InvalidateState is called, and that body also sets the
 * view's matrix and pixel size. InvalidateState must therefore come before the first draw for
 * another view or viewport. The meshes share one index buffer, since the index pattern is the same
 * for any list.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws sprite and glyph quads, on screen and in the world.</summary>
internal sealed unsafe class QuadRenderer
{
    /// <summary>The most quads that 16-bit indices can address in one draw call.</summary>
    private const int MaxQuads = 16384;

    /// <summary>
    /// The edge is a line through the threshold: coverage is texel times sharpness plus
    /// uvAndEdge.z. With threshold 0.5, gradient 0.1 and a pixel size and w of 1, sharpness is 10
    /// and z is -4.5, so a texel of 0.45 gives 0, 0.5 gives 0.5 and 0.55 gives 1. A gradient of 0
    /// yields sharpness 0, which marks a sprite.
    /// </summary>
    private const string VertexSource = """
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec2 texCoord;
        layout(location = 2) in vec4 color;
        layout(location = 3) in vec2 sdf;        // distance field threshold and gradient

        uniform mat4 viewProjection;
        uniform vec4 pixelSize;                          // size of a window pixel in position units, at a depth of 1
        uniform vec4 uvTransform;                       // from texture pixels to UV: scale in xy, offset in zw
        out vec4 uvAndEdge;
        out vec4 tint;

        void main()
        {
            gl_Position = viewProjection * vec4(position, 1.0);
            tint = color;

            // Antialias glyph edges over exactly one pixel, at any text size.
            float sharpness = sdf.y > 0.0 ? 1.0 / (sdf.y * pixelSize.x * gl_Position.w) : 0.0;
            uvAndEdge = vec4(texCoord * uvTransform.xy + uvTransform.zw, 0.5 - sdf.x * sharpness, sharpness);
        }
        """;

    /// <summary>
    /// Glyphs use only the texel's alpha, copied to four channels, so that the tint's colour and
    /// alpha shrink together as the blend function expects.
    /// </summary>
    private const string FragmentSource = """
        in vec4 uvAndEdge;
        in vec4 tint;
        uniform sampler2D image;
        out vec4 fragColor;

        void main()
        {
            vec4 texel = texture(image, uvAndEdge.xy);
            fragColor = tint * (uvAndEdge.w > 0.0 ? vec4(clamp(texel.a * uvAndEdge.w + uvAndEdge.z, 0.0, 1.0)) : texel);
        }
        """;

    /// <summary>
    /// The order gives the shader locations 0 to 3 and must also match the field order of Vertex.
    /// </summary>
    private static readonly VertexAttributeFormat[] _attributes =
        [VertexAttributeFormat.Floats(3), VertexAttributeFormat.Floats(2), VertexAttributeFormat.Color, VertexAttributeFormat.Floats(2)];

    private readonly GlContext _graphics;
    private readonly GL _gl;
    private readonly TextureCache _textures;
    private readonly Shader _shader;
    private readonly IndexBuffer _indices;
    /// <summary>
    /// Holds its keys weakly, so a cached mesh does not keep its vertex list alive.
    /// </summary>
    private readonly ConditionalWeakTable<VertexList, GpuVertices> _meshes = [];
    private readonly int _viewProjection, _uvTransform, _pixelSize;
    private bool _isStateSet;

    public QuadRenderer(GlContext graphics, TextureCache textures)
    {
        _graphics = graphics;
        _textures = textures;
        _gl = graphics.Gl;
        _shader = new Shader(_gl, VertexSource, FragmentSource);
        _viewProjection = _shader.GetUniformLocation("viewProjection");
        _uvTransform = _shader.GetUniformLocation("uvTransform");
        _pixelSize = _shader.GetUniformLocation("pixelSize");
        _indices = new IndexBuffer(graphics, BuildQuadIndices());
    }

    /// <summary>Call after other code has changed the GL state; the next draw sets it up again.</summary>
    public void InvalidateState() => _isStateSet = false;

    /// <param name="viewport">The view's viewport in pixels.</param>
    public void Draw(in DrawCommand command, in RenderView view, Rect viewport)
    {
        // Count is in vertices, not quads.
        if (command.Count == 0 || command.Vertices == null || command.Texture == null)
        {
            return;
        }

        SetState(view, viewport);
        if (!view.HasDepth)
        {
            var clip = PixelRects.FromCanvas(command.ClipRect, view.ViewProjection, viewport);
            // An empty clip ends the draw before the texture or the vertices are uploaded.
            // SetState has already run by then, so its flag stays correct for the next command.
            if (clip.Width <= 0 || clip.Height <= 0)
            {
                return;
            }

            PixelRects.SetScissor(_gl, clip);
        }

        _textures.Bind(command.Texture);
        float width = 1f / command.Texture.Width, height = 1f / command.Texture.Height;
        bool isRenderTarget = command.Texture.IsRenderTarget; // OpenGL render targets are stored bottom row first
        // Flips render targets with v = 1 - y / height: at a height of 256, y = 0 becomes 1 and y
        // = 256 becomes 0.
        _shader.Set(_uvTransform, isRenderTarget ? new Vector4(width, -height, 0, 1) : new Vector4(width, height, 0, 0));
        // The source factor of One requires premultiplied colours.
        _gl.BlendFunc(BlendingFactor.One, command.Additive ? BlendingFactor.One : BlendingFactor.OneMinusSrcAlpha);

        GetUploaded(command.Vertices).Bind();
        // Batches hold 65536 vertices: a count of 70000 is drawn as 65536 and then 4464.
        for (int first = 0; first < command.Count; first += MaxQuads * 4)
        {
            int count = Math.Min(command.Count - first, MaxQuads * 4);
            // The base vertex shifts the indices, so they can start at 0 in each batch. The null
            // pointer means offset 0 in the bound index buffer, and vertices beyond the last full
            // quad are dropped: 10 vertices give 12 indices.
            _gl.DrawElementsBaseVertex(PrimitiveType.Triangles, (uint)(count / 4 * 6), DrawElementsType.UnsignedShort, null, command.First + first);
        }
    }

    /// <summary>Builds the indices: two triangles per quad.</summary>
    private static ushort[] BuildQuadIndices()
    {
        ReadOnlySpan<int> pattern = [0, 1, 2, 0, 2, 3];
        var all = new ushort[MaxQuads * pattern.Length];
        for (int i = 0; i < all.Length; i++)
        {
            // For i = 7 this is 1 * 4 + 1 = 5. The last quad ends at 16383 * 4 + 3 = 65535, the
            // largest ushort.
            all[i] = (ushort)(i / pattern.Length * 4 + pattern[i % pattern.Length]);
        }

        return all;
    }

    private void SetState(in RenderView view, Rect viewport)
    {
        if (_isStateSet)
        {
            return;
        }

        _isStateSet = true;
        _shader.Use();
        _shader.Set(_viewProjection, view.ViewProjection);
        // The length of the matrix column that produces clip Y tells how far one position unit
        // moves in clip space, whatever the view's rotation.
        float projectionScale = new Vector3(view.ViewProjection.M12, view.ViewProjection.M22, view.ViewProjection.M32).Length();
        // Clip space is 2 high at a depth of 1, so a height of 720 and a scale of 2 give 2 / 1440
        // units per pixel. The shader multiplies by w for other depths.
        _shader.Set(_pixelSize, new Vector4(2 / (viewport.Height * projectionScale)));
        _gl.Enable(EnableCap.Blend);
        _gl.Disable(EnableCap.CullFace);
        // Quads are tested against the depth buffer in the world but leave it unchanged, so they
        // do not hide what is drawn later.
        _gl.DepthMask(false);
        if (view.HasDepth)
        {
            _gl.Enable(EnableCap.DepthTest);
        }
        else
        {
            _gl.Disable(EnableCap.DepthTest);
        }
    }

    private GpuVertices GetUploaded(VertexList vertices)
    {
        var mesh = _meshes.GetOrAdd(vertices, static (_, renderer) => new(renderer._graphics, renderer._indices), this);
        // Runs on every request, but writes only if the list's version has moved on.
        mesh.Upload(vertices);
        return mesh;
    }

    /// <summary>The GPU copy of a vertex list, uploaded again only when its version changes.</summary>
    private sealed class GpuVertices
    {
        private readonly VertexArray _array;
        private readonly VertexBuffer<Vertex> _buffer;
        /// <summary>
        /// Differs from a version counted up from 0, so that the first Upload writes.
        /// </summary>
        private int _version = -1;

        public GpuVertices(GlContext graphics, IndexBuffer indices)
        {
            _array = new VertexArray(graphics);
            _buffer = new VertexBuffer<Vertex>(graphics);
            _buffer.SetAttributes(0, _attributes);
            indices.Attach();
        }

        public void Bind() => _array.Bind();

        public void Upload(VertexList vertices)
        {
            // Changes to the items reach the GPU only if Version changes with them.
            if (_version != vertices.Version)
            {
                _version = vertices.Version;
                _buffer.Write(vertices.Items, isDynamic: true);
            }
        }
    }
}
