using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Maps engine textures to their GPU objects, which are freed once the texture is garbage collected.</summary>
internal sealed class TextureStore(GraphicsCard graphics)
{
    private readonly ConditionalWeakTable<Picture, GlTexture> textures = [];
    private readonly ConditionalWeakTable<Picture, StageTarget> targets = [];

    /// <summary>Binds the texture to unit 0, uploading it if it has changed.</summary>
    public void Bind(Picture texture)
    {
        graphics.Gl.ActiveTexture(TextureUnit.Texture0);
        var glTexture = GetOrCreate(texture);
        glTexture.Bind();
        if (texture.Pixels.Length > 0)
        {
            glTexture.Upload(texture);
        }
    }

    public StageTarget TargetOf(Picture texture)
    {
        if (!targets.TryGetValue(texture, out var target))
        {
            graphics.Gl.ActiveTexture(TextureUnit.Texture0);
            target = new StageTarget(graphics, texture, GetOrCreate(texture));
            targets.Add(texture, target);
        }

        return target;
    }

    private GlTexture GetOrCreate(Picture texture)
    {
        if (!textures.TryGetValue(texture, out var glTexture))
        {
            glTexture = new GlTexture(graphics, texture);
            textures.Add(texture, glTexture);
        }

        return glTexture;
    }
}
