/*
 * Reuses the row of platforms with a single slot, and hands that slot's turntable to a
 * DisplayRotator on the target image.
 */
using Engine;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>One pet that the player can turn.</summary>
public sealed class PetToRawTextureRenderer(float aspect) : PetsToRawTextureRenderer(1, aspect)
{
    public override void Setup(StageImage targetRawImage)
    {
        base.Setup(targetRawImage);
        targetRawImage.GetOrAdd<DisplayRotator>().Setup(Platforms[0].Turntable);
    }
}
