namespace Game.Levels;

/// <summary>Adjusts a built level's objects to the current era.</summary>
public class LevelSpawnableOverrider
{
    public virtual void Init()
    {
        var era = GameplayRuntimeConfig.CurrentEra;
        Find<Spawnable>().ForEach(spawnable => spawnable.AdjustToEra(era));
        Find<EnemyWarriorBase>().ForEach(enemy => enemy.SetMaxHealth(era.GetEnemyHealthMultiplier() * enemy.Health));
    }

    /// <summary>Includes inactive enemies that have not spawned yet.</summary>
    protected static List<T> Find<T>()
        where T : class
    {
        var found = new List<T>();
        LevelManager.Instance.CurrentLevel?.FindAllInTree(found, includeInactive: true);
        return found;
    }
}
