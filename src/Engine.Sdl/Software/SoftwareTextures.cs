using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Finds the texels of the engine's textures. They are freed once the texture is garbage collected.</summary>
internal sealed class SoftwareTextures(ParallelWork work)
{
    private readonly ConditionalWeakTable<Texture, SoftwareTexture> _textures = [];

    /// <summary>With everything that has changed.</summary>
    public SoftwareTexture Get(Texture texture)
    {
        if (!_textures.TryGetValue(texture, out var found))
        {
            found = new SoftwareTexture(texture, work);
            _textures.Add(texture, found);
        }

        found.Update(texture);
        return found;
    }
}
