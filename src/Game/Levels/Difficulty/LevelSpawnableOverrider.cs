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
