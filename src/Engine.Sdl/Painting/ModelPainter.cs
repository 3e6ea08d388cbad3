using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws all figures of a model with one call, however many there are.</summary>
internal sealed unsafe class ModelPainter
{
    private const uint FirstFigureField = 4;

    private static readonly VertexField[] cornerFields = [VertexField.Floats(3), VertexField.Color, VertexField.Bytes, VertexField.Floats(2)];

    private static readonly VertexField[] figureFields =
    [
        VertexField.Floats(4), VertexField.Floats(4), VertexField.Floats(4), VertexField.Floats(4), VertexField.Floats(4),
        VertexField.Color, VertexField.Color, VertexField.Color, VertexField.Whole,
    ];

    private readonly GraphicsCard card;
    private readonly GL gl;
    private readonly TextureStore textures;
    private readonly VertexBuffer<Figure> figures;
    private readonly RowTexture poses;
    private readonly ModelShader?[] shaders = new ModelShader[16];
    private readonly ConditionalWeakTable<Model, Mesh> meshes = [];
    private ModelParts? current;
    private bool isReady;

    public ModelPainter(GraphicsCard card, TextureStore textures)
    {
        (this.card, this.textures, gl) = (card, textures, card.Gl);
        figures = new VertexBuffer<Figure>(card);
        poses = new RowTexture(gl);
    }

    /// <summary>Copy all that a frame tells about figures.</summary>
    public void Take(Frame frame)
    {
        if (frame.Figures.Count > 0)
        {
            figures.Write(frame.Figures.Items, often: true);
        }

        if (frame.Poses.Count > 0)
        {
            poses.Write(frame.Poses.Items);
        }
    }

    /// <summary>Something else was drawn: prepare anew before the next figures.</summary>
    public void Begin() => (current, isReady) = (null, false);

    public void Draw(Frame frame, in DrawCommand command, in View view)
    {
        if (command.Count == 0 || command.Model == null)
        {
            return;
        }

        var mesh = MeshOf(command.Model);
        if (mesh.IndexCount == 0)
        {
            return;
        }

        Prepare(command.Step);
        Use(PartsOf(frame, command), view);
        if (command.Model.Picture != null)
        {
            textures.Bind(command.Model.Picture);
        }

        mesh.Bind();
        figures.Describe(FirstFigureField, figureFields, command.First, perFigure: true);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)mesh.IndexCount, DrawElementsType.UnsignedShort, null, (uint)command.Count);
    }

    private static ModelParts PartsOf(Frame frame, in DrawCommand command)
    {
        var parts = command.Model!.Bones.Count > 0 ? ModelParts.Bones : ModelParts.None;
        parts |= command.Model.Picture != null ? ModelParts.Picture : ModelParts.None;
        parts |= command.HasFill ? ModelParts.Fill : ModelParts.None;
        foreach (ref readonly var figure in frame.Figures.Items.Slice(command.First, command.Count))
        {
            if (figure.StretchAndFill is not { X: 0, Y: 0, Z: 0 })
            {
                return parts | ModelParts.Stretch;
            }
        }

        return parts;
    }

    private void Prepare(DrawStep next)
    {
        if (isReady)
        {
            return;
        }

        isReady = true;
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        gl.DepthMask(next == DrawStep.Models);
        if (next == DrawStep.Models)
        {
            gl.Disable(EnableCap.Blend);
        }
        else
        {
            gl.Enable(EnableCap.Blend);
            gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        }

        gl.ActiveTexture(TextureUnit.Texture1);
        poses.Bind();
    }

    private void Use(ModelParts parts, in View view)
    {
        if (current != parts)
        {
            current = parts;
            (shaders[(int)parts] ??= new ModelShader(gl, parts)).Use(view);
        }
    }

    private Mesh MeshOf(Model model)
    {
        if (!meshes.TryGetValue(model, out var mesh))
        {
            mesh = new Mesh(card, model);
            meshes.Add(model, mesh);
        }

        return mesh;
    }

    /// <summary>The triangles of a model on the graphics card.</summary>
    private sealed class Mesh
    {
        private readonly VertexArray array;
        private readonly VertexBuffer<ModelVertex> corners;
        private readonly IndexBuffer indices;

        public Mesh(GraphicsCard card, Model model)
        {
            indices = new IndexBuffer(card, model.Indices);
            array = new VertexArray(card);
            corners = new VertexBuffer<ModelVertex>(card);
            corners.Write(model.Vertices, often: false);
            corners.Describe(0, cornerFields);
            indices.Attach();
        }

        public int IndexCount => indices.Count;

        public void Bind() => array.Bind();
    }
}
