/*
 * Draws each model command as a single instanced call. Take uploads the whole frame's instances
 * and poses first; each Draw then picks a shader variant from the command's features, binds the
 * model's mesh and points the instance attributes at the command's range. Meshes and shaders are
 * created on first use and kept. The fields current and isStateSet avoid repeated GL calls, so
 * Begin has to run after foreign state changes and between views.
 */
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws all instances of a model with one instanced draw call.</summary>
internal sealed unsafe class ModelPainter
{
    /// <summary>
    /// Locations 0 to 3 belong to the four vertex attributes, so this has to grow with them.
    /// </summary>
    private const uint FirstInstanceAttribute = 4;

    private static readonly VertexField[] vertexAttributes = [VertexField.Floats(3), VertexField.Color, VertexField.Bytes, VertexField.Floats(2)];

    /// <summary>
    /// The order has to agree with both the memory layout of an instance and the shader's inputs;
    /// the entries are consecutive.
    /// </summary>
    private static readonly VertexField[] instanceAttributes =
    [
        VertexField.Floats(4), VertexField.Floats(4), VertexField.Floats(4), VertexField.Floats(4), VertexField.Floats(4),
        VertexField.Color, VertexField.Color, VertexField.Color, VertexField.Whole,
    ];

    private readonly GraphicsCard graphics;
    private readonly GL gl;
    private readonly TextureStore textures;
    private readonly VertexBuffer<Figure> instances;
    private readonly RowTexture poses;
    /// <summary>
    /// Indexed by the combined feature flags; a slot stays null until that combination is drawn.
    /// </summary>
    private readonly ModelShader?[] shaders = new ModelShader[16];
    /// <summary>
    /// Holds its models weakly: an entry does not keep a model alive, and it goes away with the
    /// model.
    /// </summary>
    private readonly ConditionalWeakTable<Model, Mesh> meshes = [];
    /// <summary>
    /// Null means that no variant is known to be active, which differs from None, a valid variant.
    /// </summary>
    private ModelFeatures? current;
    private bool isStateSet;

    public ModelPainter(GraphicsCard graphics, TextureStore textures)
    {
        (this.graphics, this.textures, gl) = (graphics, textures, graphics.Gl);
        instances = new VertexBuffer<Figure>(graphics);
        poses = new RowTexture(gl);
    }

    /// <summary>Uploads the frame's instance data and poses.</summary>
    public void Take(Frame frame)
    {
        // An empty frame keeps the old buffer contents; that does not show, since commands without
        // instances are skipped.
        if (frame.Figures.Count > 0)
        {
            instances.Write(frame.Figures.Items, isDynamic: true);
        }

        if (frame.Poses.Count > 0)
        {
            poses.Write(frame.Poses.Items);
        }
    }

    /// <summary>Call after other code has changed the GL state; the next draw sets it up again.</summary>
    public void Begin() => (current, isStateSet) = (null, false);

    public void Draw(Frame frame, in DrawCommand command, in View view)
    {
        // These early exits come before any state is set, so a skipped command leaves GL and the
        // cached state alone.
        if (command.Count == 0 || command.Model == null)
        {
            return;
        }

        var mesh = MeshOf(command.Model);
        if (mesh.IndexCount == 0)
        {
            return;
        }

        SetState(command.Step);
        Use(FeaturesOf(frame, command), view);
        if (command.Model.Picture != null)
        {
            textures.Bind(command.Model.Picture);
        }

        mesh.Bind();
        // The draw call itself has no first instance, so the attributes are moved to start at
        // command.First instead. A vertex array records attributes, which is why the mesh has to
        // be bound before.
        instances.Describe(FirstInstanceAttribute, instanceAttributes, command.First, perInstance: true);
        // With an index buffer bound, null is the offset 0 into it. The indices have 16 bits, so a
        // model can address at most 65536 vertices.
        gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)mesh.IndexCount, DrawElementsType.UnsignedShort, null, (uint)command.Count);
    }

    /// <summary>
    /// One stretched instance switches the whole command to the stretching variant; the loop stops
    /// at the first one found.
    /// </summary>
    private static ModelFeatures FeaturesOf(Frame frame, in DrawCommand command)
    {
        var features = command.Model!.Bones.Count > 0 ? ModelFeatures.Bones : ModelFeatures.None;
        features |= command.Model.Picture != null ? ModelFeatures.Textured : ModelFeatures.None;
        features |= command.HasFill ? ModelFeatures.Fill : ModelFeatures.None;
        foreach (ref readonly var instance in frame.Figures.Items.Slice(command.First, command.Count))
        {
            if (instance.StretchAndFill is not { X: 0, Y: 0, Z: 0 })
            {
                return features | ModelFeatures.Stretch;
            }
        }

        return features;
    }

    private void SetState(DrawStep kind)
    {
        if (isStateSet)
        {
            return;
        }

        isStateSet = true;
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        // Glass is still hidden by nearer solid models, but writes no depth itself, so it does not
        // hide what is drawn behind it later.
        gl.DepthMask(kind == DrawStep.Models);
        if (kind == DrawStep.Models)
        {
            gl.Disable(EnableCap.Blend);
        }
        else
        {
            gl.Enable(EnableCap.Blend);
            // Source colours count as already multiplied by alpha; using SrcAlpha here would
            // darken translucent edges.
            gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        }

        // The shader's pose sampler reads from unit 1, so both have to change together.
        gl.ActiveTexture(TextureUnit.Texture1);
        poses.Bind();
    }

    /// <summary>
    /// The view reaches the shader only when the variant changes. Drawing with another view and the
    /// same features therefore needs Begin first.
    /// </summary>
    private void Use(ModelFeatures features, in View view)
    {
        if (current != features)
        {
            current = features;
            (shaders[(int)features] ??= new ModelShader(gl, features)).Use(view);
        }
    }

    /// <summary>
    /// Geometry is uploaded once per model object. Later changes to a model's vertices or indices
    /// do not reach the GPU.
    /// </summary>
    private Mesh MeshOf(Model model)
    {
        if (!meshes.TryGetValue(model, out var mesh))
        {
            mesh = new Mesh(graphics, model);
            meshes.Add(model, mesh);
        }

        return mesh;
    }

    /// <summary>A model's GPU buffers.</summary>
    private sealed class Mesh
    {
        private readonly VertexArray array;
        private readonly VertexBuffer<ModelVertex> vertices;
        private readonly IndexBuffer indices;

        /// <summary>
        /// The attribute layout and the index binding are stored in the vertex array, so Describe
        /// and Attach come after its creation. Binding the array later brings both back.
        /// </summary>
        public Mesh(GraphicsCard graphics, Model model)
        {
            indices = new IndexBuffer(graphics, model.Indices);
            array = new VertexArray(graphics);
            vertices = new VertexBuffer<ModelVertex>(graphics);
            vertices.Write(model.Vertices, isDynamic: false);
            vertices.Describe(0, vertexAttributes);
            indices.Attach();
        }

        public int IndexCount => indices.Count;

        public void Bind() => array.Bind();
    }
}
