using Engine;
using Game.Core;

namespace Game.Player;

/// <summary>Fire rate and range caps, and the multi-shot spawn offsets.</summary>
[Table]
public sealed class PlayerShootingSettings
{
    public float MaxFireRate = float.MaxValue;
    public float MaxRange = float.MaxValue;

    /// <summary>The limit of the fire rate. What exceeds <see cref="MaxFireRate"/> makes the bullets stronger instead of more.</summary>
    public float MaxEffectiveFireRate = float.MaxValue;

    /// <summary>What the main game's crowd sets out with at most. The rest of its range counts as damage.</summary>
    public float MaxInitialRange = float.MaxValue;

    /// <summary>The range, before bonuses, with which companions deal their plain damage.</summary>
    public float UsualRange = 1;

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
