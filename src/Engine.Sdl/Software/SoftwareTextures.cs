using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Finds the texels of the engine's textures. They are freed once the texture is garbage collected.</summary>
internal sealed class SoftwareTextures(ParallelWork work)
{
    private readonly ConditionalWeakTable<Texture, SoftwareTexture> _textures = [];

    /// <summary>With everything that has changed.</summary>
    public SoftwareTexture Get(Texture texture)
    {
        var found = _textures.GetOrAdd(texture, static (texture, work) => new(texture, work), work);
        found.Update(texture);
        return found;
    }
}
