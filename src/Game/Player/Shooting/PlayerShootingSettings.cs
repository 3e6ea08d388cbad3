using Engine;
using Game.Core;

namespace Game.Player;

/// <summary>Fire rate and range caps, and the multi-shot spawn offsets.</summary>
[Table]
public sealed class PlayerShootingSettings
{
    public float MaxFireRate = float.MaxValue;
    public float MaxRange = float.MaxValue;

    /// <summary>X offsets of the bullets, indexed by shot count - 1.</summary>
    public List<List<float>> ShootingOffsets = [];

    public static PlayerShootingSettings Current => Tables.Get<PlayerShootingSettings>("player/shooting");

    public List<float> GetShootingOffsetsForShotCount(int shotCount) => ShootingOffsets.GetItemInRange(shotCount - 1);

    /// <summary>Rolls the number of bullets in a shot. A single roll is used for both chances.</summary>
    public static int GetShotCount(float doubleShotChance, float tripleShotChance, int defaultShotCount)
    {
        float roll = Rng.Shared.NextFloat();
        if (roll < tripleShotChance)
        {
            return 3;
        }

        return defaultShotCount > 1 ? defaultShotCount : roll < doubleShotChance ? 2 : 1;
    }
}
