using Game.Core;
using Game.Data;

namespace Game.Levels;

/// <summary>In hard eras, a random subset of enemies drops one diamond each; the rest drop nothing.</summary>
public sealed class HardLevelSpawnableOverrider : LevelSpawnableOverrider
{
    private const int MaxDiamondRewardAmountPerLevel = 10;

    protected override void SetDrops(List<EnemyWarriorBase> enemies)
    {
        enemies.Shuffle();
        foreach (var (i, enemy) in enemies.Index())
        {
            enemy.SetDropCurrencyType(CurrencyType.Diamond);
            enemy.SetDropAmount(i < MaxDiamondRewardAmountPerLevel ? 1 : 0);
        }
    }
}
