using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The GPU copy of a <see cref="Picture"/>.</summary>
internal sealed class GlTexture : GraphicsItem
{
    /// <summary>Higher mip levels would blend neighbouring sprites of an atlas.</summary>
    private const int MaxMipLevel = 2;

    private readonly GL gl;
    private int version;

    public GlTexture(GraphicsCard graphics, Picture texture)
        : base(graphics)
    {
        gl = graphics.Gl;
        Id = gl.GenTexture();
        Bind();
        var wrap = texture.Pixels.Length > 0 ? GLEnum.Repeat : GLEnum.ClampToEdge;
        Set(TextureParameterName.TextureMinFilter, texture.HasSmallerCopies ? GLEnum.LinearMipmapLinear : GLEnum.Linear);
        Set(TextureParameterName.TextureMagFilter, GLEnum.Linear);
        Set(TextureParameterName.TextureWrapS, wrap);
        Set(TextureParameterName.TextureWrapT, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, texture.HasSmallerCopies ? MaxMipLevel : 0);
    }

    public uint Id { get; }

    public void Bind() => gl.BindTexture(TextureTarget.Texture2D, Id);

    /// <summary>Uploads the pixels if they have changed. This texture must be bound.</summary>
    public void Upload(Picture texture)
    {
        if (version == texture.Version)
        {
            return;
        }

        version = texture.Version;
        gl.TexImage2D<uint>(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)texture.Width, (uint)texture.Height, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, texture.Pixels);
        if (texture.HasSmallerCopies)
        {
            gl.GenerateMipmap(TextureTarget.Texture2D);
        }
    }

    public override void Delete() => gl.DeleteTexture(Id);

    private void Set(TextureParameterName name, GLEnum value) => gl.TexParameter(TextureTarget.Texture2D, name, (int)value);
}
