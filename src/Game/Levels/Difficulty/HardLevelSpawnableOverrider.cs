using Game.Core;
using Game.Data;

namespace Game.Levels;

/// <summary>In hard eras, a random subset of enemies drops one diamond each; the rest drop nothing.</summary>
public sealed class HardLevelSpawnableOverrider : LevelSpawnableOverrider
{
    private const int MaxDiamondRewardAmountPerLevel = 10;

    public override void Init()
    {
        base.Init();
        var enemies = Find<EnemyWarriorBase>();
        enemies.Shuffle();
        for (int i = 0; i < enemies.Count; i++)
        {
            enemies[i].SetDropAmount(i < MaxDiamondRewardAmountPerLevel ? 1 : 0);
            if (i < MaxDiamondRewardAmountPerLevel)
            {
                enemies[i].SetDropCurrencyType(CurrencyType.Diamond);
            }
        }
    }
}
