/*
 * Turns each model command into one instanced draw call. Upload has to run first in a frame,
 * because Draw only points the attributes at a range of the uploaded instances. Draw sets the
 * blend and depth state for the kind of command, activates the shader variant that FeaturesOf
 * selects, and binds texture and mesh. State and variant are remembered between draws until
 * InvalidateState, which is needed when the view or the kind changes; meshes and shaders stay for
 * later frames.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws all instances of a model with one instanced draw call.</summary>
internal sealed unsafe class ModelRenderer
{
    private const uint FirstInstanceAttribute = 4;

    /// <summary>
    /// These feed the shader's locations 0 to 3: position, colour, the bone bytes and the texture
    /// coordinates.
    /// </summary>
    private static readonly VertexAttributeFormat[] _vertexAttributes =
        [VertexAttributeFormat.Floats(3), VertexAttributeFormat.Color, VertexAttributeFormat.Bytes, VertexAttributeFormat.Floats(2)];

    /// <summary>
    /// In order, these are the shader's locations 4 to 11: three rows of the world matrix, stretch,
    /// tiling and offset, overlay, tint and pose offset. A change here needs the same change in
    /// ModelShader and in the instance's layout.
    /// </summary>
    private static readonly VertexAttributeFormat[] _instanceAttributes =
    [
        VertexAttributeFormat.Floats(4), VertexAttributeFormat.Floats(4), VertexAttributeFormat.Floats(4), VertexAttributeFormat.Floats(3), VertexAttributeFormat.Floats(4),
        VertexAttributeFormat.Color, VertexAttributeFormat.Color, VertexAttributeFormat.Int,
    ];

    private readonly GlContext _graphics;
    private readonly GL _gl;
    private readonly TextureCache _textures;
    private readonly VertexBuffer<ModelInstance> _instances;
    private readonly BufferTexture _poses;
    /// <summary>
    /// The flags themselves are the index: Bones with Textured is 1 + 4 = 5. Four flags make 16
    /// combinations, so another flag needs an array of 32.
    /// </summary>
    private readonly ModelShader?[] _shaders = new ModelShader[16];
    /// <summary>
    /// Weak keys let an unused model be collected along with its entry, although this table lives
    /// as long as the renderer.
    /// </summary>
    private readonly ConditionalWeakTable<Model, Mesh> _meshes = [];
    /// <summary>
    /// Nullable because None is a real variant, so it cannot also mean that nothing is active.
    /// </summary>
    private ModelFeatures? _current;
    private bool _isStateSet;

    public ModelRenderer(GlContext graphics, TextureCache textures)
    {
        _graphics = graphics;
        _textures = textures;
        _gl = graphics.Gl;
        _instances = new VertexBuffer<ModelInstance>(graphics);
        _poses = new BufferTexture(_gl);
    }

    /// <summary>
    /// Stretch is decided per command, not per instance: if one of 100 instances is stretched, all
    /// 100 use that variant, and the others add a zero offset. The backdrop flag comes from the
    /// command, bones and texture from the model.
    /// </summary>
    private static ModelFeatures FeaturesOf(Frame frame, in DrawCommand command)
    {
        var features = command.Model!.Bones.Length > 0 ? ModelFeatures.Bones : ModelFeatures.None;
        features |= command.Model.Texture != null ? ModelFeatures.Textured : ModelFeatures.None;
        features |= command.IsBackdrop ? ModelFeatures.Backdrop : ModelFeatures.None;
        foreach (ref readonly var instance in frame.Instances.Items.Slice(command.First, command.Count))
        {
            if (instance.Stretch != Vector3.Zero)
            {
                return features | ModelFeatures.Stretch;
            }
        }

        return features;
    }

    /// <summary>Uploads the frame's instance data and poses.</summary>
    public void Upload(Frame frame)
    {
        // Skipping an empty upload leaves older data in the buffer, which no command with a count
        // of zero reads.
        if (frame.Instances.Count > 0)
        {
            _instances.Write(frame.Instances.Items, isDynamic: true);
        }

        if (frame.Poses.Count > 0)
        {
            _poses.Write(frame.Poses.Items);
        }
    }

    /// <summary>Call after other code has changed the GL state; the next draw sets it up again.</summary>
    public void InvalidateState()
    {
        _current = null;
        _isStateSet = false;
    }

    public void Draw(Frame frame, in DrawCommand command, in RenderView view)
    {
        if (command.Count == 0 || command.Model == null)
        {
            return;
        }

        // Depends on the kind only for the first draw after InvalidateState; a change from opaque
        // to transparent without it would keep the old blending.
        SetState(command.Kind);
        var mesh = MeshOf(command.Model);
        if (mesh.IndexCount == 0)
        {
            return;
        }

        Use(FeaturesOf(frame, command), view);
        if (command.Model.Texture != null)
        {
            _textures.Bind(command.Model.Texture);
        }

        mesh.Bind();
        // Makes instance 0 of the call read element command.First of the buffer. The mesh has to
        // be bound already, because its vertex array stores these pointers, and they are set anew
        // for each draw as the range differs.
        _instances.SetAttributes(FirstInstanceAttribute, _instanceAttributes, command.First, perInstance: true);
        _gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)mesh.IndexCount, DrawElementsType.UnsignedShort, null, (uint)command.Count);
    }

    private void SetState(DrawCommandKind kind)
    {
        if (_isStateSet)
        {
            return;
        }

        _isStateSet = true;
        _gl.Enable(EnableCap.DepthTest);
        _gl.Enable(EnableCap.CullFace);
        // Transparent models test against the depth of the opaque ones but do not write their own,
        // so one does not cut a hole into another drawn after it.
        _gl.DepthMask(kind == DrawCommandKind.OpaqueModels);
        if (kind == DrawCommandKind.OpaqueModels)
        {
            _gl.Disable(EnableCap.Blend);
        }
        else
        {
            _gl.Enable(EnableCap.Blend);
            // Matches the shader, whose output colour already carries the alpha: result = source +
            // target * (1 - alpha).
            _gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        }

        // ModelShader assigns its pose sampler to unit 1.
        _gl.ActiveTexture(TextureUnit.Texture1);
        _poses.Bind();
    }

    private void Use(ModelFeatures features, in RenderView view)
    {
        // Uniforms belong to a shader program, so each variant gets the view when it becomes
        // active. While it stays active the view is not sent again, even if a different one is
        // passed.
        if (_current != features)
        {
            _current = features;
            (_shaders[(int)features] ??= new ModelShader(_gl, features)).Use(view);
        }
    }

    private Mesh MeshOf(Model model)
    {
        if (!_meshes.TryGetValue(model, out var mesh))
        {
            mesh = new Mesh(_graphics, model);
            // The model is added before its variants are visited, so variants that refer back to
            // it find the entry and the recursion ends. Drawing a model once thus also uploads the
            // variants reachable from it, and a later switch to one finds its mesh ready.
            _meshes.Add(model, mesh);
            foreach (var variant in model.Variants)
            {
                MeshOf(variant);
            }
        }

        return mesh;
    }

    /// <summary>A model's GPU buffers.</summary>
    private sealed class Mesh
    {
        private readonly VertexArray _array;
        private readonly VertexBuffer<ModelVertex> _vertices;
        private readonly IndexBuffer _indices;

        /// <summary>
        /// Attribute pointers and the index buffer binding are part of the vertex array's state, so
        /// both are set after it exists; Bind then needs a single call.
        /// </summary>
        public Mesh(GlContext graphics, Model model)
        {
            _indices = new IndexBuffer(graphics, model.Indices);
            _array = new VertexArray(graphics);
            _vertices = new VertexBuffer<ModelVertex>(graphics);
            _vertices.Write(model.Vertices, isDynamic: false);
            _vertices.SetAttributes(0, _vertexAttributes);
            _indices.Attach();
        }

        public int IndexCount => _indices.Count;

        public void Bind() => _array.Bind();
    }
}
