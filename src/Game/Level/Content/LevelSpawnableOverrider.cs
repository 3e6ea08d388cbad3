/*
 * Adjusts the enemies of the current level in place: their health by the era's multiplier and, in
 * hard eras, their drops too. Init gathers them from the level, so the level has to be built
 * before it is called.
 */
using Engine;

namespace Game;

/// <summary>Fits the objects of a built level to its era.</summary>
public abstract class LevelSpawnableOverrider
{
    public abstract void Init();

    /// <summary>Every enemy of the level, also those that still wait.</summary>
    protected static List<EnemyWarriorBase> FindEnemies()
    {
        var enemies = new List<EnemyWarriorBase>();
        // Without a current level the list stays empty, and the loops over it do nothing.
        LevelManager.Instance.CurrentLevel?.FindAllBelow(enemies, alsoInactive: true);
        return enemies;
    }

    /// <summary>
    /// Builds on the present maximum, so a second run on the same enemies would multiply their
    /// health again.
    /// </summary>
    protected static void MultiplyHealths(List<EnemyWarriorBase> enemies)
    {
        float multiplier = GameplayRuntimeConfig.Instance.CurrentEra.GetEnemyHealthMultiplier();
        foreach (var enemy in enemies)
        {
            enemy.SetMaxHealth(multiplier * enemy.GetMaxHealth());
        }
    }
}

public sealed class StandardLevelSpawnableOverrider : LevelSpawnableOverrider
{
    public override void Init() => MultiplyHealths(FindEnemies());
}

/// <summary>In hard eras some enemies carry a diamond each, the others nothing.</summary>
public sealed class HardLevelSpawnableOverrider : LevelSpawnableOverrider
{
    private const int MaxDiamondRewardAmountPerLevel = 10;

    public override void Init()
    {
        var enemies = FindEnemies();
        // A Fisher-Yates shuffle, so that chance and not the search order decides which ten
        // enemies carry diamonds.
        for (int i = enemies.Count - 1; i > 0; i--)
        {
            int other = Dice.Shared.Below(i + 1);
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
