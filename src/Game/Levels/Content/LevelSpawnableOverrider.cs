using Engine;
using Game.Data;
using Game.Modes;
using Game.Player;

namespace Game.Levels;

/// <summary>Adjusts a built level's objects to the current era.</summary>
public abstract class LevelSpawnableOverrider
{
    public virtual void Init()
    {
        var barrels = new List<ExplosiveBarrel>();
        LevelManager.Instance.CurrentLevel?.FindAllInTree(barrels, includeInactive: true);
        foreach (var barrel in barrels)
        {
            barrel.SetMaxHealth(GameplayRuntimeConfig.Instance.CurrentEra.GetCalculatedSpawnableValue(barrel.Health));
        }
    }

    /// <summary>Includes inactive enemies that have not spawned yet.</summary>
    protected static List<EnemyWarriorBase> FindEnemies()
    {
        var enemies = new List<EnemyWarriorBase>();
        LevelManager.Instance.CurrentLevel?.FindAllInTree(enemies, includeInactive: true);
        return enemies;
    }

    protected static void MultiplyHealths(List<EnemyWarriorBase> enemies)
    {
        var era = GameplayRuntimeConfig.Instance.CurrentEra;
        float multiplier = era.EnemyHealthFactor * era.GetEnemyHealthMultiplier();
        foreach (var enemy in enemies)
        {
            enemy.SetMaxHealth(multiplier * enemy.GetMaxHealth());
        }
    }
}

public sealed class StandardLevelSpawnableOverrider : LevelSpawnableOverrider
{
    public override void Init()
    {
        base.Init();
        MultiplyHealths(FindEnemies());
    }
}

/// <summary>In hard eras, a random subset of enemies drops one diamond each; the rest drop nothing.</summary>
public sealed class HardLevelSpawnableOverrider : LevelSpawnableOverrider
{
    private const int MaxDiamondRewardAmountPerLevel = 10;

    public override void Init()
    {
        base.Init();
        var enemies = FindEnemies();
        for (int i = enemies.Count - 1; i > 0; i--)
        {
            int other = Rng.Shared.NextInt(i + 1);
            (enemies[i], enemies[other]) = (enemies[other], enemies[i]);
        }

        for (int i = 0; i < enemies.Count; i++)
        {
            enemies[i].SetDropAmount(i < MaxDiamondRewardAmountPerLevel ? 1 : 0);
            if (i < MaxDiamondRewardAmountPerLevel)
            {
                enemies[i].SetDropCurrencyType(CurrencyType.Diamond);
            }
        }

        MultiplyHealths(enemies);
    }
}
