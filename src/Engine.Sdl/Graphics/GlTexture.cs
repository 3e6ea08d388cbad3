using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The GPU copy of a <see cref="Texture"/>.</summary>
internal sealed class GlTexture : GlResource
{
    /// <summary>Higher mip levels would blend neighbouring sprites of an atlas.</summary>
    private const int MaxMipLevel = 2;

    private readonly GL _gl;
    private int _version;

    public GlTexture(GlContext graphics, Texture texture)
        : base(graphics)
    {
        _gl = graphics.Gl;
        Id = _gl.GenTexture();
        Bind();
        var wrap = texture.Pixels.Length > 0 ? GLEnum.Repeat : GLEnum.ClampToEdge;
        Set(TextureParameterName.TextureMinFilter, texture.HasMipmaps ? GLEnum.LinearMipmapLinear : GLEnum.Linear);
        Set(TextureParameterName.TextureMagFilter, GLEnum.Linear);
        Set(TextureParameterName.TextureWrapS, wrap);
        Set(TextureParameterName.TextureWrapT, wrap);
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, texture.HasMipmaps ? MaxMipLevel : 0);
    }

    public uint Id { get; }

    public void Bind() => _gl.BindTexture(TextureTarget.Texture2D, Id);

    /// <summary>Uploads the pixels if they have changed. This texture must be bound.</summary>
    public void Upload(Texture texture)
    {
        if (_version == texture.Version)
        {
            return;
        }

        _version = texture.Version;
        _gl.TexImage2D<uint>(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)texture.Width, (uint)texture.Height, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, texture.Pixels);
        if (texture.HasMipmaps)
        {
            _gl.GenerateMipmap(TextureTarget.Texture2D);
        }
    }

    public override void Delete() => _gl.DeleteTexture(Id);

    private void Set(TextureParameterName name, GLEnum value) => _gl.TexParameter(TextureTarget.Texture2D, name, (int)value);
}
