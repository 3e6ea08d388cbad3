using Game.Core;
using Game.Data;

namespace Game.Levels;

/// <summary>Adjusts a built level's enemies to the current era.</summary>
public class LevelSpawnableOverrider
{
    public void Init()
    {
        var enemies = new List<EnemyWarriorBase>();
        LevelManager.Instance.CurrentLevel!.FindAllInTree(enemies, includeInactive: true); // some have not come out yet
        float multiplier = GameplayRuntimeConfig.CurrentEra.GetEnemyHealthMultiplier();
        enemies.ForEach(enemy => enemy.SetMaxHealth(multiplier * enemy.Health));
        SetDrops(enemies);
    }

    protected virtual void SetDrops(List<EnemyWarriorBase> enemies) { }
}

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
