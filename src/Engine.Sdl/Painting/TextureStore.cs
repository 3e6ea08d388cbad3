using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The textures of all pictures that were drawn. They go with the pictures.</summary>
internal sealed class TextureStore(GraphicsCard card)
{
    private readonly ConditionalWeakTable<Picture, Texture> textures = [];
    private readonly ConditionalWeakTable<Picture, StageTarget> targets = [];

    /// <summary>Have the picture read by the next drawing.</summary>
    public void Bind(Picture picture)
    {
        card.Gl.ActiveTexture(TextureUnit.Texture0);
        var texture = Find(picture);
        texture.Bind();
        if (picture.Pixels.Length > 0)
        {
            texture.Follow(picture);
        }
    }

    public StageTarget TargetOf(Picture picture)
    {
        if (!targets.TryGetValue(picture, out var target))
        {
            card.Gl.ActiveTexture(TextureUnit.Texture0);
            target = new StageTarget(card, picture, Find(picture));
            targets.Add(picture, target);
        }

        return target;
    }

    private Texture Find(Picture picture)
    {
        if (!textures.TryGetValue(picture, out var texture))
        {
            texture = new Texture(card, picture);
            textures.Add(picture, texture);
        }

        return texture;
    }
}
