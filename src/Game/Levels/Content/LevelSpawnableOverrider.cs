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
