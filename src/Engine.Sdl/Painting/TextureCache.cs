using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Maps engine textures to their GPU objects, which are freed once the texture is garbage collected.</summary>
internal sealed class TextureCache(GlContext graphics)
{
    private readonly ConditionalWeakTable<Texture, GlTexture> _textures = [];
    private readonly ConditionalWeakTable<Texture, RenderTarget> _targets = [];

    /// <summary>Binds the texture to unit 0, uploading it if it has changed.</summary>
    public void Bind(Texture texture)
    {
        graphics.Gl.ActiveTexture(TextureUnit.Texture0);
        var glTexture = GetOrCreate(texture);
        glTexture.Bind();
        if (!texture.IsRenderTarget)
        {
            glTexture.Upload(texture);
        }
    }

    public RenderTarget TargetOf(Texture texture)
    {
        if (!_targets.TryGetValue(texture, out var target))
        {
            graphics.Gl.ActiveTexture(TextureUnit.Texture0);
            target = new RenderTarget(graphics, texture, GetOrCreate(texture));
            _targets.Add(texture, target);
        }

        return target;
    }

    private GlTexture GetOrCreate(Texture texture) => _textures.GetOrAdd(texture, static (texture, graphics) => new(graphics, texture), graphics);
}
