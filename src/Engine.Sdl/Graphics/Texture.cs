/*
 * Creates an OpenGL texture for a Picture and uploads its pixels again when its version changes.
 * The constructor only sets sampling; storage comes from Follow, or from StageTarget for a picture
 * that is drawn into. Bind before Follow, which acts on the bound texture.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The graphics card's copy of a <see cref="Picture"/>.</summary>
internal sealed class Texture : GraphicsItem
{
    /// <summary>More of them would mix neighbours in an atlas.</summary>
    private const int SmallerCopies = 2;

    private readonly GL gl;
    /// <summary>
    /// The version last uploaded. It starts at 0, so Follow uploads nothing while the picture's
    /// Version is 0.
    /// </summary>
    private int version;

    public Texture(GraphicsCard card, Picture picture)
        : base(card)
    {
        gl = card.Gl;
        Id = gl.GenTexture();
        Bind();
        // A picture without pixels is clamped, so filtering at its edges doesn't blend in the
        // opposite side.
        var repeat = picture.Pixels.Length > 0 ? GLEnum.Repeat : GLEnum.ClampToEdge;
        Set(TextureParameterName.TextureMinFilter, picture.HasSmallerCopies ? GLEnum.LinearMipmapLinear : GLEnum.Linear);
        Set(TextureParameterName.TextureMagFilter, GLEnum.Linear);
        Set(TextureParameterName.TextureWrapS, repeat);
        Set(TextureParameterName.TextureWrapT, repeat);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, picture.HasSmallerCopies ? SmallerCopies : 0);
    }

    public uint Id { get; }

    public void Bind() => gl.BindTexture(TextureTarget.Texture2D, Id);

    /// <summary>Take over the picture's pixels if they changed. The texture must be bound.</summary>
    public void Follow(Picture picture)
    {
        if (version == picture.Version)
        {
            return;
        }

        version = picture.Version;
        gl.TexImage2D<uint>(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)picture.Width, (uint)picture.Height, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, picture.Pixels);
        if (picture.HasSmallerCopies)
        {
            // Stops at the maximum level set in the constructor: 256 x 256 gets only 128 x 128 and
            // 64 x 64.
            gl.GenerateMipmap(TextureTarget.Texture2D);
        }
    }

    public override void Delete() => gl.DeleteTexture(Id);

    private void Set(TextureParameterName name, GLEnum value) => gl.TexParameter(TextureTarget.Texture2D, name, (int)value);
}
