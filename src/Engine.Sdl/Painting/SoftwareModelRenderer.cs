using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Replaces OpenGL for opaque models: it receives the finished picture of each view in one draw call.
/// A software driver would prepare all triangles on a single thread, and takes far longer to fill small ones.
/// </summary>
internal sealed unsafe class SoftwareModelRenderer
{
    private const string VertexSource = """
        uniform vec4 picture; // the size in pixels, the first tile, and the number of columns
        noperspective out vec2 position;
        flat out ivec2 tiles;

        void main()
        {
            vec2 corner = vec2(gl_VertexID & 1, gl_VertexID >> 1);
            gl_Position = vec4(corner * 2.0 - 1.0, 0.0, 1.0);
            position = corner * picture.xy;
            tiles = ivec2(picture.zw);
        }
        """;

    private const string FragmentSource = """
        uniform samplerBuffer colors;
        uniform samplerBuffer depths;

        // Not uniforms, which a software driver reads again for every few pixels.
        noperspective in vec2 position;
        flat in ivec2 tiles;
        out vec4 fragColor;

        void main()
        {
            ivec2 tile = ivec2(position) >> 6;
            ivec2 pixel = ivec2(position) & 63;
            int index = (tiles.x + tile.y * tiles.y + tile.x) * 4096 + pixel.y * 64 + pixel.x;
            gl_FragDepth = texelFetch(depths, index).x;
            fragColor = texelFetch(colors, index);
        }
        """;

    private readonly GL _gl;
    private readonly Shader _shader;
    private readonly VertexArray _emptyVertexArray;
    private readonly int _picture;
    private readonly ModelRasterizer _rasterizer = new();

    /// <summary>Two of each, because the driver may still read those of the previous frame.</summary>
    private readonly MappedTexture<uint>[] _colors;

    private readonly MappedTexture<float>[] _depths;
    private readonly int _maxPixels;
    private int _current;
    private bool _hasRoom;

    public SoftwareModelRenderer(GlContext graphics)
    {
        _gl = graphics.Gl;
        _emptyVertexArray = new VertexArray(graphics);
        _shader = new Shader(_gl, VertexSource, FragmentSource);
        _picture = _shader.GetUniformLocation("picture");
        _maxPixels = _gl.GetInteger(GetPName.MaxTextureBufferSize);
        _shader.Use();
        _shader.Set(_shader.GetUniformLocation("colors"), 0);
        _shader.Set(_shader.GetUniformLocation("depths"), 1);
        _colors = [new(_gl, SizedInternalFormat.Rgba8), new(_gl, SizedInternalFormat.Rgba8)];
        _depths = [new(_gl, SizedInternalFormat.R32f), new(_gl, SizedInternalFormat.R32f)];
    }

    /// <summary>Draws the pictures of the frame.</summary>
    public void Prepare(Frame frame, Vector2 windowSize)
    {
        _rasterizer.Begin(frame);
        int view = 0;
        foreach (ref readonly var command in frame.Commands.Items)
        {
            view = command.Kind == DrawCommandKind.SetView ? command.First : view;
            if (IsSupported(frame, command))
            {
                ref readonly var settings = ref frame.Views[view];
                _rasterizer.Add(command, view, PixelRects.Scale(settings.Viewport, settings.Target is { } target ? new(target.Width, target.Height) : windowSize));
            }
        }

        _hasRoom = _rasterizer.PixelCount <= _maxPixels;
        if (_hasRoom && _rasterizer.PixelCount > 0)
        {
            _current = 1 - _current;
            _colors[_current].Map(_rasterizer.PixelCount);
            _depths[_current].Map(_rasterizer.PixelCount);
            _rasterizer.Draw(_colors[_current].Pointer, _depths[_current].Pointer);
            _colors[_current].Unmap();
            _depths[_current].Unmap();
        }
    }

    /// <summary>Shows the picture of a view, if it has one.</summary>
    public void Show(int view)
    {
        foreach (ref readonly var picture in _rasterizer.Pictures)
        {
            if (_hasRoom && picture.View == view)
            {
                Show(picture);
            }
        }
    }

    /// <summary>True if the command's models are in the picture of its view. Old drivers have no room for the pictures of a large window.</summary>
    public bool Contains(Frame frame, in DrawCommand command) => _hasRoom && IsSupported(frame, command);

    private static bool IsSupported(Frame frame, in DrawCommand command) =>
        command is { Kind: DrawCommandKind.OpaqueModels, Model: not null } && (ModelRenderer.FeaturesOf(frame, command) & ~ModelFeatures.Bones) == 0;

    private void Show(in SoftwarePicture picture)
    {
        _emptyVertexArray.Bind();
        _shader.Use();
        _shader.Set(_picture, new Vector4(picture.Width, picture.Height, picture.FirstTile, picture.Columns));
        _gl.ActiveTexture(TextureUnit.Texture0);
        _colors[_current].Bind();
        _gl.ActiveTexture(TextureUnit.Texture1);
        _depths[_current].Bind();
        _gl.Disable(EnableCap.Blend);
        _gl.Disable(EnableCap.CullFace);
        _gl.Enable(EnableCap.DepthTest);
        _gl.DepthMask(true);
        _gl.DepthFunc(DepthFunction.Less); // leaves the pixels without a model
        _gl.DrawArrays(PrimitiveType.TriangleStrip, 0, 4);
        _gl.DepthFunc(DepthFunction.Lequal);
    }
}
