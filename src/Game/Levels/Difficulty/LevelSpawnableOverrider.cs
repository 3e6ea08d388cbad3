using Game.Player;

namespace Game.Levels;

/// <summary>Adjusts a built level's objects to the current era.</summary>
public abstract class LevelSpawnableOverrider
{
    public virtual void Init()
    {
        var spawnables = new List<Spawnable>();
        LevelManager.Instance.CurrentLevel?.FindAllInTree(spawnables, includeInactive: true);
        spawnables.ForEach(static spawnable => spawnable.AdjustToEra(GameplayRuntimeConfig.Instance.CurrentEra));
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
        float multiplier = GameplayRuntimeConfig.Instance.CurrentEra.GetEnemyHealthMultiplier();
        foreach (var enemy in enemies)
        {
            enemy.SetMaxHealth(multiplier * enemy.GetMaxHealth());
        }
    }
}
