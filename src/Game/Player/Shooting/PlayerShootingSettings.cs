using Engine;

namespace Game;

/// <summary>The caps of the crowd's shooting, and where several shots at once begin.</summary>
[Table]
public sealed class PlayerShootingSettings
{
    public float MaxFireRate = float.MaxValue;
    public float MaxRange = float.MaxValue;

    /// <summary>The sideways places of the shots, for one shot, two shots and so on.</summary>
    public List<List<float>> ShootingOffsets = [];

    public static PlayerShootingSettings Instance => Tables.Get<PlayerShootingSettings>("player_shooting");

    public List<float> GetShootingOffsetsForShotCount(int shotCount) => ShootingOffsets.GetItemInRange(shotCount - 1);

    /// <summary>How many bullets one shot has: one roll decides both chances.</summary>
    public static int GetShotCount(float doubleShotChance, float tripleShotChance, int defaultShotCount)
    {
        float roll = Dice.Shared.Unit();
        if (roll < tripleShotChance)
        {
            return 3;
        }

        return defaultShotCount > 1 ? defaultShotCount : roll < doubleShotChance ? 2 : 1;
    }
}
